import { type JsonMap, toList } from '@atrio/network';
import { WorksDetailItem } from '../../models/works_detail_item';
import { jsonClient } from '../../network';

/** The lists that works are opened from have so many to a page. */
const pageSize = 10;

type Direction = 'before' | 'after';

/** The list that a work was opened from, loaded page by page to both sides of it. */
export class WorksNeighbours {
  /** The page that holds the work itself comes first. */
  private readonly ownPage: number;
  /** The pages that come next; 0 where the list ends. */
  private next?: Record<Direction, number>;
  private isLoading = false;

  constructor(
    private readonly requestParams: JsonMap,
    /** Of the work in that list. */
    place: number,
    private readonly bind: AbortSignal,
  ) {
    this.ownPage = Math.floor(place / pageSize) + 1;
  }

  hasEnded(direction: Direction): boolean {
    return this.next?.[direction] === 0;
  }

  /** Nothing while another page is on its way or where the list ends; a page that failed is asked for again. */
  async load(direction: Direction): Promise<WorksDetailItem[] | undefined> {
    if (this.isLoading || this.hasEnded(direction)) return undefined;
    this.isLoading = true;
    try {
      const page = this.next?.[direction] ?? this.ownPage;
      const params = { ...this.requestParams, page };
      const { data } = await jsonClient.get('hyperf/works/switch', { params, bind: this.bind });
      const works = toList(data).map((work) => new WorksDetailItem(work));
      if (this.next) this.next[direction] = works.length && page + (direction === 'after' ? 1 : -1);
      else this.next = { before: page - 1, after: works.length && page + 1 };
      return works;
    } finally {
      this.isLoading = false;
    }
  }
}
