/*
 * Lets a range be entered in three ways that all write to one filter: typed text, slider and
 * presets. Nothing is kept here; fields, slider and tags draw what the filter holds, so a change
 * made in one shows in the others. Confirming asks the filter for an error first and shows it as a
 * toast instead of calling `onConfirm`.
 */
import { wholeNumber } from '@atrio/basics';
import { ToastManager } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { CustomRangeSlider } from '../range_slider';
import { WrapperTextField } from '../text';
import { PanelButtons, TagGrid } from './drop_down_panels';
import css from './drop_down_range.module.css';
import type { RangeFilter } from './range_filter';

type DropDownRangeProps<Data> = {
  filter: RangeFilter<Data>;
  /** Called only while the filter holds a usable choice; closing the menu is up to it. */
  onConfirm: () => void;
};

/** Two fields, a slider and presets, all for one range. */
export const DropDownRange = observer(<Data,>({ filter, onConfirm }: DropDownRangeProps<Data>) => {
  const { min, max, digits, minHint, maxHint, tooltipText } = filter.settings;
  // A preset is ticked by identity, so `option` must be the very object from `presets`. After a
  // reset there is no error, so confirming then calls `onConfirm` with nothing entered.
  return (
    <>
      <div className={css.content}>
        <div className={css.fields}>
          <Field
            hint={minHint}
            digits={digits}
            text={filter.minText}
            isWrong={filter.isMinWrong}
            onChanged={(text) => filter.typeMin(text)}
          />
          <i className={css.dash} />
          <Field
            hint={maxHint}
            digits={digits}
            text={filter.maxText}
            isWrong={filter.isMaxWrong}
            onChanged={(text) => filter.typeMax(text)}
          />
        </div>
        <div className={css.slider}>
          <CustomRangeSlider
            min={min}
            max={max}
            values={filter.range}
            onChanged={(range) => filter.slide(range)}
            tooltipTextFormatterCallback={tooltipText}
          />
        </div>
        <TagGrid
          look="presets"
          items={filter.presets}
          isTicked={(item) => item === filter.option}
          onTap={(item) => filter.choose(item)}
        />
      </div>
      <PanelButtons
        onReset={() => filter.reset()}
        onConfirm={() => (filter.error ? ToastManager.show(filter.error) : onConfirm())}
      />
    </>
  );
});

type FieldProps = {
  hint: string;
  /** How many it takes. */
  digits: number;
  /**
   * Absent while there is nothing to show; the field then gets an empty string.
   */
  text?: string;
  isWrong: boolean;
  /**
   * Passes on the text, not a number; judging it is up to the filter.
   */
  onChanged: (text: string) => void;
};

/**
 * The length limit doesn't replace the check of the bounds: with three digits, 999 can be typed
 * although the maximum is 500.
 */
const Field = ({ hint, digits, text = '', isWrong, onChanged }: FieldProps) => (
  <WrapperTextField
    className={css.field}
    inputMode="numeric"
    placeholder={hint}
    aria-label={hint}
    aria-invalid={isWrong}
    value={text}
    onChanged={onChanged}
    inputFormatter={wholeNumber}
    maxLength={digits}
    hasCounter={false}
  />
);
