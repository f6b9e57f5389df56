/*
 * Shows one building site as a card: its name and facts, the latest post, and a few pictures. The
 * site's heading and the post's text are separate buttons, so the caller can tell the two taps
 * apart, and both hand back the whole site.
 */
import type { CompanyConstructionModel } from '../../models/company_details_model';
import { PictureGrid } from '../../widgets/company/picture_grid';
import css from './company_dynamic_item.module.css';

type CompanyDynamicItemProps = {
  site: CompanyConstructionModel;
  /** A tap on the home that is being built, and one anywhere else. */
  onCaseTap: (site: CompanyConstructionModel) => void;
  onTap: (site: CompanyConstructionModel) => void;
};

/** A home that the company is building, with the latest from there. */
export function CompanyDynamicItem({ site, onCaseTap, onTap }: CompanyDynamicItemProps) {
  // Facts that are empty are filtered out before joining, so no stray bar is left between the
  // others.
  const { name, regionCn, roomPatternCn, sizeCn, budgetCn, progresses } = site;
  // The first post counts as the latest, so the order of progresses matters. With no posts this is
  // undefined, and the stage, the text and the time stay empty or away.
  const [latest] = progresses;
  // Gathers pictures across posts in order: two from the first post and four from the second give
  // both of the first and one of the second. They can therefore be older than the text above them.
  const images = progresses.flatMap((post) => post.images).slice(0, 3);
  return (
    <article className={css.card}>
      <button type="button" className={css.site} onClick={() => onCaseTap(site)}>
        <span>
          <strong className="line1">{name}</strong>
          <span className={css.facts}>
            {[regionCn, roomPatternCn, sizeCn, budgetCn].filter(Boolean).join(' | ')}
          </span>
        </span>
        <strong className={css.stage}>{latest?.stage}</strong>
      </button>
      {latest && (
        <button type="button" className={css.latest} onClick={() => onTap(site)}>
          <span className={css.content}>{latest.content}</span>
        </button>
      )}
      {images.length > 0 && (
        <div className={css.pictures}>
          <PictureGrid images={images} limit={3} opening={{ heroTagPrefix: 'company_d_' }} />
        </div>
      )}
      {latest && <time className={css.time}>{latest.createdAt}</time>}
    </article>
  );
}
