/*
 * Opens a sheet in which the user ticks companies and sends them one decoration profile. A
 * DecorationSender made for the sheet loads the lists, keeps the choice and does the sending; the
 * components draw its state and pass taps on to it. Tabs and pages are both built from its lists
 * and share one index, so tapping a tab and swiping a page stay in step.
 */
import { type Layer, PageStateEmpty, u, useLayer } from '@atrio/toolkit';
import {
  AvatarBones,
  CloseButton,
  ListView,
  Skeleton,
  SnapPager,
  showSheet,
  WrapperTabBar,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import type { DecorationItem } from '../../models/decoration_data';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import css from './decoration_send_dialog.module.css';
import { DecorationSender, type Receiver } from './decoration_sender';

/** A sheet to choose the companies that a profile is sent to. It closes with true when they have it. */
export const showDecorationSendDialog = (profile: DecorationItem): Layer<boolean> =>
  showSheet(<DecorationSendDialog profile={profile} />, { height: 0.75 });

const DecorationSendDialog = observer(({ profile }: { profile: DecorationItem }) => {
  const layer = useLayer();
  // Made in an initialiser so that later renders don't build another: the constructor already
  // starts loading both lists.
  const [sender] = useState(() => new DecorationSender(profile));
  // dispose is returned as the clean-up, so closing the sheet aborts the requests for the lists.
  // Messages on their way are not bound to that signal.
  useEffect(() => sender.dispose, [sender]);
  const [index, setIndex] = useState(0);
  const send = async () => {
    // After a failure the sheet stays open with the companies that got nothing still ticked, ready
    // for another try.
    if (await sender.send()) layer?.close(true);
  };
  return (
    <div className={css.sheet}>
      <header className={css.head}>
        <CloseButton size={u(28)} />
        {sender.chosen.size > 0 && (
          <button type="button" className="brand" onClick={send}>
            發送
          </button>
        )}
      </header>
      <WrapperTabBar
        className={css.tabs}
        tabs={Object.keys(sender.lists)}
        index={index}
        onTap={setIndex}
        isScrollable
      />
      <SnapPager className={css.pages} index={index} onPageChange={setIndex}>
        {Object.entries(sender.lists).map(([title, list]) => (
          <section key={title} className={css.page} aria-label={title}>
            <ListView
              list={list}
              skeleton={<RowsSkeleton />}
              empty={<PageStateEmpty retry={() => void list.refresh()} />}
              noticeClassName={css.notice}
            >
              {(company) => <CompanyRow company={company} sender={sender} />}
            </ListView>
          </section>
        ))}
      </SnapPager>
    </div>
  );
});

/**
 * A company without hasIm is listed but can't be ticked. The tick goes by userId, so a company
 * that stands in both lists shows it in both after one tap.
 */
const CompanyRow = observer(({ company, sender }: { company: Receiver; sender: DecorationSender }) => (
  <label className={css.company}>
    <CompanyLogo url={company.logo} size={80} hasRing />
    <span className={`${css.name} line1`}>{company.name}</span>
    {!company.hasIm && <small className="fs12 ink3">未開啟即時通訊</small>}
    <input
      type="checkbox"
      disabled={!company.hasIm}
      checked={sender.chosen.has(company.userId)}
      onChange={() => sender.toggle(company)}
    />
  </label>
));

/**
 * Borrows the class of the real row, so that the placeholders follow its layout.
 */
const RowsSkeleton = () => (
  <Skeleton count={8}>
    <div className={css.company}>
      <AvatarBones lines={[320]} />
    </div>
  </Skeleton>
);
