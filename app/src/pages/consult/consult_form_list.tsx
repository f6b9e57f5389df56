/*
 * Draws the rows of the consultation form and ties them to a ConsultFormController, which holds
 * the answers, the error texts and the tap handlers. Picker rows show text that the controller
 * offers and hand taps back to it. Typed rows write each change straight into `form.answers` and
 * ask for a check of their own row when the field loses focus. After a failed check of the form,
 * the list scrolls to the first error.
 */
import { phoneDigits, wholeNumber } from '@atrio/basics';
import { FormPickerRow, FormTextRow, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect, useId, useRef } from 'react';
import type { ConsultFormController } from './consult_form_controller';
import css from './consult_form_list.module.css';

type FormProps = { form: ConsultFormController };

/** The rows of the consultation form, as high as they are. */
export const ConsultFormList = observer(({ form }: FormProps) => {
  const rows = useRef<HTMLDivElement>(null);
  // Effects run after React has committed the rows, so the query finds the errors drawn in that
  // same render, and the ref is set by then. The effect depends on `failedChecks` alone: a render
  // for another reason, such as a typed letter, doesn't move the page. The value has to change
  // with each failed attempt, or a second one wouldn't scroll.
  useEffect(() => {
    if (form.failedChecks)
      rows.current!.querySelector('[role=alert]')?.scrollIntoView({ block: 'center', behavior: 'smooth' });
  }, [form.failedChecks]);

  const { answers, errors } = form;
  return (
    <div ref={rows} className={css.form}>
      <div className={css.group}>
        <FormPickerRow
          label="房屋所在地"
          isRequired
          placeholder="請點選"
          value={form.home.regionText}
          error={errors.region}
          onTap={form.onRegionInputTap}
        />
        <FormPickerRow
          label="屋況格局"
          isRequired
          placeholder="請點選"
          value={form.home.patternText}
          error={errors.pattern}
          onTap={form.onPatternInputTap}
        />
        <TypedRow
          form={form}
          row="size"
          label="裝修面積"
          unit="坪"
          placeholder="請輸入"
          isNumber
          maxLength={3}
        />
        <TypedRow
          form={form}
          row="budget"
          label="裝修總預算"
          unit="萬"
          placeholder="請輸入"
          isNumber
          maxLength={4}
        />
      </div>
      <div className={css.group}>
        <TypedRow
          form={form}
          row="name"
          label="正式稱呼"
          placeholder="例如陳先生/女士"
          maxLength={15}
          autoComplete="name"
        />
        <TypedRow
          form={form}
          row="phone"
          label="手機號"
          placeholder="請輸入正確的手機號"
          maxLength={10}
          inputMode="tel"
          autoComplete="tel-national"
          inputFormatter={phoneDigits}
        />
      </div>
      <div className={css.group}>
        <FormPickerRow
          label="計劃裝修時間"
          placeholder="請選擇"
          value={answers.planTime}
          onTap={form.onPlanTimeInputTap}
        />
        <FormPickerRow
          label="方便通話時段"
          placeholder="請點選"
          value={form.callTimeText}
          className={css.lines}
          onTap={form.onCallTimeInputTap}
        />
        <Remark form={form} />
      </div>
    </div>
  );
});

/**
 * `value` and `onChanged` can't be passed, since TypedRow derives both from `row`. Whatever is
 * passed for `isRequired`, `error` or `onBlur` is overridden there too.
 */
type TypedRowProps = FormProps & { row: 'size' | 'budget' | 'name' | 'phone'; isNumber?: boolean } & Omit<
    ComponentProps<typeof FormTextRow>,
    'value' | 'onChanged'
  >;

/**
 * The order of the spreads matters. The number settings come first, so a caller's own `inputMode`
 * or `inputFormatter` wins; the binding to the form comes last, so nothing passed in can replace
 * it. With row 'size', typing 33 stores the string '33' in `answers.size`, and leaving the field
 * calls `check('size')`.
 */
const TypedRow = observer(({ form, row, isNumber, ...field }: TypedRowProps) => (
  <FormTextRow
    {...(isNumber && { inputMode: 'numeric', inputFormatter: wholeNumber })}
    {...field}
    isRequired
    value={form.answers[row]}
    error={form.errors[row]}
    onChanged={(text) => {
      form.answers[row] = text;
    }}
    onBlur={() => form.check(row)}
  />
));

/**
 * Takes `answers` and not the remark itself, because the change handler must write to the same
 * object that is read here. The remark is optional: it shows no error and asks for no check.
 */
const Remark = observer(({ form: { answers } }: FormProps) => {
  const id = useId();
  return (
    <label htmlFor={id} className={css.remark}>
      補充訊息
      <WrapperTextField
        id={id}
        value={answers.remark}
        onChanged={(text) => {
          answers.remark = text;
        }}
        placeholder="請備註特殊需求，例如需要兒童房/考慮風水等問題"
        maxLength={100}
        hasCounter={false}
        minLines={2}
        maxLines={4}
      />
    </label>
  );
});
