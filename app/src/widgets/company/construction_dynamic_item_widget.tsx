/*
 * Draws one post about a building site, with its parts arranged by the kind of page it stands on.
 * The page type decides whether the company heads the card, where the site and the time go, how
 * far the text is cut and which event a tap on a picture reports. The post's model also keeps
 * whether its text is expanded.
 */
import { u } from '@atrio/toolkit';
import { ExpandableTextOneLine, WrapperImage } from '@atrio/widgets';
import type { DynamicContentModel } from '../../models/dynamic_content_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CardTap } from '../cards/card_tap';
import { CompanyLogo } from '../cards/company_logo';
import { ConstructionDynamicImgShowWidget } from './construction_dynamic_img_show_widget';
import css from './construction_dynamic_item_widget.module.css';
import { SelectionCaseShowWidget } from './selection_case_show_widget';

/** Where a post stands: among those of all companies, of one company, or alone before the designer who wrote it. */
export type DynamicPageType = 'tab' | 'company_detail_list' | 'me_detail';

type PostProps = { post: DynamicContentModel };

type ConstructionDynamicItemWidgetProps = PostProps & {
  pageType: DynamicPageType;
  /**
   * Without it the card gets no CardTap.
   */
  onTap?: (post: DynamicContentModel) => void;
  /**
   * Matters only on 'tab', the one place where the company is drawn; if it is left out, that tap
   * does nothing.
   */
  onCompanyTap?: (post: DynamicContentModel) => void;
};

/**
 * Partial on purpose of the lookup: 'me_detail' has no entry, so its pictures get an undefined
 * handler and report nothing from here.
 */
const pictureEvents: Partial<Record<DynamicPageType, () => void>> = {
  tab: () => FirebaseEvent.add('DL_RRLB_TPDJ'),
  company_detail_list: () => FirebaseEventV2.companyDetailDynamicListElement('圖片點擊'),
};

/** News from a home that is being built. */
export function ConstructionDynamicItemWidget({
  post,
  pageType,
  onTap,
  onCompanyTap,
}: ConstructionDynamicItemWidgetProps) {
  // Made once and placed by page type. The site stands on top for 'me_detail', at the bottom for
  // 'company_detail_list' and not at all on 'tab', where the company's header names the home. The
  // time is in the stage row for 'company_detail_list' and at the bottom elsewhere.
  const site = <SelectionCaseShowWidget site={post.constructionCase} />;
  const time = <time className={css.time}>{post.showTime} 更新</time>;
  return (
    <article className={css.card}>
      {pageType === 'tab' && <Company post={post} onTap={() => onCompanyTap?.(post)} />}
      {pageType === 'me_detail' && site}
      <p className={css.stage}>
        <WrapperImage name="issue_dynamic_stage" size={u(36)} />
        <strong>{post.constructionStageCn}</strong>
        {pageType === 'company_detail_list' && time}
      </p>
      <ExpandableTextOneLine
        text={post.content}
        maxLines={pageType === 'me_detail' ? 0 : 7}
        isExpand={post.isExpand}
        onExpand={(isExpanded) => {
          // Kept on the model rather than in the component, so a card that is unmounted and drawn
          // again with the same post opens as it was left.
          post.isExpand = isExpanded;
        }}
        className={css.content}
        more=" 查看更多 "
      />
      <ConstructionDynamicImgShowWidget
        images={post.imgList}
        heroTagPrefix={`CDI${pageType}`}
        onTap={pictureEvents[pageType]}
      />
      {pageType === 'company_detail_list' ? site : time}
      {onTap && <CardTap label={post.constructionCase.name} onTap={() => onTap(post)} />}
    </article>
  );
}

/**
 * Its second line carries the home's name and labels, since a card on 'tab' has no separate site
 * part.
 */
const Company = ({ post, onTap }: PostProps & { onTap: () => void }) => (
  <button type="button" className={css.company} onClick={onTap}>
    <CompanyLogo url={post.company.logoUrl} size={80} />
    <span>
      <strong className="line1">{post.company.name}</strong>
      <span className="line1">{`${post.constructionCase.name}  ${post.constructionCase.showLabs}`}</span>
    </span>
  </button>
);
