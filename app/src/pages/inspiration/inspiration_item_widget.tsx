/*
 * Draws one entry as a card whose content depends on the class of its `source`: a picture, a
 * company or other content. A single `CardTap` serves the whole card and hands the entry to
 * `onTap`, so the parent decides whether a tap ticks or opens it. The pieces below only draw what
 * they are given and change nothing.
 */
import { CM, heroTag } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { ImageDetailModel } from '../../models/image_detail_model';
import { CompanyModel2, InspirationContent, type InspirationItem } from '../../models/inspiration_item';
import { CardTap } from '../../widgets/cards/card_tap';
import { CollectCount, CompanyLine } from '../../widgets/cards/company_line';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { vipIcon } from '../../widgets/cards/vip_icon';
import css from './inspiration_item_widget.module.css';

type InspirationItemWidgetProps = {
  item: InspirationItem;
  /**
   * Place in the list; it only picks the colour behind the card's images.
   */
  index: number;
  isEditing: boolean;
  onTap: (item: InspirationItem) => void;
};

/** An entry of a board. While the board is tidied up, a tap ticks it. */
export const InspirationItemWidget = observer(
  ({ item, index, isEditing, onTap }: InspirationItemWidgetProps) => {
    const { source, selected } = item;
    const color = CM.randomWithIndex(index);
    // A source of none of the three classes leaves a card without content. `isTicked` is undefined
    // outside editing and not false, which keeps "can't be ticked" apart from "not ticked".
    return (
      <article className={css.card}>
        {source instanceof ImageDetailModel && <PictureCard picture={source} color={color} />}
        {source instanceof CompanyModel2 && <CompanyCard company={source} color={color} />}
        {source instanceof InspirationContent && (
          <ContentCard content={source} color={color} isVideo={item.source_type === 'video'} />
        )}
        <CardTap label={nameOf(item)} isTicked={isEditing ? selected : undefined} onTap={() => onTap(item)} />
        {isEditing && (
          <WrapperImage
            name={selected ? 'box_selected' : 'collect/collect_select'}
            size={u(32)}
            className={css.tick}
          />
        )}
      </article>
    );
  },
);

/**
 * Gives the tap area its label. For pictures `||` also replaces an empty label with '圖片'; for the
 * rest `??` steps in only where the source or its name is missing.
 */
const nameOf = ({ source }: InspirationItem) =>
  source instanceof ImageDetailModel ? source.label || '圖片' : (source?.name ?? '');

/** At the picture's own ratio, but never taller than a phone's screen. */
const PictureCard = ({ picture, color }: { picture: ImageDetailModel; color: string }) => (
  <div data-hero={heroTag(picture.url)}>
    <WrapperCachedNetworkImage
      url={picture.url}
      aspectRatio={Math.max(picture.ownRatio, 9 / 16)}
      background={color}
    />
  </div>
);

/**
 * `isVideo` is decided by the entry's `source_type`, because one content class serves videos and
 * other kinds alike.
 */
type ContentCardProps = { content: InspirationContent; color: string; isVideo: boolean };

/**
 * Title and company line drop out when their text is empty. The collect count is a child of the
 * company line, so it goes with it.
 */
const ContentCard = observer(({ content, color, isVideo }: ContentCardProps) => {
  const { name, coverImg, adLevel, company, collectCount } = content;
  return (
    <>
      <div className={css.cover}>
        <WrapperCachedNetworkImage url={coverImg.url} aspectRatio={coverImg.aspectRatio} background={color} />
        {isVideo && <WrapperImage name="icon_play" alt="影片" size={u(44)} className={css.play} />}
      </div>
      <Tags content={content} />
      {name && (
        <h2 className={`${css.title} line2`}>
          {adLevel && <WrapperImage name={vipIcon(adLevel)} className={css.vip} />}
          {name}
        </h2>
      )}
      {company.name && (
        <CompanyLine name={company.name} logoUrl={company.logoUrl} className={css.company}>
          {collectCount && <CollectCount count={collectCount} />}
        </CompanyLine>
      )}
    </>
  );
});

function Tags({ content: { sizeCn, styleCn, patternCn, regionCn } }: { content: InspirationContent }) {
  // Both an empty word and '無', meaning none, count as not told. Size '30坪', style '無' and pattern
  // '三房' thus give '30坪·三房', with no stray dot.
  const isTold = (word: string) => word && word !== '無';
  const words = [sizeCn, styleCn, patternCn].filter(isTold).join('·');
  const region = isTold(regionCn) ? regionCn : '';
  // Returns nothing at all here, so that no empty paragraph takes up room in the card.
  if (!words && !region) return null;
  return (
    <p className={css.tags}>
      <span className="line1">{words}</span>
      {region}
    </p>
  );
}

/**
 * Unlike the tags of a content card, the style line is drawn even when `styleCn` is empty, since
 * it also carries the collect count.
 */
const CompanyCard = ({ company, color }: { company: CompanyModel2; color: string }) => (
  <>
    <div className={css.building}>
      <WrapperCachedNetworkImage
        url={company.backgroundUrl}
        aspectRatio={company.aspectRatio}
        background={color}
      />
      <div className={css.logo}>
        <CompanyLogo url={company.logoUrl} size={96} />
      </div>
    </div>
    <h2 className={`${css.companyName} line1`}>{company.name}</h2>
    <p className={css.style}>
      <span className="line1">{company.styleCn}</span>
      {company.collectCount && <CollectCount count={company.collectCount} />}
    </p>
  </>
);
