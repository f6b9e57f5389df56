import { type ComponentProps, type ReactNode, useId } from 'react';
import { WrapperTextField } from '../text';
import css from './form_row.module.css';

type FormRowProps = {
  /** A line break in it is kept. */
  label: string;
  /** Puts a red star after the label. */
  isRequired?: boolean;
  /** Stands below what it is about. */
  error?: string;
  /** Shown while nothing is filled in. */
  placeholder?: string;
  className?: string;
};

type FormTextRowProps = FormRowProps & { unit?: string } & Omit<
    ComponentProps<typeof WrapperTextField>,
    'border' | 'hasCounter' | 'prefixWidget' | 'suffixWidget'
  >;

/** A row of a form to write in; a tap anywhere on it does. Check what was written in `onBlur`. */
export function FormTextRow({
  label,
  isRequired,
  error,
  unit,
  className = '',
  ...field
}: FormTextRowProps): ReactNode {
  const id = useId();
  return (
    <label htmlFor={id} className={`${css.row} ${className}`}>
      <Label text={label} isRequired={isRequired} />
      <WrapperTextField
        {...field}
        id={id}
        aria-label={label}
        aria-invalid={!!error}
        className={css.value}
        hasCounter={false}
        suffixWidget={unit && <span className={css.unit}>{unit}</span>}
      />
      <ErrorText text={error} />
    </label>
  );
}

type FormPickerRowProps = FormRowProps & {
  value: string;
  /** Opens what the value is picked from. */
  onTap: () => void;
};

/** A row of a form whose value is picked elsewhere. */
export const FormPickerRow = ({
  label,
  isRequired,
  error,
  value,
  placeholder,
  className = '',
  onTap,
}: FormPickerRowProps) => (
  <button type="button" className={`${css.row} ${className}`} onClick={onTap}>
    <Label text={label} isRequired={isRequired} />
    <span className={css.value} data-empty={!value || undefined}>
      {value || placeholder}
    </span>
    <ErrorText text={error} />
  </button>
);

const Label = ({ text, isRequired }: { text: string; isRequired?: boolean }) => (
  <span className={css.label}>
    {text}
    {isRequired && <i className={css.star}>*</i>}
  </span>
);

const ErrorText = ({ text }: { text?: string }) =>
  text ? (
    <span role="alert" className={css.error}>
      {text}
    </span>
  ) : null;
