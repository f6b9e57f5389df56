/*
 * Draws one work through the shared WorkCard and lays the history marks over its cover. Both taps
 * go straight back to the caller: the card's own with the whole work, the company's with the
 * company taken from that same work, so the item keeps no state.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import type { CompanyModel } from '../../models/company_model';
import type { OldWorkModel } from '../../models/work_model';
import { WorkCard } from '../../widgets/cards/work_list_item_widget';
import css from './history_works_item.module.css';

type HistoryWorksItemProps = {
  index: number;
  work: OldWorkModel;
  /**
   * Gets the very object passed in as `work`, not an id, so the caller can use its fields without
   * looking it up again.
   */
  onTap: (work: OldWorkModel) => void;
  onCompanyTap: (company: CompanyModel) => void;
};

/** A work in the browsing history; marks say that it is new, has an article, or can be turned around in. */
export const HistoryWorksItem = ({ index, work, onTap, onCompanyTap }: HistoryWorksItemProps) => (
  <WorkCard
    index={index}
    cover={work.image}
    labels={work.labelStr}
    name={work.title}
    title={<p className={`${css.title} line1`}>{work.title}</p>}
    company={work.company}
    viewCount={work.viewCount}
    onTap={() => onTap(work)}
    onCompanyTap={() => onCompanyTap(work.company)}
  >
    <div className={css.marks} style={{ aspectRatio: work.image.aspectRatio }}>
      {work.isNew && <b className={css.new}>最新</b>}
      {work.article.id && <b className={css.article}>文</b>}
      {work.isVr && <WrapperImage name="icon_vr" isMoving alt="環景" size={u(48)} className={css.panorama} />}
    </div>
  </WorkCard>
);
