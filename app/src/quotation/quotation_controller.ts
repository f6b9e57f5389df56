import { RegexManager } from '@atrio/basics';
import { type JsonMap, loose, toMap } from '@atrio/network';
import { observable } from 'mobx';
import type { QuotationSource } from '../actions/shell_services';
import { WebViewEntrance } from '../actions/web_view_entrance';
import { FormDraft } from '../cache/form_draft';
import { TableQuotation } from '../cache/tables';
import { jsonClient, send } from '../network';
import { HomeChoices } from '../platform_settings/home_choices';

/** What each row says when it is empty. */
const emptyTexts = { size: '裝修坪數不能為空', region: '房屋所在地不能為空', phone: '手機號不能為空' };
type QuotationRow = keyof typeof emptyTexts;

/** The few answers that a quotation takes. What was asked for last is filled in, on whichever form that was. */
export abstract class QuotationController {
  @observable accessor size = '';
  readonly home = new HomeChoices();
  @observable accessor phone = '';
  /** 1 a new home, 3 an old one, 0 not said yet. */
  @observable accessor kind = 0;
  @observable accessor errors: Partial<Record<QuotationRow, string>> = {};

  readonly draft = new FormDraft('Quotation', {
    read: () => ({ size: this.size, region: this.home.ids.region, phone: this.phone, kind: this.kind }),
    write: ({ region, ...answers }) => {
      Object.assign(this, answers);
      this.home.ids.region = region;
    },
  });

  constructor(readonly source: QuotationSource) {
    void this.home.loadOptions();
    void this.loadCacheData();
  }

  /** Something has been filled in. */
  protected abstract readonly didEdit: () => void;

  get enableSubmit(): boolean {
    return this.size !== '' && this.home.regionText !== '' && this.phone !== '';
  }

  private async loadCacheData(): Promise<void> {
    const { size, region_item, phone, kind } = (await TableQuotation.one()) ?? {};
    this.draft.fill({ size: size ?? '', region: region_item ?? '', phone: phone ?? '', kind: kind ?? 0 });
  }

  onSizeInputChanged = (text: string): void => {
    this.size = text;
    this.didEdit();
  };

  onPhoneInputChanged = (text: string): void => {
    this.phone = text;
    this.didEdit();
  };

  onRegionInputTap = async (): Promise<void> => {
    if (await this.home.pickRegion()) this.didEdit();
    this.check('region');
  };

  /** Whether the row is right; else it says what is wrong. */
  check = (row: QuotationRow): boolean => {
    const value = row === 'region' ? this.home.regionText : this[row];
    const isWrongNumber = row === 'phone' && !RegexManager.isTaiWanPhone(value);
    this.errors[row] = value ? (isWrongNumber ? '手機號格式不正確' : '') : emptyTexts[row];
    return !this.errors[row];
  };

  /** The first row that isn't right says so. */
  protected readonly checkAll = (): boolean =>
    this.check('size') && this.check('region') && this.check('phone');

  /** Asks for the quotation, and opens it once `onSent` has run. */
  protected async sendQuotationData(kind: number, onSent?: () => void): Promise<void> {
    const { type = 'generic', subType, sourceType, sourceId } = this.source;
    const params: JsonMap = {
      type,
      region_id: this.home.ids.region,
      size: this.size,
      sender_contact: this.phone,
      kind,
      accepted: 1,
      ...(subType && { sub_type: subType }),
      ...(sourceType && { source_type: sourceType }),
      ...(sourceId && { work_id: sourceId }),
    };
    const path = 'hyperf/clues/quoted_price/first_step';
    const reply = await send(() => jsonClient.post(path, { params }), {
      failed: '還沒有收到報價，請稍後再試一次',
    });
    if (!reply) return;
    this.draft.end();
    void this.saveCacheData();
    onSent?.();
    WebViewEntrance.jump(this.withSource(loose.text(toMap(reply.data).jump_url)));
  }

  private async saveCacheData(): Promise<void> {
    const row = new TableQuotation({
      region_item: this.home.ids.region,
      size: this.size,
      phone: this.phone,
      kind: this.kind,
    });
    await row.save({ isOnly: true });
  }

  /** Tells the page what the quotation is for. */
  private withSource(address: string): string {
    const { sourceType, sourceId } = this.source;
    if (!sourceType || !sourceId || !URL.canParse(address)) return address;
    const url = new URL(address);
    url.searchParams.set('work_id', sourceId);
    url.searchParams.set('source_type', sourceType);
    return url.href;
  }
}
