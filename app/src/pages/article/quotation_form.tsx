/*
 * Draws the quotation form below an article and leaves its state, checks and sending to a
 * QuotationFormController. Input goes to the controller's handlers, and as an observer the form is
 * drawn again when the values, errors or enableSubmit change. Size and phone are checked when
 * their field is left.
 */
import { digitsOnly } from '@atrio/basics';
import { FormPickerRow, FormTextRow, TrapezoidBorder, WrapperTextButton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useState } from 'react';
import css from './quotation_form.module.css';
import { QuotationFormController } from './quotation_form_controller';

type QuotationFormProps = {
  /**
   * Goes out as work_id, together with source_type 'article'.
   */
  articleId: string;
  /** Told before the terms are agreed to. */
  onSubmit: () => void;
};

/**
 * The numbers are sent as they stand: choosing 老屋翻新 puts kind 3 into the request. Neither button
 * is pressed until quotation.kind equals one of them.
 */
const kinds = [
  { kind: 1, name: '新屋裝修' },
  { kind: 3, name: '老屋翻新' },
];

/** Below an article: what the reader's own home may cost. */
export const QuotationForm = observer(({ articleId, onSubmit }: QuotationFormProps) => {
  // Made once for the life of the component, so typed values outlast new drawings. A later
  // articleId or onSubmit isn't taken over; another article needs another key.
  const [quotation] = useState(() => new QuotationFormController(articleId, onSubmit));
  const { errors, today } = quotation;
  return (
    <section className={css.form} aria-label="算一算">
      <header>
        <h2>
          算一算{'\n'}我家裝成這樣<em>要多少錢</em>
        </h2>
        {quotation.isTodayShown && (
          <p style={{ clipPath: TrapezoidBorder }}>
            今天已有 <em>{today.message_count_current_day}</em> 位{'\n'}業主獲得裝修報價
          </p>
        )}
      </header>
      <FormPickerRow
        label="裝修房屋所在地"
        placeholder="請點選"
        value={quotation.home.regionText}
        error={errors.region}
        onTap={() => void quotation.onRegionInputTap()}
      />
      <NumberRow
        label="裝修坪數"
        placeholder="請輸入"
        unit="坪"
        maxLength={3}
        value={quotation.size}
        error={errors.size}
        onChanged={quotation.onSizeInputChanged}
        onBlur={() => quotation.check('size')}
      />
      <NumberRow
        label="手機號"
        placeholder="填寫手機號接收報價結果"
        maxLength={10}
        autoComplete="tel-national"
        value={quotation.phone}
        error={errors.phone}
        onChanged={quotation.onPhoneInputChanged}
        onBlur={() => quotation.check('phone')}
      />
      <div className={css.kinds}>
        {kinds.map(({ kind, name }) => (
          <button
            key={kind}
            type="button"
            aria-pressed={kind === quotation.kind}
            onClick={() => quotation.onKindBtnSelected(kind)}
          >
            {name}
          </button>
        ))}
      </div>
      <WrapperTextButton
        text="立即報價"
        className={css.submit}
        enable={quotation.enableSubmit}
        onPressed={() => void quotation.onSubmitBtnTap()}
      />
    </section>
  );
});

/**
 * The spread comes first, so a caller can't replace the numeric keyboard or the digit formatter.
 * The done key runs the caller's onBlur, and thus the same check as leaving the field.
 */
const NumberRow = (props: ComponentProps<typeof FormTextRow>) => (
  <FormTextRow
    {...props}
    inputMode="numeric"
    enterKeyHint="done"
    inputFormatter={digitsOnly}
    onSubmitted={props.onBlur}
  />
);
