/*
 * Holds a list for each kind of browsed entry and turns the platform's answers into models. The
 * kinds made by browsed share one path and differ in their sourceType, while companies have a path
 * of their own. Both ways read the entries through readSources.
 */
import { type ModelClass, toList, toMap } from '@atrio/network';
import { RefreshNotifier } from '@atrio/widgets';
import { ArticleModel } from '../../models/article_model';
import { CompanyListItemModel } from '../../models/company_list_item_model';
import { ImageDetailModel } from '../../models/image_detail_model';
import { ThemeModel } from '../../models/theme_model';
import { VideoModel } from '../../models/video_model';
import { OldWorkModel } from '../../models/work_model';
import { optionV2 } from '../../network';

/** What the user has looked at, newest first, by the platform's name of each kind. */
export class HistoryLists {
  // Two kinds go by numbers when they are asked for.
  readonly work = browsed(OldWorkModel, 'work');
  readonly img = browsed(ImageDetailModel, 'img');
  readonly article = browsed(ArticleModel, '2');
  readonly topic = browsed(ThemeModel, '4');
  readonly video = browsed(VideoModel, 'video');
  readonly company = new RefreshNotifier<CompanyListItemModel>({
    path: 'v1/browse_companies',
    growsAtTop: true,
    jsonParse: ({ data }) => readSources(CompanyListItemModel, data),
  });
}

/**
 * The names of the fields above are the kinds. Titles and views are records over this type, so a
 * new list doesn't compile until it has both.
 */
export type HistoryKind = keyof HistoryLists;

const browsed = <Item>(item: ModelClass<Item>, sourceType: string) =>
  new RefreshNotifier<Item>({
    path: 'api/user/browses',
    params: { sourceType },
    options: optionV2,
    growsAtTop: true,
    jsonParse: ({ data }) => readSources(item, data),
  });

/**
 * An entry wraps its model: [{ source: { id: 7 } }] gives one item, built from { id: 7 }. What
 * stands beside source is dropped.
 */
const readSources = <Item>(item: ModelClass<Item>, data: unknown): Item[] =>
  toList(data).map((entry) => new item(toMap(entry).source));
