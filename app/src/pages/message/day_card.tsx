import { AvatarBones, Skeleton } from '@atrio/widgets';
import type { ReactNode } from 'react';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './day_card.module.css';

type DayCardProps = {
  /** Stands above the first card of a day. */
  day?: string;
  logo: string;
  /** Over the logo's lower edge. */
  badge?: string;
  children: ReactNode;
};

/** A white card with a logo over its left edge, in a list that goes day by day. */
export const DayCard = ({ day, logo, badge, children }: DayCardProps) => (
  <article>
    {day && <h2 className={css.day}>{day}</h2>}
    <div className={css.card}>
      <span className={css.logo}>
        <CompanyLogo url={logo} size={96} />
        {badge && <small className="line1">{badge}</small>}
      </span>
      {children}
    </div>
  </article>
);

export const DayCardsSkeleton = () => (
  <Skeleton count={8}>
    <div className={`${css.card} ${css.bones}`}>
      <AvatarBones size={96} lines={[200, 400]} />
    </div>
  </Skeleton>
);
