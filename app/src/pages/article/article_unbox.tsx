/*
 * Lays out an article about a finished home from top to bottom, and supplies the parts that only
 * this layout has: the company card in front, the house facts, the larger company card and the
 * company's works. It all hangs on the ArticleDetailController given as a prop; the components
 * that read it are observers, so they are drawn again when its observable data changes. Sections
 * without data are left out, apart from the house facts, which leave a gap. Besides drawing, it
 * does two things for scrolling: it places the end marker after the text, and it feeds the opacity
 * of the app bar.
 */
import { Tags, usePassing, WrapperCachedNetworkImage, WrapperImage, WrapperTextButton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { WorkModel } from '../../models/work_model';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { CopySelection } from '../../widgets/common';
import {
  ArticleHead,
  ArticleText,
  CommentModule,
  type Fact,
  FactList,
  type LayoutProps,
  QuotationEntry,
  RecommendList,
  type SectionProps,
  TitleHeader,
} from './article_sections';
import css from './article_unbox.module.css';

/** Finished homes: the designer comes first, and their other works follow the text. */
export const ArticleUnbox = observer(({ article, html, end }: LayoutProps) => {
  // Both lists may be empty, and then their sections go together with their headings.
  const { detail, worksList, mayLikeList } = article;
  // hasCompany decides over both company cards, the one before the text and the one after it. The
  // introduction needs a first sentence and a category other than 個案文.
  const { firstSentence, category, labels, hasCompany } = detail;
  // The element holding `end` must stay directly behind the text and be there even when there are
  // no labels: useArticleScroll reads its offsetTop as soon as the page is laid out, and the
  // article counts as read once that lies above the lower edge of the view.
  return (
    <>
      <ArticleHead article={article} />
      {hasCompany && <CompanyInfoUnboxFront article={article} />}
      <HouseInfoUnbox article={article} />
      {firstSentence && category !== '個案文' && (
        <section className={css.introduction}>
          <h2>屋主導語:</h2>
          {firstSentence}
        </section>
      )}
      <ArticleText article={article} html={html} />
      <div ref={end} className={css.labels}>
        <Tags
          tags={labels}
          fontSize={24}
          tagPadding={26}
          spacing={16}
          runSpacing={20}
          className={css.label}
          itemBuilder={(label) => `#${label}`}
          onTap={article.onLabelTap}
        />
      </div>
      {hasCompany && <CompanyInfoCard article={article} />}
      {worksList.length > 0 && <WorksModule article={article} />}
      {mayLikeList.length > 0 && (
        <section className={css.section} aria-label="你可能會喜歡">
          <div className={css.header}>
            <TitleHeader text="你可能會喜歡" isUnbox />
          </div>
          <RecommendList article={article} />
        </section>
      )}
      <div className={css.section}>
        <QuotationEntry article={article} />
      </div>
      <div className={css.section}>
        <CommentModule article={article} />
      </div>
    </>
  );
});

/** The bar at the top comes as this card goes. */
const CompanyInfoUnboxFront = observer(({ article }: SectionProps) => {
  const { name, logo } = article.detail.company;
  // Here the progress of the marker above the card sets the bar's opacity. useArticleScroll calls
  // followWay only for articles that aren't unboxing ones, so the two don't overwrite each other's
  // value.
  const above = usePassing((progress) => (article.scroll.barOpacity = progress));
  return (
    <div className={css.front} data-company>
      <i ref={above} />
      <button type="button" className={css.company} onClick={article.onCompanyInfoUnboxTap}>
        <CompanyLogo url={logo} size={72} />
        <b className="fs16 fw6 line1">{name}</b>
      </button>
      <ConsultButton article={article} />
    </div>
  );
});

/**
 * Hands on 'unboxFront' as the place of the tap wherever it is put, so a use elsewhere on the page
 * is told as the same place. It is enabled only while the company has isOpenMessage.
 */
export const ConsultButton = observer(({ article }: SectionProps) => (
  <WrapperTextButton
    text="免費諮詢"
    enable={article.detail.company.isOpenMessage}
    className={css.consult}
    onPressed={() => article.onFindDesignTap('unboxFront')}
  />
));

const HouseInfoUnbox = observer(({ article: { detail } }: SectionProps) => {
  const { kindCn, typeCn, sizeCn, patternCn } = detail.houseInfo;
  // The Fact[] type is needed: without it the rows would be inferred as string[][], which FactList
  // doesn't accept.
  const facts: Fact[] = [
    ['屋況', kindCn],
    ['風格', typeCn],
    ['坪數', sizeCn],
    ['格局', patternCn],
  ];
  // Only when all four values are empty does the gap stand in for the section. With just a size
  // known, the section is shown and FactList draws that single row.
  if (!facts.some(([, value]) => value)) return <div className={css.gap} />;
  return (
    <section className={css.house}>
      <TitleHeader text="房屋信息" isUnbox />
      <FactList facts={facts} />
    </section>
  );
});

/**
 * The whole card is one button, so its content is built from spans and other inline elements, as
 * HTML wants inside a button.
 */
const CompanyInfoCard = observer(({ article }: SectionProps) => {
  const { name, logo, costCn, constructionRegionCn, styleCn } = article.detail.company;
  // Drawn by the map below and not by FactList, so all three rows stay even where a value is
  // empty.
  const facts = [
    ['接案預算', costCn],
    ['接案地區', constructionRegionCn],
    ['擅長風格', styleCn],
  ];
  return (
    <button type="button" className={css.card} onClick={article.onCompanyInfoTap}>
      <span className={css.company}>
        <CompanyLogo url={logo} size={80} hasRing />
        <b className="fs14 fw6">
          <CopySelection text={name} />
        </b>
        <span className={css.visit}>訪問主頁</span>
      </span>
      {facts.map(([label, value]) => (
        <span key={label} className={`${css.fact} line1`}>
          {label}: {value}
        </span>
      ))}
    </button>
  );
});

/**
 * ArticleUnbox draws this only when there is at least one work. At most the first two are shown,
 * and a single one stands alone; the rest are reached by the button in the header.
 */
const WorksModule = observer(({ article }: SectionProps) => (
  <section className={`${css.section} ${css.works}`} aria-label="本公司整屋案例">
    <div className={css.header}>
      <TitleHeader text="本公司整屋案例" isUnbox />
      <button type="button" onClick={article.onMoreWorksTap}>
        查看更多
        <WrapperImage name="icon/icon_arrow_right" size={10} color="#999" />
      </button>
    </div>
    <div className={css.pair}>
      {article.worksList.slice(0, 2).map((work) => (
        <WorkItem key={work.id} work={work} onTap={() => article.onWorksListItemTap(work)} />
      ))}
    </div>
  </section>
));

/**
 * The cover gets the same frame of 336 by 188, about 1.79 to 1, whatever the picture's own shape,
 * so that the two in a pair line up.
 */
const WorkItem = ({ work, onTap }: { work: WorkModel; onTap: () => void }) => (
  <button type="button" onClick={onTap}>
    <WrapperCachedNetworkImage url={work.coverImg.url} aspectRatio={336 / 188} />
    <span>{[work.kindCn, work.roomCn, work.sizeCn, work.styleCn].join('·')}</span>
  </button>
);
