/*
 * Draws one article as a card that is a single button and hands the whole article back on a tap.
 * Its words depend on what the article has: the owner's wish and the design highlight where they
 * are given, the first sentence only when both are missing.
 */
import { WrapperCachedNetworkImage } from '@atrio/widgets';
import type { CompanyUnboxModel } from '../../models/company_details_model';
import css from './unbox_item.module.css';

type UnboxItemProps = { article: CompanyUnboxModel; onTap: (article: CompanyUnboxModel) => void };

/** An owner's article on the company page: the home as it was, what was wanted, and what became of it. */
export function UnboxItem({ article, onTap }: UnboxItemProps) {
  const { name, beforeImageUrl, ownerRequire, designHighlight, firstSentence, houseInfo } = article;
  const { typeCn, sizeCn, kindCn, regionCn } = houseInfo;
  // The Set drops a repeated value and the filter an empty one: 'A', 'B', 'A', '' become 'A • B'.
  // If nothing is left, the brackets aren't drawn either.
  const tags = [...new Set([typeCn, sizeCn, kindCn, regionCn])].filter(Boolean).join(' • ');
  return (
    <button type="button" className={css.card} onClick={() => onTap(article)}>
      <span className={css.before}>
        <WrapperCachedNetworkImage url={beforeImageUrl} />
        {tags && <span className={css.tags}>[{tags}]</span>}
      </span>
      <span className={css.words}>
        <strong className={`${css.name} line1`}>{name}</strong>
        {ownerRequire && <Point label="業主訴求" text={ownerRequire} className={css.wish} />}
        {designHighlight && <Point label="設計亮點" text={designHighlight} className={css.highlight} />}
        {!ownerRequire && !designHighlight && firstSentence && (
          <span className={`${css.sentence} line3`}>{firstSentence}</span>
        )}
      </span>
    </button>
  );
}

/**
 * The className goes to the label alone, which lets the two points differ.
 */
const Point = ({ label, text, className }: { label: string; text: string; className: string }) => (
  <span className={css.point}>
    <em className={className}>{label}</em>
    <span className="line1">{text}</span>
  </span>
);
