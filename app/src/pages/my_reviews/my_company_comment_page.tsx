/*
 * Shows the user's own reviews, each as one large button. The controller supplies the list and the
 * tap handler; the page passes the tapped review on, and a deleted one disappears because the
 * controller removes it from the same list. Most of the layout work lies in Review, which leaves
 * out the parts a review lacks.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  AvatarBones,
  NavBar,
  ScrollingList,
  Skeleton,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { type CompanyCommentListModel, MyCompanyCommentController } from './my_company_comment_controller';
import css from './my_company_comment_page.module.css';

/** The user's reviews of companies; a tap offers to delete one. */
export const MyCompanyCommentPage = BasePage({
  name: 'MyCompanyCommentPage',
  binding: () => new MyCompanyCommentController(),
  backgroundColor: 'var(--ground)',
  appBar: () => <NavBar title="我的評價" />,
  // Taking onListItemTap out of the controller is fine because it is an arrow function and keeps
  // its this; an ordinary method would lose it.
  body: ({ list, onListItemTap }) => (
    <ScrollingList
      list={list}
      rowGap={u(16)}
      className={css.list}
      skeleton={<ReviewsSkeleton />}
      emptyText="暫無評價"
    >
      {(review) => <Review review={review} onTap={() => onListItemTap(review)} />}
    </ScrollingList>
  ),
});

/**
 * The keys are the platform's own words in statusCn and have to match them exactly. A status that
 * isn't here, such as one still being checked, takes the star colour in Review.
 */
const statusColors: Partial<Record<string, string>> = {
  審核拒絕: 'var(--danger)',
  審核通過: 'var(--brand)',
};

/**
 * The whole card is the button, so nothing inside it should be a button of its own. An empty
 * status, address or list of pictures draws no element, and of five pictures the first three are
 * shown.
 */
const Review = ({ review, onTap }: { review: CompanyCommentListModel; onTap: () => void }) => {
  const { company, statusCn, images } = review;
  // The address belongs to the company and not to the review, so two reviews of one company show
  // the same one.
  const { fullAddress } = company.mainAddress;
  return (
    <button type="button" className={css.review} onClick={onTap}>
      <CompanyLogo url={company.logo} size={80} hasRing />
      <div className={css.words}>
        <header>
          <strong>{company.name}</strong>
          <WrapperImage name="icon/icon_vip" size={u(28)} />
          {statusCn && (
            <em style={{ color: `color-mix(in srgb, ${statusColors[statusCn] ?? 'var(--star)'} 55%, #000)` }}>
              {statusCn}
            </em>
          )}
        </header>
        {fullAddress && <small className="line1">公司地址：{fullAddress}</small>}
        {review.isRecommend && <span className={css.tag}>推薦</span>}
        <p className="line3">{review.content}</p>
        {images.length > 0 && (
          <div className={css.pictures}>
            {images.slice(0, 3).map(({ id, url }) => (
              <WrapperCachedNetworkImage key={id} url={url} aspectRatio={1} />
            ))}
          </div>
        )}
        <small>{review.createdAt} 發佈</small>
      </div>
    </button>
  );
};

/**
 * Uses the class of the real card, so a change to its spacing reaches the placeholders too.
 */
const ReviewsSkeleton = () => (
  <Skeleton count={4}>
    <div className={css.review}>
      <AvatarBones lines={[280, 580, 400]} />
    </div>
  </Skeleton>
);
