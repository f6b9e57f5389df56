/*
 * Builds the screen around a single DesignerController: the binding creates it, and the bar, the
 * header, the list and the floating button are all handed the same one.
 */
import { BasePage } from '@atrio/toolkit';
import { Floats, NavBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { DesignerController } from './designer_controller';
import { DesignerHeader } from './designer_header';
import css from './designer_page.module.css';
import { HelpTips } from './help_tips';
import { OwnPosts } from './own_posts';

/** The tab of a designer: how the company does, advice, and its posts from building sites. */
export const DesignerPage = BasePage({
  name: 'DesignerPage',
  binding: () => new DesignerController(),
  appBar: (designer) => (
    <NavBar
      className={css.bar}
      actions={
        <button
          type="button"
          aria-label="設置"
          className={css.settings}
          onClick={designer.onSettingsBtnClick}
        >
          <WrapperImage name="designer/designer_settings" size="24px" />
        </button>
      }
    />
  ),
  // Tab 0 draws the advice and any other index the posts. The list that isn't chosen is unmounted
  // rather than hidden, so what has to outlast a switch belongs in the controller.
  body: (designer) => (
    <>
      <div className={css.page}>
        <DesignerHeader designer={designer} />
        {designer.tabIndex === 0 ? <HelpTips designer={designer} /> : <OwnPosts designer={designer} />}
      </div>
      <Floats>
        <DesignerFeedback designer={designer} />
      </Floats>
    </>
  ),
});

/**
 * False becomes undefined because React would write data-new="false", which a [data-new] selector
 * still matches; undefined leaves the attribute out.
 */
const DesignerFeedback = observer(({ designer }: { designer: DesignerController }) => (
  <button type="button" className={css.feedback} onClick={designer.onFeedbackClick}>
    <span data-new={designer.hasFeedbackReply || undefined}>
      <WrapperImage name="icon/icon_feedback" size="100%" />
    </span>
    我要反饋
  </button>
));
