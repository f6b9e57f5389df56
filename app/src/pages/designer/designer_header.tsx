/*
 * Draws the top of the designer's tab: the company, its figures for the chosen period, the notices
 * and the bar that switches between advice and posts. None of the parts holds state; they read the
 * controller they are given and hand taps back to it. The parts are separate observers, so a
 * change in what one reads need not redraw its neighbours. The notices wait for the load to reach
 * 'content', while the company and the figures are drawn at once, with dashes for empty text.
 */
import { u } from '@atrio/toolkit';
import { RoundTabIndicator, Swiper, WrapperImage, WrapperTabBar } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CheckMark } from '../../widgets/cards/check_mark';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { periods } from './data_board';
import type { DesignerController } from './designer_controller';
import css from './designer_header.module.css';

type DesignerProps = { designer: DesignerController };

/**
 * The order of the tabs counts: index 0 is the one for which the page draws the advice, and the
 * other index gives the posts. Swapping the labels alone would put them over the wrong list.
 */
export const DesignerHeader = observer(({ designer }: DesignerProps) => (
  <header className={css.header}>
    <CompanyHead designer={designer} />
    <DesignerDataBoard designer={designer} />
    <DesignerNotice designer={designer} />
    <WrapperTabBar
      tabs={['智慧助手', '動態']}
      index={designer.tabIndex}
      onTap={designer.onFuncSwitchClick}
      labelStyle={{ size: 32, weight: 600 }}
      unselectedLabelStyle={{ color: 'var(--ink4)' }}
      labelPadding={20}
      isScrollable
      indicator={<RoundTabIndicator height={6} color="var(--brand)" radius={0} />}
      className={css.tabs}
    />
  </header>
));

const CompanyHead = observer(({ designer }: DesignerProps) => {
  const { company } = designer.home;
  return (
    <div className={css.company}>
      <button type="button" className={css.info} onClick={designer.onInfoClick}>
        <span className={css.logo}>
          <CompanyLogo url={company.logo} size={96} />
          <CheckMark company={company} size={28} className={css.mark} />
        </span>
        <span className={css.names}>
          <strong className="line1">{company.name || '-'}</strong>
          <span className="line2">{company.info || '--'}</span>
        </span>
      </button>
      <button type="button" className={css.publish} onClick={designer.constructionDynamicIssueClick}>
        <WrapperImage name="issue_dynamic_send" size={u(30)} />
        發佈動態
      </button>
    </div>
  );
});

/**
 * The title serves as the React key, so two figures may not share one, and the index goes to the
 * controller, so the order of board.figures has a meaning there. The arrow follows the first
 * character of the rate: '+12%' points up, '-3%' and '0%' point down, and an empty rate has no
 * arrow.
 */
const DesignerDataBoard = observer(({ designer }: DesignerProps) => {
  const { board } = designer;
  return (
    <section className={css.board} aria-label="數據" aria-busy={board.isLate}>
      <button type="button" className={css.period} onClick={designer.onDataBoardSwitchClick}>
        {periods[board.period]}
        <WrapperImage name="icon/icon_arrow_down" size={u(24)} color="#fff" />
      </button>
      <button
        type="button"
        aria-label="數據說明"
        className={css.source}
        onClick={designer.onDataBoardSourceClick}
      >
        <WrapperImage name="designer/designer_data_board" size={u(40)} />
      </button>
      {board.figures.map(({ title, count, rate }, index) => (
        <button
          key={title}
          type="button"
          className={css.figure}
          onClick={() => designer.onDataBoardItemClick(index)}
        >
          <strong>{count || '-'}</strong>
          {title}
          <span className={css.rate}>
            {rate && (
              <WrapperImage
                name={`icon/icon_arrow_${rate.startsWith('+') ? 'up' : 'down'}`}
                size={u(20)}
                color="#fff"
              />
            )}
            {rate}
          </span>
        </button>
      ))}
    </section>
  );
});

const DesignerNotice = observer(({ designer }: DesignerProps) => {
  const { notices } = designer.home;
  // Its place is kept, so that nothing moves away from under the finger when the notices come.
  if (designer.info.status !== 'content') return <div className={css.notice} />;
  // This check has to come after the one on the status: before the content is there, an empty list
  // doesn't yet mean that there are no notices.
  if (!notices.length) return null;
  // The key joins the ids, so notices 7 and 9 give '7,9'. When the set or its order changes, React
  // builds a new Swiper, and no position from the old list outlives it to point past the end of a
  // shorter one.
  return (
    <div className={css.notice}>
      <WrapperImage name="designer/designer_notice" size={u(36)} />
      <Swiper
        key={notices.map(({ id }) => id).join()}
        label="公告"
        scrollDirection="vertical"
        itemCount={notices.length}
        itemBuilder={(index) => (
          <button type="button" onClick={() => designer.onNoticeClick(notices[index])}>
            <span className="line1">{notices[index].title}</span>
          </button>
        )}
        className={css.notices}
      />
      <WrapperImage name="icon/icon_arrow_right" size={u(30)} color="#fff" />
    </div>
  );
});
