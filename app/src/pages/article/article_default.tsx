/*
 * Lays out an article from top to bottom: head, facts of the house, text, company, labels,
 * quotation, comments and further reading. Data comes from the controller that is handed down as
 * article, and taps go back to its handlers. Blocks whose data is missing are left out whole, with
 * their titles. The block of labels carries the end ref, which the page gets from
 * useArticleScroll.
 */
import { Tags, WrapperTextButton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { CopySelection } from '../../widgets/common';
import css from './article_default.module.css';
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

/** Guides and everything else that is first of all a text. */
export const ArticleDefault = observer(({ article, html, end }: LayoutProps) => {
  // The list has a request of its own and is empty until that answers; being an observer, this
  // draws the section when it comes.
  const { detail, mayLikeList } = article;
  return (
    <>
      <ArticleHead article={article} />
      {!detail.company.isSelfEditorialDepartment && <HouseInfoDefault article={article} />}
      <ArticleText article={article} html={html} />
      {detail.hasCompany && <CompanyInfoDefault article={article} />}
      <div ref={end} className={css.labels}>
        <TitleHeader text="相關標簽：" />
        <Tags
          tags={detail.labels}
          fontSize={32}
          tagPadding={24}
          spacing={32}
          runSpacing={16}
          className={css.label}
          onTap={article.onLabelTap}
        />
      </div>
      <QuotationEntry article={article} />
      <CommentModule article={article} />
      {mayLikeList.length > 0 && (
        <section className={css.recommend} aria-label="你可能喜歡">
          <TitleHeader text="你可能喜歡" />
          <RecommendList article={article} />
        </section>
      )}
    </>
  );
});

/**
 * Shown on a looser condition than the company's card: a company without a name still lets the
 * facts of the house appear.
 */
const HouseInfoDefault = observer(({ article: { detail } }: SectionProps) => {
  const { sizeCn, patternCn, typeCn, kindCn } = detail.houseInfo;
  const facts: Fact[] = [
    ['設計公司', detail.company.name],
    ['坪數', sizeCn],
    ['格局', patternCn],
    ['類型', typeCn],
    ['屋況', kindCn],
  ];
  // The company's name counts as a fact, so a name alone is enough to draw the block.
  if (!facts.some(([, value]) => value)) return null;
  return (
    <section className={css.house}>
      <h2>房屋信息</h2>
      <FactList facts={facts} />
    </section>
  );
});

/**
 * Two separate buttons: the wide one opens the company's page, the other asks for a consultation.
 * The place 'card' decides which events onFindDesignTap records.
 */
const CompanyInfoDefault = observer(({ article }: SectionProps) => {
  const { name, logo, workCount, workViewCount, isOpenMessage } = article.detail.company;
  return (
    <div className={css.company}>
      <button type="button" className={css.companyTap} onClick={article.onCompanyInfoTap}>
        <CompanyLogo url={logo} size={104} />
        <span>
          <b>
            <CopySelection text={name} />
          </b>
          <span>作品數： {workCount}</span>
          <span>瀏覽數： {workViewCount}</span>
        </span>
      </button>
      <WrapperTextButton
        text="找他設計"
        enable={isOpenMessage}
        className={css.consult}
        onPressed={() => article.onFindDesignTap('card')}
      />
    </div>
  );
});
