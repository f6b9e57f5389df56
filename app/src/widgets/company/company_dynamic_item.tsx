/*
 * Draws a card for one building site: its name and facts, the stage and text of the latest post,
 * and up to three pictures. The top part and the text report to different callbacks, both with the
 * whole site, while a picture opens the image browser by itself. Parts without data are left out.
 */
import { heroTag } from '@atrio/basics';
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { CompanyConstructionModel } from '../../models/company_details_model';
import { showImageBrowser } from '../media';
import css from './company_dynamic_item.module.css';

type CompanyDynamicItemProps = {
  site: CompanyConstructionModel;
  /** A tap on the home that is being built, and one anywhere else. */
  onCaseTap: (site: CompanyConstructionModel) => void;
  onTap: (site: CompanyConstructionModel) => void;
};

/**
 * Used for the pictures' data-hero and again for the browser's heroTagPrefix; the two have to stay
 * equal for a picture to be matched with its place in the card.
 */
const heroPrefix = 'company_d_';

/** A home that the company is building, with the latest from there. */
export function CompanyDynamicItem({ site, onCaseTap, onTap }: CompanyDynamicItemProps) {
  const { name, regionCn, roomPatternCn, sizeCn, budgetCn, progresses } = site;
  // The first entry is taken as the latest. With no progress it is undefined: the stage stays
  // blank, and text and time are not drawn.
  const [latest] = progresses;
  // Taken across the posts in their order: if the first has two pictures and the next four, the
  // card shows both of the first and one of the second. The browser gets these same three, so the
  // index fits.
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
          {images.map((url, index) => (
            <button
              key={`${index} ${url}`}
              type="button"
              aria-label={`圖片 ${index + 1}`}
              data-hero={heroPrefix + heroTag(url)}
              onClick={() => showImageBrowser({ images, index, heroTagPrefix: heroPrefix })}
            >
              <WrapperCachedNetworkImage url={url} className={css.picture} />
            </button>
          ))}
        </div>
      )}
      {latest && <time className={css.time}>{latest.createdAt}</time>}
    </article>
  );
}
