import { from, Model, many, text } from '@atrio/network';
import { StrategyListModel } from '../../models/strategy_list_model';

/** An entry of the directory with the items that the list shows for it. */
export type StrategySection = {
  groupIndex: number;
  entryIndex: number;
  title: string;
  children: readonly StrategyListModel[];
};

/** The whole decoration guide. */
export class StrategyGuide extends Model({
  groupList: from('data', many(StrategyListModel)),
  shareUrl: from('meta.extra.share_url', text),
}) {
  get sectionList(): StrategySection[] {
    return this.groupList.flatMap((group, groupIndex) =>
      group.children.map(({ name: title, children }, entryIndex) => ({
        groupIndex,
        entryIndex,
        title,
        children,
      })),
    );
  }
}
