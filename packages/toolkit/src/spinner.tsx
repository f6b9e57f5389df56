import css from './spinner.module.css';

type SpinnerProps = {
  color: string;
  /** Of its line, in pixels, as is the size. */
  width?: number;
  size?: number;
  className?: string;
};

/** An open ring that turns while something loads. */
export const Spinner = ({ color, width = 2, size = 36, className = '' }: SpinnerProps) => (
  <i
    className={`${css.spinner} ${className}`}
    style={{
      width: size,
      height: size,
      borderWidth: width,
      borderColor: `${color} transparent ${color} ${color}`,
    }}
  />
);
