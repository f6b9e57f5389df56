/*
 * Runs the form that describes a home, either as a step of the first start or to add or change a
 * home later. The typed texts and option ids live here, those of region and pattern in
 * HomeChoices, and a FormDraft reads and writes both as one record. Filling starts in `onInit`;
 * saving waits for it, checks the required rows, sends, ends the draft and only then leaves the
 * page.
 */
import { BaseController, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { FormDraft } from '../../cache/form_draft';
import { type DecorationItem, decorationDataManager, saveDecoration } from '../../models/decoration_data';
import { send } from '../../network';
import { HomeChoices } from '../../platform_settings/home_choices';
import type { OptionData } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { mayLeaveApp } from '../../ui/may_leave_app';
import { VersionCacheManager } from '../../user';

export class DecorationController extends BaseController<'DecorationPage'> {
  readonly home = new HomeChoices();
  @observable accessor size = '';
  @observable accessor budget = '';
  /** Ids of options; '' while none is marked. */
  @observable accessor style = '';
  @observable accessor space = '';
  /** Opened to add a home or to change one; else this is a step of the first start. */
  readonly alreadySet = this.args.labelSet ?? false;
  /** The profile to change. */
  private readonly item = this.args.decorationItem;
  /**
   * The key keeps drafts apart: a home with id 12 has 'DecorationPage 12', while new homes share
   * the key without an id, as `join` turns undefined into ''.
   */
  private readonly draft = new FormDraft(['DecorationPage', this.item?.id].join(' '), {
    isChange: Boolean(this.item),
    read: () => {
      const { size, budget, style, space } = this;
      return { size, budget, style, space, ...this.home.ids };
    },
    // Mirrors `read`: whatever isn't one of the four named fields goes back to `home.ids`. A field
    // added to one side must be added to the other, or it ends up among the ids.
    write: ({ size, budget, style, space, ...ids }) => {
      Object.assign(this, { size, budget, style, space });
      this.home.ids = ids;
    },
  });

  override onInit(): void {
    const filling = this.item ? this.fillIn(this.item) : this.home.loadOptions();
    // Nothing comes into an empty form.
    if (this.item || this.draft.isBegun) this.draft.fillLater(filling);
  }

  /**
   * The newest version is asked for first, so that it loads alongside the options. Meanwhile the
   * known item fills the form twice: numbers at once, list choices when the options are there. The
   * newest version comes last, so that older values can't follow it.
   */
  private async fillIn(item: DecorationItem): Promise<void> {
    const renewing = decorationDataManager.newest(item);
    this.fillFrom(item);
    await this.home.loadOptions();
    this.fillFrom(item);
    this.fillFrom(await renewing);
  }

  /** What is chosen from lists can be told once they are there. */
  private fillFrom(item: DecorationItem): void {
    const { size, budgetValue, styleCn, spaceCn } = item;
    const { options } = this.home;
    const idOf = (list: readonly OptionData[], name: string) =>
      list.find(({ value }) => value === name)?.id ?? '';
    // A size of 33 becomes '33'; a budget of 0 becomes '', which counts as not filled in. Without
    // options the ids are left out altogether, not set to ''. A name that the list lacks gives '',
    // so no tag is marked.
    this.draft.fill({
      size: size > 0 ? `${size}` : '',
      budget: budgetValue > 0 ? `${budgetValue}` : '',
      ...(options && {
        ...this.home.idsOf(item),
        style: idOf(options.style, styleCn),
        space: idOf(options.space, spaceCn),
      }),
    });
  }

  override onBackPress(): boolean {
    return this.alreadySet || mayLeaveApp();
  }

  onSkipBtnTap = (): void => {
    FirebaseEventV2.decorationElement('跳過');
    this.endFirstStart();
  };

  onSaveBtnTap = async (): Promise<void> => {
    // Has to come before `missing` is read: a form still being filled would be reported as
    // incomplete.
    if (!(await this.draft.waitUntilFilled())) return;
    const { missing } = this;
    if (missing) return ToastManager.show(missing);
    FirebaseEventV2.decorationElement('提交');
    const { region, room, hall, bath, kind } = this.home.ids;
    const params = {
      region_id: region,
      size: this.size,
      room,
      hall,
      bath,
      kind,
      budget_value: this.budget,
      ...(this.style && { style: this.style }),
      ...(this.space && { space: this.space }),
    };
    // The id is undefined when a home is added. Without a reply the method stops below, so the
    // draft and the page stay for another try.
    const reply = await send(() => saveDecoration(params, this.item?.id), {
      failed: '保存失敗，請稍後再試',
    });
    if (!reply) return;
    this.draft.end();
    ToastManager.show('保存成功');
    if (!this.alreadySet) return this.endFirstStart();
    this.pop(true);
  };

  /** What the first row that isn't filled in asks for. */
  private get missing(): string {
    // Follows the order of the rows on the page, so the topmost gap is named first; '' means that
    // nothing required is missing.
    if (!this.home.regionText) return '請選擇房屋所在地';
    if (!this.size) return '請填寫房屋面積';
    if (!this.home.patternText) return '請選擇屋況格局';
    return this.budget ? '' : '請填寫裝修預算';
  }

  private endFirstStart(): void {
    VersionCacheManager.setLabelState();
    void this.push('WelcomePage', {}, { isReplace: true });
  }
}
