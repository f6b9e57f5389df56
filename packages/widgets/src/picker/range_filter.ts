import { action, observable, observableRef } from 'mobx';
import type { CustomRangeValues } from '../range_slider';
import type { DropDownItem } from './drop_down_choices';

export type RangeFilterSettings = {
  min: number;
  max: number;
  /** How many digits a field takes. */
  digits: number;
  /** The text above a thumb. */
  tooltipText: (value: number) => string;
  minHint: string;
  maxHint: string;
  /** Told when the user confirms while the field holds no usable value. */
  minError: string;
  maxError: string;
};

/** A range chosen by slider, by two fields or as one of several presets. */
export class RangeFilter<Data = unknown> {
  @observableRef accessor presets: readonly DropDownItem<Data>[] = [];
  @observableRef accessor option: DropDownItem<Data> | undefined;
  /** Where the slider stands: the last usable range. */
  @observableRef accessor range: CustomRangeValues;
  /** What the fields hold; undefined until the user types or slides. */
  @observable accessor minText: string | undefined;
  @observable accessor maxText: string | undefined;

  constructor(readonly settings: RangeFilterSettings) {
    this.range = this.whole;
  }

  get isMinWrong() {
    return Boolean(this.minText) && (!this.fits(this.typed.start) || this.isUpsideDown);
  }

  get isMaxWrong() {
    return Boolean(this.maxText) && (!this.fits(this.typed.end) || this.isUpsideDown);
  }

  /** Why the filter can't be confirmed as it is. */
  get error(): string | undefined {
    if (this.isMinWrong) return this.settings.minError;
    return this.isMaxWrong ? this.settings.maxError : undefined;
  }

  /** The range as typed; the end of the slider stands for an empty field. */
  get typedRange(): [min: string, max: string] | undefined {
    if (!this.minText && !this.maxText) return undefined;
    const { min, max } = this.settings;
    return [this.minText || `${min}`, this.maxText || `${max}`];
  }

  @action slide(range: CustomRangeValues) {
    this.option = undefined;
    this.range = range;
    this.minText = String(Math.round(range.start));
    this.maxText = String(Math.round(range.end));
  }

  @action typeMin(text: string) {
    this.minText = text;
    this.didType();
  }

  @action typeMax(text: string) {
    this.maxText = text;
    this.didType();
  }

  @action choose(option?: DropDownItem<Data>) {
    this.option = option;
    this.minText = this.maxText = undefined;
    this.range = this.whole;
  }

  reset() {
    this.choose();
  }

  private get whole(): CustomRangeValues {
    return { start: this.settings.min, end: this.settings.max };
  }

  private get typed(): CustomRangeValues {
    const [start, end] = this.typedRange?.map(Number) ?? [];
    return { start: start ?? this.settings.min, end: end ?? this.settings.max };
  }

  private get isUpsideDown() {
    const { start, end } = this.typed;
    return this.fits(start) && this.fits(end) && start >= end;
  }

  private fits(value: number) {
    return value >= this.settings.min && value <= this.settings.max;
  }

  private didType() {
    this.option = undefined;
    if (!this.error) this.range = this.typed;
  }
}
