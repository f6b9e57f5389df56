import { type JsonMap, toList } from '@atrio/network';
import { WorksDetailItem } from '../../models/works_detail_item';
import { jsonClient } from '../../network';

/** The lists that works are opened from have so many to a page. */
const pageSize = 10;

type Direction = 'before' | 'after';

/** The list that a work was opened from, loaded page by page to both sides of it. */
export class WorksNeighbours {
  /** The pages that come next; none where the list ends. */
  private readonly next: Record<Direction, number | undefined>;
  private isLoading = false;

  constructor(
    private readonly requestParams: JsonMap,
    /** Of the work in that list. */
    place: number,
    private readonly bind: AbortSignal,
  ) {
    const page = Math.floor(place / pageSize) + 1;
    this.next = { before: page - 1 || undefined, after: page };
  }

  hasEnded(direction: Direction): boolean {
    return this.next[direction] === undefined;
  }

  /** Nothing while another page is on its way or where the list ends; a page that failed is asked for again. */
  async load(direction: Direction): Promise<WorksDetailItem[] | undefined> {
    const page = this.next[direction];
    if (this.isLoading || !page) return undefined;
    this.isLoading = true;
    try {
      const params = { ...this.requestParams, page };
      const { data } = await jsonClient.request('GET', 'hyperf/works/switch', { params, bind: this.bind });
      const works = toList(data).map((work) => new WorksDetailItem(work));
      const following = direction === 'after' ? page + 1 : page - 1;
      this.next[direction] = works.length && following ? following : undefined;
      return works;
    } finally {
      this.isLoading = false;
    }
  }
}
