import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './company_line.module.css';
import { CompanyLogo } from './company_logo';

type CompanyLineProps = {
  name: string;
  logoUrl: string;
  /** Without it a tap on the company is one on the card. */
  onTap?: () => void;
  logoSize?: number;
  className?: string;
  /** At the end of the line: a count. */
  children?: ReactNode;
};

/** The foot of a card: whose it is, and a count. A company without a name isn't shown. */
export function CompanyLine({
  name,
  logoUrl,
  onTap,
  logoSize = 32,
  className = '',
  children,
}: CompanyLineProps) {
  const company = (
    <>
      <CompanyLogo url={logoUrl} size={logoSize} />
      {name}
    </>
  );
  return (
    <div className={`${css.line} ${className}`}>
      {name && onTap ? (
        <button type="button" className={css.company} onClick={onTap}>
          {company}
        </button>
      ) : (
        <span className={css.company}>{name && company}</span>
      )}
      {children}
    </div>
  );
}

type CountProps = {
  /** Path of the picture, as in "icon/icon_eye". */
  icon: string;
  count: string;
  /** Said by screen readers before the count. */
  label: string;
  /** In design units. */
  size?: number;
  color?: string;
};

export const Count = ({ icon, count, label, size = 28, color }: CountProps) => (
  <span className={css.count}>
    <WrapperImage name={icon} alt={label} size={u(size)} color={color} />
    {count}
  </span>
);

/** How often something was collected. Cards show it so often that it is a single element. */
export const CollectCount = ({ count, isPale }: { count: string; isPale?: boolean }) => (
  <span role="img" aria-label={`收藏 ${count}`.trim()} className={css.collects} data-pale={isPale}>
    {count}
  </span>
);
