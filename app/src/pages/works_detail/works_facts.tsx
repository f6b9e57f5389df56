/*
 * Draws what is known of a work in words: its facts, the articles about it and the company it
 * belongs to. The modules get the same controller and item; they read from the item and hand taps
 * to the controller. Rows of label and value go through `Fact`, which leaves out empty ones, so
 * the modules pass values on unchecked. The only state kept here is the page that the articles
 * stand at.
 */
import { ExpandableTextWithIcon, SnapPager, WrapperCachedNetworkImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { ArticleItem, WorksDetailItem } from '../../models/works_detail_item';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { CopySelection } from '../../widgets/common';
import type { WorksDetailController } from './works_detail_controller';
import css from './works_facts.module.css';

type FactsProps = { work: WorksDetailController; item: WorksDetailItem };

/**
 * An empty value takes its label away too, so a caller needs no condition of its own around a row.
 */
const Fact = ({ label, value }: { label: string; value: string }) =>
  value ? (
    <p className={css.fact}>
      <b>{label}</b>
      <span className="line2">{value}</span>
    </p>
  ) : null;

/**
 * Honours without a name are dropped before joining, which avoids stray separators: the names "A",
 * "" and "B" give "A | B". If none is left, the joined text is empty and the row disappears. The
 * concept isn't a `Fact` because it has to unfold, so it needs its own check for empty text.
 */
export const WorksFacts = ({ work, item }: FactsProps) => (
  <section className={css.module} aria-label="作品信息">
    <h2 className={css.title}>作品信息</h2>
    <Fact label="總預算：" value={item.budgetCn} />
    <Fact label="房屋信息：" value={item.labelStr} />
    <Fact
      label="獲得獎項："
      value={item.honors
        .map(({ name }) => name)
        .filter(Boolean)
        .join(' | ')}
    />
    {item.workConcept && (
      <div className={css.fact}>
        <b>設計理念：</b>
        <ExpandableTextWithIcon
          text={item.workConcept}
          maxLines={2}
          downIcon={<span className={css.link}>展開</span>}
          upIcon={<span className={css.link}>收起</span>}
          onExpand={work.onWorksConceptExpandedChanged}
        />
      </div>
    )}
  </section>
);

/** What was written about the work, one article a page. */
export function WorksArticles({ work, item }: FactsProps) {
  // The hook stands before the early return because React needs the same hooks in the same order
  // at each render, with or without articles.
  const [index, setIndex] = useState(0);
  // Without articles the whole section goes, so no title is left standing over nothing.
  if (!item.articles.length) return null;
  // The pager is steered from outside: it gets `index` and reports a change through `setIndex`.
  // Without that report the state would fall behind the page shown.
  return (
    <section className={`${css.module} ${css.divided}`} aria-label="作品歷程">
      <h2 className={css.title}>作品歷程</h2>
      <SnapPager index={index} onPageChange={setIndex} className={css.articles}>
        {item.articles.map((article) => (
          <Article key={article.id} article={article} onTap={() => work.onArticleItemTap(article)} />
        ))}
      </SnapPager>
    </section>
  );
}

type ArticleProps = { article: ArticleItem; onTap: () => void };

/**
 * The whole card is one button, which is why its parts are spans and other inline elements: HTML
 * allows no block elements inside a button.
 */
const Article = ({ article: { title, publishTime, coverImg }, onTap }: ArticleProps) => (
  <button type="button" className={css.article} onClick={onTap}>
    <span className={css.articleCover}>
      <WrapperCachedNetworkImage url={coverImg.url} background="var(--line)" />
      <i>新屋開箱</i>
    </span>
    <span className={css.articleText}>
      <b className="line2">{title}</b>
      <time>{publishTime}</time>
    </span>
  </button>
);

/** Whose work it is. The platform's own account has no page to visit. */
export const WorksCompany = observer(({ work, item: { company } }: FactsProps) => {
  const { isSelf, name, decorationRegisterStatus } = company;
  // Made once because both branches below place it, bare for the platform's own account and inside
  // a button for others.
  const logo = <CompanyLogo url={company.logo} size={88} />;
  // Logo, name and the visit button lead to the same handler, and none of them can be tapped when
  // `isSelf` is set. The note about registration needs a status other than 0 and is also kept from
  // the own account. The rows under it don't depend on `isSelf`.
  return (
    <section className={`${css.module} ${css.divided}`} aria-label="設計公司">
      <div className={css.company}>
        {isSelf ? (
          logo
        ) : (
          <button type="button" aria-label={name} onClick={work.onCompanyModuleTap}>
            {logo}
          </button>
        )}
        <div className={css.companyName}>
          {isSelf ? (
            <b className="line1">{name}</b>
          ) : (
            <CopySelection text={name}>
              <button type="button" className="line1" onClick={work.onCompanyModuleTap}>
                {name}
              </button>
            </CopySelection>
          )}
          {!isSelf && decorationRegisterStatus !== 0 && <i>已做裝修業登記</i>}
        </div>
        {!isSelf && (
          <button type="button" className={css.visit} onClick={work.onCompanyModuleTap}>
            訪問主頁
          </button>
        )}
      </div>
      <Fact label="公司地址：" value={company.mainAddress.fullAddress} />
      <Fact label="接案地區：" value={company.constructionRegionCn} />
      <Fact label="接案預算：" value={company.costCn} />
    </section>
  );
});
