/*
 * Shows a company's works as a bar of tabs above a row that scrolls sideways. The tabs, the
 * selected index and the list live in company.works; these views only read them and pass taps and
 * pulls back. A selection opens the list anew, and its status then decides between skeleton, error
 * and cards.
 */
import { PageStateRequestError, u } from '@atrio/toolkit';
import {
  BallPulseFooter,
  Bone,
  ItemAppear,
  Skeleton,
  usePull,
  WrapperCachedNetworkImage,
  WrapperImage,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { VideoModel } from '../../models/video_model';
import type { WorkModel } from '../../models/work_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import type { CompanyWork } from '../../widgets/company/company_works_list';
import type { CompanyDetailsController } from './company_details_controller';
import { CompanyModule } from './company_module';
import css from './company_works_view.module.css';
import { SideRow } from './side_row';

type Props = { company: CompanyDetailsController };

/** The company's works by kind. */
export const Works = observer(({ company }: Props) => {
  const { works, onWorkCheckMoreTap } = company;
  // Without tabs there is no selection for the row to show, so the whole module is left out.
  if (!works.tabs.length) return null;
  return (
    <CompanyModule section="作品" event="設計作品模塊" title="設計作品" onMoreTap={onWorkCheckMoreTap}>
      <WrapperTabBar
        tabs={works.tabs.map(({ name, amount }) => `${name} ${amount}`)}
        index={works.tabIndex}
        onTap={works.select}
        isScrollable
        labelPadding={20}
        labelStyle={{ color: '#703b13' }}
        unselectedLabelStyle={{ color: 'var(--ink)' }}
        className={css.tabs}
      />
      <div className={css.place}>
        <WorksRow company={company} />
      </div>
    </CompanyModule>
  );
});

/**
 * Loading and error replace the row entirely. An empty list goes on to the cards, where the notice
 * stands inside the row, so an empty tab can still be pulled on to its neighbour.
 */
const WorksRow = observer(({ company }: Props) => {
  const { list, tabIndex } = company.works;
  if (list.status === 'loading') return <WorksSkeleton />;
  if (list.status === 'error') return <PageStateRequestError retry={() => list.retry()} />;
  // The key gives each tab a fresh row that begins at its start, while loading more within a tab
  // keeps the place reached.
  return <WorkCards key={tabIndex} company={company} />;
});

/** Pulled beyond its end, the row goes on with the next tab. */
const WorkCards = observer(({ company }: Props) => {
  const { works } = company;
  const row = useRef<HTMLDivElement>(null);
  // Only the release counts. At 50 or less onPulled does nothing; 80 beyond the end loads more, or
  // turns to the next tab once the list has ended; -80 turns to the previous one.
  usePull(row, 'x', (distance, isLetGo) => isLetGo && works.onPulled(distance));
  return (
    <SideRow ref={row} className={css.row} event="設計卡片側滑">
      {works.list.items.map((work, index) => (
        <CompanyWorkCard key={index} work={work} company={company} />
      ))}
      {works.list.status === 'empty' && <p className={css.notice}>暫無作品</p>}
      {works.list.footer !== 'ended' && <BallPulseFooter list={works.list} isHorizontal />}
    </SideRow>
  );
});

/**
 * The class decides on the face, so a film must be a real VideoModel instance: a plain object with
 * the same fields would be drawn as a work. The quotation button stands beside the card's button,
 * not within it, as HTML allows no button inside another.
 */
const CompanyWorkCard = ({ work, company }: Props & { work: CompanyWork }) => (
  <article className={css.work}>
    <button type="button" onClick={() => company.open(work.appJumpModel, '作品卡片')}>
      {work instanceof VideoModel ? <VideoFace video={work} /> : <WorkFace work={work} />}
    </button>
    <ItemAppear
      item={work}
      share={0.8}
      className={css.quotePlace}
      onAppear={() => FirebaseEventV2.companyDetailElementExpose('算同款報價')}
    >
      <button type="button" className={css.quote} onClick={company.contacts.onWorksQuotation}>
        算同款報價
      </button>
    </ItemAppear>
  </article>
);

const WorkFace = ({ work }: { work: WorkModel }) => (
  <>
    <span className={css.cover}>
      <WrapperCachedNetworkImage url={work.coverImg.url} />
      {work.honors.length > 0 && (
        <WrapperImage name="company/award_winning_works" className={css.award} alt="得獎作品" />
      )}
      {work.regionCn && <span className={css.region}>[{work.regionCn}]</span>}
    </span>
    <span className={`${css.facts} line1`}>{work.labelWrapper}</span>
    <strong className="line1">{work.name}</strong>
  </>
);

/**
 * Labels such as 北歐 and 現代 become 「北歐 現代」. With none, the brackets go too, but the span stays in
 * place.
 */
const VideoFace = ({ video }: { video: VideoModel }) => (
  <>
    <span className={css.cover}>
      <WrapperCachedNetworkImage url={video.image.url} />
      <WrapperImage name="icon_play" size={u(112)} className={css.play} />
    </span>
    <span className={`${css.facts} line1`}>{video.labels.length > 0 && `「${video.labels.join(' ')}」`}</span>
    <strong className="line1">{video.title}</strong>
  </>
);

/**
 * The bones follow the order of a card: cover, facts, name and quotation button.
 */
const WorksSkeleton = () => (
  <div className={css.skeleton}>
    <Skeleton count={2}>
      <div className={css.work}>
        <Bone width={420} height={420} radius={8} />
        <Bone width={380} height={34} top={16} radius={8} />
        <Bone width={250} height={34} top={16} radius={8} />
        <Bone width={200} height={68} top={20} radius={8} />
      </div>
    </Skeleton>
  </div>
);
