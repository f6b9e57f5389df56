import css from './switch.module.css';

type SwitchProps = {
  /** Read aloud; what is seen of it stands beside the switch. */
  label: string;
  isOn: boolean;
  onChanged: (isOn: boolean) => void;
  /** When it is on. */
  color?: string;
};

/** Turns something on or off. */
export const Switch = ({ label, isOn, onChanged, color = '#4cd964' }: SwitchProps) => (
  <button
    type="button"
    role="switch"
    className={css.switch}
    style={{ backgroundColor: isOn ? color : undefined }}
    aria-label={label}
    aria-checked={isOn}
    onClick={() => onChanged(!isOn)}
  />
);
