import { DateManager, RegexManager } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { hideKeyboard, RecordLoader } from '@atrio/toolkit';
import { showCallTimePicker, showPlanTimePicker } from '@atrio/widgets';
import { observable } from 'mobx';
import { FormDraft } from '../../cache/form_draft';
import { TableConsult } from '../../cache/tables';
import { callSlots, type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { HomeChoices, type HomeIds } from '../../platform_settings/home_choices';
import { answersOfProfile, type ConsultAnswers, noAnswers, rowOfAnswers, sentMonth } from './consult_answers';
import { loadLastConsult } from './last_consult';

/** The rows that must be filled in, in the order in which they are checked. */
const requiredRows = ['region', 'pattern', 'size', 'budget', 'name', 'phone'] as const;
type RequiredRow = (typeof requiredRows)[number];

const months = Array.from({ length: 12 }, (_, month) => `${month + 1}月`);

/** The answers of a home owner, for whichever page asks: what is known is filled in, and nothing typed is lost. */
export class ConsultFormController {
  @observable accessor answers = noAnswers();
  /** By row, what is wrong with it. */
  @observable accessor errors: Partial<Record<RequiredRow, string>> = {};
  /** Goes up whenever the row at fault should be shown. */
  @observable accessor failedChecks = 0;
  readonly home = new HomeChoices();
  readonly draft: FormDraft<ConsultAnswers & HomeIds>;
  private readonly lastConsult = new RecordLoader(loadLastConsult, (answers) => {
    this.draft.fill(answers);
    this.checkAgain();
  });

  constructor(
    /** Its draft is kept under this. */
    name: string,
    private decorationItem?: DecorationItem,
  ) {
    this.draft = new FormDraft(name, {
      isChange: Boolean(decorationItem),
      read: () => ({ ...this.answers, ...this.home.ids }),
      write: ({ region, room, hall, bath, kind, ...answers }) => {
        this.answers = answers;
        this.home.ids = { region, room, hall, bath, kind };
      },
    });
  }

  /** More than two times of day take two lines. */
  get callTimeText(): string {
    const labels = this.answers.callTimes.map((slot) => callSlots[slot - 1]);
    return [labels.slice(0, 2), labels.slice(2)]
      .filter(({ length }) => length)
      .map((line) => line.join('/'))
      .join('\n');
  }

  // Prefill.

  loadOptionData(): void {
    this.draft.fillLater(this.fillFromOptions());
  }

  private async fillFromOptions(): Promise<void> {
    const renewing = this.decorationItem && decorationDataManager.newest(this.decorationItem);
    this.fillFromProfile();
    await this.home.loadOptions();
    this.fillFromProfile();
    this.decorationItem = await renewing;
    this.fillFromProfile();
  }

  /** What is chosen from lists can be told once they are there. */
  private fillFromProfile(): void {
    const item = this.decorationItem;
    if (item) this.draft.fill({ ...answersOfProfile(item), ...(this.home.options && this.home.idsOf(item)) });
    this.checkAgain();
  }

  restoreFormData(): void {
    this.draft.fillLater(this.lastConsult.refresh());
  }

  /** For the next time, once a company has been asked. */
  async saveFormData(): Promise<void> {
    this.draft.end();
    await rowOfAnswers(this.answers, this.home.ids).save({ isOnly: true });
  }

  clearFormData = (): void => {
    this.lastConsult.reset();
    this.draft.clear();
    void TableConsult.clear();
  };

  // Checks.

  /** Nothing is missing. */
  get isWhole(): boolean {
    return requiredRows.every((row) => !this.errorOf(row));
  }

  /** Stops at the first row that isn't right, which then says so. */
  checkSubmitData(): boolean {
    const isRight = requiredRows.every(this.check);
    if (!isRight) this.failedChecks++;
    return isRight;
  }

  check = (row: RequiredRow): boolean => {
    this.errors[row] = this.errorOf(row);
    return !this.errors[row];
  };

  /** Rows that were found empty may have been filled in since. */
  private checkAgain(): void {
    for (const row of requiredRows) if (this.errors[row]) this.check(row);
  }

  private errorOf(row: RequiredRow): string {
    const { size, budget, phone } = this.answers;
    switch (row) {
      case 'region':
        return this.home.regionText ? '' : '房屋所在地不能為空';
      case 'pattern':
        return this.home.patternText ? '' : '屋況格局不能為空';
      case 'size':
        return size ? '' : '裝修面積不能為空';
      case 'budget':
        return budget ? '' : '裝修總預算不能為空';
      case 'name':
        if (!this.sentName) return '正式稱呼不能為空';
        return RegexManager.isChineseAndEnglishOrSpace(this.sentName) ? '' : '暱稱只能輸入漢字或英文';
      case 'phone':
        if (!phone) return '手機號不能為空';
        return RegexManager.isTaiWanPhone(phone) ? '' : '手機號格式不正確';
    }
  }

  // What is sent, once all rows are right.

  private get sentName(): string {
    return this.answers.name.replace(/\s/g, '');
  }

  get submitConsultData(): JsonMap {
    const { region, room, hall, bath, kind } = this.home.ids;
    const { size, budget, phone, remark } = this.answers;
    return {
      region_id: region,
      house_type: `{"room":${room},"hall":${hall},"bathroom":${bath}}`,
      kind,
      size,
      budget,
      sender_name: this.sentName,
      sender_contact: phone,
      accepted: '1',
      ...this.sentTimes,
      ...(remark && { content: remark }),
    };
  }

  get submitDecorationData(): JsonMap {
    const { region, room, hall, bath, kind } = this.home.ids;
    const { size, budget, phone, remark } = this.answers;
    return {
      region_id: region,
      room,
      hall,
      bath,
      kind,
      size,
      budget_value: budget,
      nickname: this.sentName,
      contact: phone,
      ...this.formerAnswers,
      ...this.sentTimes,
      ...(remark && { detail: remark }),
    };
  }

  /** The platform keeps what isn't sent: answers that were taken out of a profile go there empty. */
  private get formerAnswers(): JsonMap {
    const { planTime, callTime, detail } = this.decorationItem ?? {};
    return {
      ...(planTime && { plan_time: '' }),
      ...(callTime && { call_time: '' }),
      ...(detail && { detail: '' }),
    };
  }

  private get sentTimes(): JsonMap {
    const { planTime, callTimes } = this.answers;
    return {
      ...(planTime && { plan_time: sentMonth(planTime) }),
      ...(callTimes.length && { call_time: callTimes.join() }),
    };
  }

  // Rows that are picked.

  onRegionInputTap = async (): Promise<void> => {
    await this.home.pickRegion();
    this.check('region');
  };

  onPatternInputTap = async (): Promise<void> => {
    await this.home.pickPattern();
    this.check('pattern');
  };

  onPlanTimeInputTap = async (): Promise<void> => {
    hideKeyboard();
    const firstYear = Math.max(Number(DateManager.currentTime('yyyy')), 2023);
    const years = Array.from({ length: 11 }, (_, year) => `${firstYear + year}年`);
    const [year = firstYear, month = 1] = (this.answers.planTime.match(/\d+/g) ?? []).map(Number);
    const picked = await showPlanTimePicker(years, months, [year - firstYear, month - 1]);
    if (picked) this.answers.planTime = years[picked[0]] + months[picked[1]];
  };

  onCallTimeInputTap = async (): Promise<void> => {
    hideKeyboard();
    const { callTimes } = this.answers;
    const ticks = await showCallTimePicker(
      callSlots,
      callSlots.map((_, place) => callTimes.includes(place + 1)),
    );
    if (ticks) this.answers.callTimes = ticks.flatMap((isTicked, place) => (isTicked ? place + 1 : []));
  };
}
