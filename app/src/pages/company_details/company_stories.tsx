/*
 * Draws four modules of a company's page from the lists in company.info: films, home owners'
 * reviews, unboxing articles and building sites. Each renders nothing while its list is empty, so
 * its section can't be found by the tabs either. Taps on films and articles go to company.open
 * with the item's own jump model and a label, and most others go to ready handlers. The full list
 * of reviews is opened here, in a sheet.
 */
import { EmbeddedPage, u } from '@atrio/toolkit';
import {
  Swiper,
  showSheet,
  WrapperCachedNetworkImage,
  WrapperImage,
  WrapperRectSwiperPaginationBuilder,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CSSProperties } from 'react';
import type { CompanyCommentModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import type { CompanyDetailsController } from './company_details_controller';
import { CompanyDynamicItem } from './company_dynamic_item';
import { CompanyModule } from './company_module';
import css from './company_stories.module.css';
import { SideRow } from './side_row';
import { UnboxItem } from './unbox_item';

type Props = { company: CompanyDetailsController };

/**
 * The comparison matters: a bare length of 0 would be printed by React as text, while false draws
 * nothing. As an observer it comes into being once the info brings films.
 */
export const Videos = observer(
  ({ company }: Props) =>
    company.info.videos.length > 0 && (
      <CompanyModule section="影音" event="影音作品模塊" title="影音作品">
        <SideRow className={css.videos}>
          {company.info.videos.map((video) => (
            <button
              key={video.id}
              type="button"
              className={css.video}
              onClick={() => company.open(video.appJumpModel, '影音卡片')}
            >
              <span className={css.film}>
                <WrapperCachedNetworkImage url={video.coverImg.url} />
                <WrapperImage name="icon_play" size={u(60)} className={css.play} />
              </span>
              <span className="line2">{video.title}</span>
            </button>
          ))}
        </SideRow>
      </CompanyModule>
    ),
);

/** What home owners say: one a page, all of them in a sheet. */
export const Reviews = observer(({ company }: Props) => {
  const { articleComments: reviews } = company.info;
  // Leaving here also keeps the module's exposure event from being sent for a company without
  // reviews.
  if (!reviews.length) return null;
  const showAll = () => {
    FirebaseEventV2.companyDetailElement('業主評價全部');
    // The embedded page is given only the ID, not the reviews already held here.
    const args = { companyID: company.companyID };
    showSheet(<EmbeddedPage name="CompanyReviewsPage" arguments={args} />, { height: 0.8, radius: 20 });
  };
  // The module's own wording replaces the default "查看全部". The pages turn only by hand and stop at
  // the last review, since both autoplay and loop are off.
  return (
    <CompanyModule
      section="評價"
      event="業主點評模塊"
      title="業主評價"
      more="更多業主評價"
      onMoreTap={showAll}
    >
      <div className={css.reviews}>
        <Swiper
          itemCount={reviews.length}
          itemBuilder={(index) => (
            <Review review={reviews[index]} onConsultTap={company.contacts.onCommentConsultTap} />
          )}
          autoplay={false}
          loop={false}
          pagination={(config) => <WrapperRectSwiperPaginationBuilder {...config} className={css.track} />}
        />
      </div>
    </CompanyModule>
  );
});

/** "5.0", "4.75" */
const scoreText = (score: number) => (Number.isInteger(score) ? score.toFixed(1) : String(score));

/**
 * Scores are expected between 0 and 5, as each point fills 20% of the stars: 4.5 gives a width of
 * 90%. A whole score such as 4 is written "4.0", while 4.75 stays as it is. At most three partial
 * scores are shown, keyed by label, so labels must differ within a review. The cast is needed
 * because React's style type doesn't know custom properties.
 */
const Review = ({ review, onConsultTap }: { review: CompanyCommentModel; onConsultTap: () => void }) => (
  <article className={css.review}>
    <div className={css.scores}>
      <p className={css.total}>
        <strong>{scoreText(review.total)}</strong>
        綜合得分
      </p>
      {review.topThree.slice(0, 3).map(({ label, score }) => (
        <p key={label}>
          <i className={css.stars} style={{ '--rated': `${score * 20}%` } as CSSProperties} />
          {label + scoreText(score)}
        </p>
      ))}
    </div>
    <div className={css.words}>
      <WrapperCachedNetworkImage url={review.images[0] ?? ''} className={css.photo} />
      <div>
        <p className={css.author}>
          <WrapperCachedNetworkImage url={review.authorAvatar} className={css.avatar} />
          <strong className="line1">{review.author}</strong>
        </p>
        <p className={css.comment}>{review.comments}</p>
        <button type="button" className={css.consult} onClick={onConsultTap}>
          諮詢施工標準
        </button>
      </div>
    </div>
  </article>
);

/**
 * The item hands its article back on a tap, and just the jump model is taken from it, so the item
 * itself needs no knowledge of the company. The ids serve as keys and must be unique within the
 * list.
 */
export const Unboxings = observer(
  ({ company }: Props) =>
    company.info.unboxingArticles.length > 0 && (
      <CompanyModule
        section="開箱"
        event="業主開箱模塊"
        title="業主開箱"
        onMoreTap={company.onUnboxCheckMoreTap}
      >
        <div className={css.list}>
          {company.info.unboxingArticles.map((article) => (
            <UnboxItem
              key={article.id}
              article={article}
              onTap={({ appJumpModel }) => company.open(appJumpModel, '開箱文卡片')}
            />
          ))}
        </div>
      </CompanyModule>
    ),
);

/** The homes that the company is building now. */
export const Dynamics = observer(
  ({ company }: Props) =>
    company.info.constructionProgresses.length > 0 && (
      <CompanyModule
        section="動態"
        event="施工動態模塊"
        title="施工動態"
        onMoreTap={company.onDynamicCheckMoreTap}
      >
        <div className={css.list}>
          {company.info.constructionProgresses.map((site) => (
            <CompanyDynamicItem
              key={site.id}
              site={site}
              onCaseTap={company.onDynamicCaseItemTap}
              onTap={company.onDynamicItemTap}
            />
          ))}
        </div>
      </CompanyModule>
    ),
);
