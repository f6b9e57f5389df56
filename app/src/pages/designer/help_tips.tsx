/*
 * Shows the advice as tappable rows, or what stands in for them while it loads, after an error or
 * when there is none. The status and the tips come from the controller, which also gets the taps.
 */
import { hex } from '@atrio/basics';
import { PageStateEmpty, PageStateRequestError, u } from '@atrio/toolkit';
import { Bone, type DrawElement, HtmlView, parseHtml, Skeleton, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import type { DesignerController } from './designer_controller';
import type { DesignerAideModel } from './designer_info_bean';
import css from './help_tips.module.css';

/** Advice from the platform. */
export const HelpTips = observer(({ designer }: { designer: DesignerController }) => {
  const { home, info, onRefresh } = designer;
  // Loading is checked first, since a list that is still empty would otherwise pass for a lack of
  // advice.
  if (info.status === 'loading') return <TipsSkeleton />;
  if (info.status === 'error' || !home.helpTips.length) {
    // An error wins over the list, so tips from an earlier load give way to the retry notice.
    // While a load is running, isLoading makes a tap on retry do nothing. The notice for an empty
    // list offers no action.
    return (
      <div className={css.notice}>
        {info.status === 'error' ? (
          <PageStateRequestError retry={() => info.isLoading || onRefresh()} />
        ) : (
          <PageStateEmpty text="" retry={() => {}} />
        )}
      </div>
    );
  }
  return home.helpTips.map((tip, index) => (
    <DesignerAideItem key={index} tip={tip} onTap={() => designer.onAideItemClick(tip)} />
  ));
});

const TipsSkeleton = () => (
  <Skeleton count={3}>
    <div className={css.tip}>
      <Bone width={120} height={40} />
      <div className={css.title}>
        <Bone height={28} />
      </div>
    </div>
  </Skeleton>
);

function DesignerAideItem({ tip, onTap }: { tip: DesignerAideModel; onTap: () => void }) {
  // Parsed again only when the title changes; a redraw for another reason, such as a tip turning
  // read, reuses the result.
  const html = useMemo(() => parseHtml(tip.title), [tip.title]);
  return (
    <button type="button" className={css.tip} onClick={onTap}>
      <span
        className={css.kind}
        data-new={!tip.isRead || undefined}
        style={{ color: hex(tip.typeColor), background: hex(tip.typeBackgroundColor) }}
      >
        {tip.typeCn}
      </span>
      <span className={css.title}>
        <HtmlView html={html} elements={{ a: asText }} onLinkTap={onTap} />
      </span>
      <WrapperImage name="user_jump" size={u(26)} />
    </button>
  );
}

/** The whole line leads somewhere; nothing in it does so by itself. */
const asText: DrawElement = (_, drawChildren) => drawChildren();
