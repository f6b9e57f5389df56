import { WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './setting_row.module.css';

type SettingRowProps = {
  title: string;
  /** Its name under setting/. */
  icon?: string;
  /** At the right end. */
  value?: ReactNode;
  onTap: () => void;
};

/** One of the settings; a tap leads on. A line stands below each but the last. */
export const SettingRow = ({ title, icon, value, onTap }: SettingRowProps) => (
  <button type="button" className={css.row} onClick={onTap}>
    {icon && <WrapperImage name={`setting/${icon}`} size="24px" />}
    <span className={css.title}>{title}</span>
    <span className={css.value}>{value}</span>
    <WrapperImage name="icon/icon_arrow_right" size="14px" color="var(--ink3)" />
  </button>
);
