import { strict, toList } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { jsonClient, tellFailure } from '../../network';

const untilTheyCome = ['搜索'];

/** What others search for: these words roll through the search box. */
export class SearchWords {
  /** The one in view, which the search page then proposes. */
  current = untilTheyCome[0];
  private readonly loader = new RecordLoader(
    async (bind) => {
      const { data } = await jsonClient.get('hyperf/search/input/keywords', { bind });
      const words = toList(data).map(strict.text).filter(Boolean);
      return words.length ? words : untilTheyCome;
    },
    ([first]) => {
      this.current = first;
    },
  );

  get list(): readonly string[] {
    return this.loader.record ?? untilTheyCome;
  }

  /** Asks for them unless they are here. */
  async load(): Promise<void> {
    if (this.loader.record || this.loader.isLoading) return;
    const outcome = await this.loader.refresh();
    if (outcome !== 'superseded' && 'error' in outcome) tellFailure(outcome.error);
  }

  onRoll = (index: number): void => {
    this.current = this.list[index];
  };
}
