import { observable } from 'mobx';
import type { QuotationSource } from '../actions/shell_services';
import { FirebaseEventV2 } from '../statistics/firebase_event_v2';
import { QuotationController } from './quotation_controller';

const newHome = 1;

/** Pages by what they are about, as the sources of quotations name them. */
const pageNames: Record<string, string> = {
  index: '首頁',
  article: '文章詳情',
  work: '作品詳情',
  company: '公司詳情',
};

/** The dialog's own steps. */
export class QuotationDialogController extends QuotationController {
  @observable accessor agreed = false;
  private firstEditSent = false;
  /** Where it was asked for, in the statistics. */
  private readonly dvFrom: string;

  constructor(
    source: QuotationSource,
    /** Answers whether the terms are agreed to. */
    private readonly askToAgree: () => Promise<boolean>,
    private readonly close: () => void,
  ) {
    super(source);
    this.dvFrom = pageNames[/^before_quoted_price_([a-z]+)/.exec(source.type ?? '')?.[1] ?? ''] ?? '';
    FirebaseEventV2.quotationElementExpose(this.dvFrom);
  }

  protected readonly didEdit = (): void => {
    if (this.firstEditSent) return;
    this.firstEditSent = true;
    FirebaseEventV2.quotationElement('內容填寫', this.dvFrom);
  };

  onSubmitBtnTap = async (): Promise<void> => {
    if (!this.checkAll()) return;
    this.agreed ||= await this.askToAgree();
    if (!this.agreed) return;
    FirebaseEventV2.quotationElement('提交', this.dvFrom);
    await this.sendQuotationData(newHome, this.close);
  };
}
