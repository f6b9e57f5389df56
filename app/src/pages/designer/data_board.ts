import { type JsonMap, strict } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { observable } from 'mobx';
import { formClient, optionV2, tellFailure } from '../../network';

/** The days that figures can be had for, as the platform counts them. */
export type Period = '7' | '14';
export const periods: Record<Period, string> = { 7: '近7日數據', 14: '近14日數據' };

const titles = {
  clue_count: '銷售線索',
  company_visit_count: '主頁到訪',
  works_visit_count: '作品點閱',
  collect_count: '收藏保存',
};

/** `rate` is the change, as the platform words it. */
type Figure = { title: string; count: string; rate: string };

const readFigures = (reply: JsonMap): Figure[] =>
  Object.entries(titles).map(([key, title]) => ({
    title,
    count: strict.text(reply[key]),
    rate: strict.text(reply[`${key}_rate`]),
  }));

const noFigures = readFigures({});

/** How the company did in the last days. */
export class DataBoard {
  @observable accessor period: Period = '7';
  /** With the period they belong to. */
  private readonly loader = new RecordLoader(async (bind) => {
    const { period } = this;
    const call = { params: { time_type: period }, options: optionV2, bind };
    const reply = await formClient.get('api/company/home_statistics', call);
    return { period, figures: readFigures(reply) };
  });

  get figures(): readonly Figure[] {
    return this.loader.record?.figures ?? noFigures;
  }

  /** The figures are still those of the period before. */
  get isLate(): boolean {
    return this.shownPeriod !== this.period;
  }

  private get shownPeriod(): Period {
    return this.loader.record?.period ?? '7';
  }

  /** What can't be had leaves the period as it was. */
  async load(period = this.period): Promise<void> {
    this.period = period;
    const outcome = await this.loader.refresh();
    if (outcome === 'superseded' || 'answer' in outcome) return;
    this.period = this.shownPeriod;
    tellFailure(outcome.error);
  }
}
