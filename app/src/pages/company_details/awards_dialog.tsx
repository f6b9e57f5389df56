/*
 * Puts a heading with a close button above the awards and hands each entry of years to AwardItem
 * unchanged.
 */
import { u } from '@atrio/toolkit';
import { CloseButton } from '@atrio/widgets';
import type { ComponentProps } from 'react';
import { AwardItem } from './award_item';
import css from './awards_dialog.module.css';

/** All awards of a company, year by year. */
export function AwardsDialog({ years }: { years: readonly ComponentProps<typeof AwardItem>[] }) {
  // The year is the key, so it may occur only once; the order is that of the caller.
  return (
    <>
      <header className={css.head}>
        <CloseButton size={u(32)} color="var(--ink3)" />
        <h2>獲獎經歷</h2>
      </header>
      <div className={css.years}>
        {years.map((awards) => (
          <AwardItem key={awards.year} {...awards} />
        ))}
      </div>
    </>
  );
}
