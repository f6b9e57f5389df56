/*
 * Draws the sections of a video's detail page from a bean that is already loaded: the heading, the
 * company with the work and article that belong to the video, the description and the recommended
 * videos. Data comes down through props, and taps go back to the controller. The sections that are
 * given the controller are observers, so they draw again when observable state they read changes;
 * the others depend on their props alone.
 */
import { PageTitle } from '@atrio/toolkit';
import {
  ExpandableTextOneLine,
  ItemAppear,
  WrapperCachedNetworkImage,
  WrapperTextButton,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { shellServices } from '../../actions/shell_services';
import { Count } from '../../widgets/cards/company_line';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { CopySelection } from '../../widgets/common';
import type { VideoBean } from './video_detail_bean';
import type { VideoDetailController } from './video_detail_controller';
import css from './video_sections.module.css';

/**
 * Enough for a section that shows data and reports no taps.
 */
type BeanProps = { bean: VideoBean };
/**
 * Handlers are taken off the controller and passed on without it, so they must work without being
 * called on it as "this".
 */
type VideoProps = { video: VideoDetailController };

/**
 * The label and the creation time are printed as they come, so any formatting has to be done
 * before they reach the bean.
 */
export const VideoInfo = ({ bean }: BeanProps) => (
  <header className={css.info}>
    <PageTitle className="line2">{bean.title}</PageTitle>
    <p>
      <span className="line1">{bean.labelStr}</span>
      <Count icon="icon/icon_watch" label="觀看" size={32} count={bean.watchCount} />
    </p>
    <time>{bean.createdAt}</time>
  </header>
);

/** Who made the video, and the home that it shows. */
export const VideoCompany = observer(({ video, bean }: VideoProps & BeanProps) => {
  // The work and the article are told by their ids: without one its card is left out, and without
  // both the row around the cards is, too. The fields of a work, such as its image's url, are read
  // only once its id is there.
  const { company, work, article } = bean;
  // An editorial department shows no counts, and its button can be pressed whatever isOpenMessage
  // says. For other companies the button is enabled by isOpenMessage alone.
  const { name, logo, isSelfEditorialDepartment: isEditorial } = company;
  // Without a page to jump to the whole section goes, even where the work or the article has an
  // id.
  if (!company.appJumpModel.page_id) return null;
  return (
    <section className={css.section} aria-label="公司">
      <div className={css.company}>
        <button type="button" onClick={video.onCompanyTap}>
          <CompanyLogo url={logo} size={80} placeholder="icon/icon_avatar" />
          <span>
            <b>
              <CopySelection text={name} />
            </b>
            {!isEditorial && (
              <small className="line1">
                作品：{company.workCount}&ensp;瀏覽數：{company.workViewCount}&ensp;諮詢：
                {company.messageCount}
              </small>
            )}
          </span>
        </button>
        <WrapperTextButton
          text={isEditorial ? '聯絡我們' : '找他設計'}
          enable={isEditorial || company.isOpenMessage}
          className={css.consult}
          onPressed={() => video.onFindDesignerTap(bean)}
        />
      </div>
      {(work.id || article.id) && (
        <div className={css.cases}>
          {work.id && (
            <CaseCard tag="本案作品" title={work.title} url={work.image.url} onTap={video.onWorksItemTap}>
              <span className="line1">{work.worksLabel}</span>
            </CaseCard>
          )}
          {article.id && (
            <CaseCard
              tag="本案文章"
              title={article.title}
              url={article.coverImg}
              onTap={video.onArticleItemTap}
            >
              <Count icon="icon/icon_watch" label="觀看" count={article.viewCount} />
              <Count icon="icon/icon_praise_grey" label="按讚" count={article.favorCount} />
              <Count icon="icon/icon_collect_grey" label="收藏" count={article.collectCount} />
            </CaseCard>
          )}
        </div>
      )}
    </section>
  );
});

type CaseCardProps = { tag: string; title: string; url: string; onTap: () => void; children: ReactNode };

/**
 * The whole card is one button, so the children must be plain inline content: HTML allows no
 * button or link inside another.
 */
const CaseCard = ({ tag, title, url, onTap, children }: CaseCardProps) => (
  <button type="button" className={css.case} onClick={onTap}>
    <span className={css.cover}>
      <WrapperCachedNetworkImage url={url} aspectRatio={16 / 9} />
      <i>{tag}</i>
    </span>
    <b className="line1">{title}</b>
    <small>{children}</small>
  </button>
);

/**
 * Starts folded to four lines. The heading is drawn for an empty text, too, so whoever uses this
 * decides whether it belongs on the page.
 */
export const VideoIntro = ({ text }: { text: string }) => (
  <section className={css.section}>
    <h2>本案說明</h2>
    <ExpandableTextOneLine text={text} maxLines={4} isExpand={false} className={css.intro} more="…查看更多" />
  </section>
);

/** Keeps its place until it is known that there is nothing else to see. */
export const VideoRecommend = observer(
  ({ video: { recommends, onVideoItemTap } }: VideoProps) =>
    recommends.record?.length !== 0 && (
      <section className={css.section} aria-label="推薦影音">
        <h2>推薦影音</h2>
        <div className={css.strip}>
          {recommends.record?.map((item, index) => (
            <ItemAppear key={item.id} item={item} onAppear={() => shellServices.saveEventV1(item.exposure)}>
              <button type="button" onClick={() => onVideoItemTap(item, index)}>
                <WrapperCachedNetworkImage url={item.image.url} aspectRatio={16 / 9} />
                <b className="line2">{item.title}</b>
              </button>
            </ItemAppear>
          ))}
        </div>
      </section>
    ),
);
