/*
 * Lays out the chat page and leaves all behaviour to its controller. The app bar, the push tip,
 * the messages and the writing area each get the controller or the one part they need. The parts
 * defined here are observers, so a change in the peer or the tip redraws that part and not the
 * whole page.
 */
import { BasePage, PageTitle, u } from '@atrio/toolkit';
import { showSheet, WrapperAppBar, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { EnvConfig } from '../../settings/env_config';
import { PhoneCallDialog } from '../../widgets/dialogs';
import { ChatDetailController } from './chat_detail_controller';
import css from './chat_detail_page.module.css';
import { ExtendList, InputBar, RecommendWords } from './chat_input_bar';
import { ChatMessages } from './chat_messages';
import type { PushTip } from './push_tip';

/** A home owner and a company, one to one. */
export const ChatDetailPage = BasePage({
  name: 'ChatDetailPage',
  // One controller for each opened page, so two chats on top of each other share no state through
  // it.
  binding: () => new ChatDetailController(),
  backgroundColor: 'var(--ground)',
  appBar: (chat) => (
    <WrapperAppBar
      leading={
        <button type="button" className={css.action} aria-label="返回" onClick={chat.onNavigationBackClick}>
          <WrapperImage name="icon/icon_arrow_left" size={u(36)} />
        </button>
      }
      title={<PeerName chat={chat} />}
      actions={<Actions chat={chat} />}
    />
  ),
  body: (chat) => (
    <div className={css.chat}>
      <OpenPushTip tip={chat.pushTip} />
      <ChatMessages chat={chat} />
      <div className={css.writing}>
        <RecommendWords writing={chat.writing} />
        <InputBar writing={chat.writing} />
        <ExtendList writing={chat.writing} />
      </div>
    </div>
  ),
});

type PartProps = { chat: ChatDetailController };

/**
 * Until the details have come there is no user, and the title stays empty. The online mark is
 * undefined instead of false, because React leaves out an undefined attribute but would write
 * data-online="false", which a selector for the bare attribute still matches.
 */
const PeerName = observer(({ chat: { peer } }: PartProps) => (
  <PageTitle className={css.name} data-online={peer.isOnline || undefined}>
    <span className="line1">
      {peer.user?.nickname}
      {EnvConfig.debug && 'debug'}
    </span>
  </PageTitle>
));

const Actions = observer(({ chat }: PartProps) => {
  const { userContact, contact } = chat.peer;
  // A designer calls the one number of the home owner, a home owner chooses among those of the
  // company. Without a number, the button is left out.
  const hasNumber = chat.isDesigner ? userContact !== '' : contact.length > 0;
  // The controller counts the tap for both sides but dials for a designer only. For a home owner
  // the sheet with the numbers follows here.
  const call = () => {
    chat.onNavigationPhoneClick();
    if (!chat.isDesigner) showSheet(<PhoneCallDialog numbers={contact} isOpenPhone />);
  };
  return (
    <>
      {hasNumber && (
        <button type="button" className={css.action} aria-label="致電" onClick={call}>
          <WrapperImage name="icon/icon_call" size={u(46)} />
        </button>
      )}
      <button
        type="button"
        className={css.action}
        aria-label={chat.isDesigner ? '裝修訊息' : undefined}
        onClick={() => chat.onNavigationInfoClick()}
      >
        {chat.isDesigner ? (
          <WrapperImage name="chat/chat_user_info" size={u(48)} />
        ) : (
          <span className={css.company}>公司</span>
        )}
      </button>
    </>
  );
});

/** Answers only find a phone that takes notifications. */
const OpenPushTip = observer(({ tip }: { tip: PushTip }) => {
  // Reads an observable state, so the tip disappears by itself once it is no longer needed.
  if (!tip.isNeeded) return null;
  return (
    <div className={css.tip}>
      打開推播，不錯過對方任何回復~
      <button type="button" onClick={tip.openPushSwitch}>
        立即打開
      </button>
    </div>
  );
});
