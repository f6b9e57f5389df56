import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { CompanyHonorModel } from '../../models/company_details_model';
import css from './award_item.module.css';

/** The awards of a year, hanging on a line. */
export const AwardItem = ({ year, honors }: { year: string; honors: readonly CompanyHonorModel[] }) => (
  <section className={css.year}>
    <h3>{year}</h3>
    <ul>
      {honors.map(({ id, name, isImportant }) => (
        <li key={id} className={css.honor} data-important={isImportant || undefined}>
          <i className={css.mark}>
            {isImportant && <WrapperImage name="company/grand_prize" width={u(34)} height={u(26)} />}
          </i>
          <span className="line1">{name}</span>
        </li>
      ))}
    </ul>
  </section>
);
