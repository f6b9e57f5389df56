import { u, useLayer } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { ComponentProps } from 'react';
import { AwardItem } from './award_item';
import css from './awards_dialog.module.css';

/** All awards of a company, year by year. */
export function AwardsDialog({ years }: { years: readonly ComponentProps<typeof AwardItem>[] }) {
  const layer = useLayer();
  return (
    <>
      <header className={css.head}>
        <button type="button" aria-label="關閉" onClick={() => layer?.close()}>
          <WrapperImage name="icon/icon_close" size={u(32)} color="var(--ink3)" />
        </button>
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
