/*
 * Draws a company as a row with its cover, name, region line and labels, and sometimes one extra
 * line below. ItemCompany hands the model to Cover and Extra and its two label lists to LabelLine,
 * which measures the texts first and then renders just as many as fit. In a ranking the rank text
 * and the marks on the cover go, while the labels and the extra line stay.
 */
import { renderTagsCountWithMaxLines, renderWidth } from '@atrio/basics';
import { textScale, u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import type { ItemCompanyModel, LabelsItem } from '../../models/item_company_model';
import { CardTap } from './card_tap';
import { CompanyLogo } from './company_logo';
import css from './item_company.module.css';

type ItemCompanyProps = {
  model: ItemCompanyModel;
  /** In a ranking the place says it all: no marks and no other rank. */
  isRanking?: boolean;
  onTap: (model: ItemCompanyModel) => void;
};

/** A design company in the company list, the featured companies, the rankings and the company search. */
export function ItemCompany({ model, isRanking = false, onTap }: ItemCompanyProps) {
  // A missing first label and an empty string are both falsy, so either one leaves out the rank
  // paragraph below.
  const rank = isRanking ? '' : model.listLabels[0];
  return (
    <article className={css.company}>
      <div className={css.row}>
        <Cover model={model} hasMarks={!isRanking} />
        <div className={css.info}>
          <h3 className={`${css.name} line1`}>{model.name}</h3>
          <p className={css.region}>
            {[model.regionCn, model.sectionCn, model.costCn].filter(Boolean).map((text, index) => (
              <span key={index}>{text}</span>
            ))}
          </p>
          <LabelLine labels={model.serviceLabels} kind="service" />
          <div className={css.bottom}>
            {rank && (
              <p className={css.rank}>
                <span className="line1">{rank}</span>
              </p>
            )}
            <LabelLine labels={model.dataLabels} kind="count" />
          </div>
        </div>
      </div>
      <Extra model={model} />
      <CardTap label={model.name} onTap={() => onTap(model)} />
    </article>
  );
}

/**
 * The default picture stands in when coverUrl is empty. The three marks are independent of each
 * other, so a selected company with videos shows both, and hasMarks switches all of them off
 * together.
 */
function Cover({ model, hasMarks }: { model: ItemCompanyModel; hasMarks: boolean }) {
  return (
    <div className={css.cover}>
      {model.coverUrl ? (
        <WrapperCachedNetworkImage url={model.coverUrl} />
      ) : (
        <WrapperImage name="company/company_detail_top_default" size="100%" />
      )}
      {hasMarks && model.videosAmount > 0 && (
        <WrapperImage name="icon_play" alt="有影片" size={u(40)} className={css.video} />
      )}
      {hasMarks && model.isSelected && <b className={css.selected}>優選</b>}
      {hasMarks && model.decorationRegisterStatus === 1 && <b className={css.certified}>認證</b>}
      <div className={css.logo}>
        <CompanyLogo url={model.logoUrl} size={40} hasRing />
      </div>
    </div>
  );
}

// In design units, as in the style sheet.
const room = 750 - 344;
/**
 * These sizes have to follow the style sheet, because the number of labels is worked out from them
 * and not from the drawn tags. The padding comes to 17.2.
 */
const tag = { fontSize: 22, padding: 2 * 8 + 1.2, spacing: 8 };
const awardPicture = 26;

const isAward = ({ val }: LabelsItem) => val.includes('設計大獎');

/** As many labels, from the first, as fit on one line. */
function LabelLine({ labels, kind }: { labels: LabelsItem[]; kind: 'service' | 'count' }) {
  // Only service labels can be awards; the same words among the count labels stay plain. One test
  // serves both measuring and drawing, so a picture is never drawn without its width being
  // counted.
  const hasPicture = (label: LabelsItem) => kind === 'service' && isAward(label);
  const widths = labels.map(
    (label) => renderWidth(label.val, tag.fontSize * textScale()) + (hasPicture(label) ? awardPicture : 0),
  );
  // Used as a length from the front: a count of 2 for five labels draws the first two and drops
  // the other three without a sign. The widths must therefore keep the order of the labels.
  const count = renderTagsCountWithMaxLines(widths, {
    maxWidth: room,
    maxLines: 1,
    tagPadding: tag.padding,
    spacing: tag.spacing,
  });
  return (
    <p className={css.tags}>
      {labels.slice(0, count).map((label, index) => (
        <span key={index} className={css.tag} data-kind={hasPicture(label) ? 'award' : kind}>
          {hasPicture(label) && <WrapperImage name="company/grand_prize" width={u(26)} height={u(21)} />}
          <span className="line1">{label.val}</span>
        </span>
      ))}
    </p>
  );
}

/** One more thing about the company, drawn when the list was read. */
function Extra({ model }: { model: ItemCompanyModel }) {
  // All three rows are built before extraLabel picks one. A new kind needs its own row, or taking
  // title and text out of undefined would throw.
  const { extraLabel } = model;
  if (!extraLabel) return null;
  const { title, text } = {
    comment: { title: '業主評價', text: model.articleComment },
    designer: { title: '設計師團隊', text: model.designersCount },
    construction: { title: `更新${model.constructionProgressCount}條動態`, text: model.constructionProgress },
  }[extraLabel];
  return (
    <p className={css.extra} data-kind={extraLabel}>
      {extraLabel !== 'construction' && (
        <WrapperImage name="company/company_quotes" width={u(26)} height={u(28)} className={css.quotes} />
      )}
      <b>{title}</b>
      <span className="line1">{text}</span>
    </p>
  );
}
