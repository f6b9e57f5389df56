/*
 * Shows the quotation form in the page and leaves its answers, checks and sending to an
 * `ArticleQuotationController`. Input goes to the controller's handlers, and the observer draws
 * again when the observables it has read change. A row is checked when it loses focus, and all are
 * checked again on submit.
 */
import { phoneDigits, wholeNumber } from '@atrio/basics';
import { FormPickerRow, FormTextRow, TrapezoidBorder, WrapperTextButton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect, useState } from 'react';
import { ArticleQuotationController } from './article_quotation_controller';
import css from './article_quotation_form.module.css';

type FormProps = {
  /**
   * Becomes the source's id, which is sent as `work_id`.
   */
  articleId: string;
  /** Something was filled in. */
  onEdit: () => void;
  /**
   * Runs once the rows are right but before the terms are shown, so a call doesn't mean that
   * anything was sent.
   */
  onSubmit: () => void;
};

/**
 * The numbers are sent as they are. While the controller's kind is 0 neither button is pressed and
 * submitting stays disabled.
 */
const kinds = [
  { kind: 1, name: '新屋裝修' },
  { kind: 3, name: '老屋翻新' },
];

/** Below an article: what the reader's own home may cost. */
export const ArticleQuotationForm = observer(({ articleId, onEdit, onSubmit }: FormProps) => {
  // Creating the controller starts its requests, so it is made once per mount. Another `articleId`
  // needs a new mount, for instance through a key.
  const [quotation] = useState(() => new ArticleQuotationController(articleId, onEdit, onSubmit));
  // Nothing happens on mount: `dispose` is returned uncalled, as the cleanup.
  useEffect(() => quotation.draft.dispose, [quotation]);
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
        inputFormatter={phoneDigits}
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
 * The order of the props matters: a row may replace the formatter, as the phone row does with
 * `phoneDigits`, but not the input mode.
 */
const NumberRow = (props: ComponentProps<typeof FormTextRow>) => (
  <FormTextRow inputFormatter={wholeNumber} {...props} inputMode="numeric" />
);
