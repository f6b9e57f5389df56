import { int, loose, Model } from '@atrio/network';
import { hideKeyboard } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { showProtocolDialog } from '../actions/protocol_dialog';
import { jsonClient, quietly } from '../network';
import { QuotationController } from './quotation_controller';

/** How many owners have asked today, and from how many on that is worth telling. */
class QuotationNum extends Model(
  { message_count_current_day: int, show_text_message_count: int.or(1) },
  loose,
) {}

/** The form below an article. */
export class ArticleQuotationController extends QuotationController {
  @observableRef accessor today = new QuotationNum();

  constructor(
    articleId: string,
    protected readonly didEdit: () => void,
    /** Told before the terms are agreed to. */
    private readonly onSubmit: () => void,
  ) {
    super({
      type: 'before_quoted_price_article_detail_message_form',
      sourceType: 'article',
      sourceId: articleId,
    });
    void this.loadToday();
  }

  private async loadToday(): Promise<void> {
    const reply = await quietly(jsonClient.get('hyperf/clues/entrance/data'));
    if (reply) this.today = new QuotationNum(reply.data);
  }

  get isTodayShown(): boolean {
    const { message_count_current_day, show_text_message_count } = this.today;
    return message_count_current_day >= show_text_message_count;
  }

  override get enableSubmit(): boolean {
    return super.enableSubmit && this.kind > 0;
  }

  /** Counts as filling in even when none is picked. */
  override onRegionInputTap = async (): Promise<void> => {
    this.didEdit();
    await this.home.pickRegion();
    this.check('region');
  };

  onKindBtnSelected = (kind: number): void => {
    hideKeyboard();
    this.kind = kind;
    this.didEdit();
  };

  onSubmitBtnTap = async (): Promise<void> => {
    if (!this.checkAll()) return;
    this.onSubmit();
    if (await showProtocolDialog()) await this.sendQuotationData(this.kind);
  };
}
