import { random } from '@atrio/basics';
import { flag, from, int, loose, Model, many, one, text, texts } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';
import { ESEventModel } from './es_event_model';

export class LabelsItem extends Model({ val: text }, loose) {}

/** What the label under a company's row can tell. */
type ExtraLabel = 'comment' | 'construction' | 'designer';

/** A row of the company list, the featured companies, the rankings and the company search. */
export class ItemCompanyModel extends Model(
  {
    id: int,
    userId: from('user_id', int),
    name: text,
    logoUrl: from('logo_url', text),
    coverUrl: from('cover_img.url', text),
    costCn: from('cost_cn', text),
    regionCn: from('region_cn', text),
    sectionCn: from('section_cn', text),
    /** 1: holds the state's registration. */
    decorationRegisterStatus: from('decoration_register_status', int),
    isSelected: from('is_selected', flag),
    hasIm: from('has_im', int),
    isOpenMessage: from('is_open_message', int),
    videosAmount: from('videos_amount', int),
    serviceLabels: from('service_labels', many(LabelsItem)),
    dataLabels: from('data_labels', many(LabelsItem)),
    listLabels: from('list_labels', texts),
    articleComment: from('content_labels.article_comment', text),
    constructionProgressCount: from('content_labels.construction_progress_count', int),
    constructionProgress: from('content_labels.construction_progress', text),
    designersCount: from('content_labels.designers_count', text),
    appJumpModel: from('open_app_params', one(AppJumpModel)),
    click: from('events.click', one(ESEventModel)),
    exposure: from('events.exposure', one(ESEventModel)),
  },
  loose,
) {
  /** One of those it has, drawn when the list is read; none for a company that has none. */
  readonly extraLabel = random.pick(this.extraLabels());

  private extraLabels(): ExtraLabel[] {
    const labels: ExtraLabel[] = [];
    if (this.articleComment) labels.push('comment');
    if (this.constructionProgressCount > 0) labels.push('construction');
    if (this.designersCount) labels.push('designer');
    return labels;
  }
}
