/*
 * Draws the writing area of a chat in three parts: suggested phrases, the input with its buttons,
 * and the panel for other things to send. They share one ChatWriting, which holds the state and
 * takes every tap, so a tap in one part can change another: a chosen phrase appears in the input,
 * and the first button there governs the panel.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { imManager } from '../../im/im_manager';
import { userInfoManager } from '../../user';
import { besideField } from '../../widgets/form_input';
import css from './chat_input_bar.module.css';
import type { ChatWriting } from './chat_writing';

type BarProps = { writing: ChatWriting };

/** Phrases for those who don't know how to begin. */
export const RecommendWords = observer(({ writing }: BarProps) => {
  // Designers get no phrases, and without any loaded the row takes no space. The list is observed,
  // so it appears when phrases arrive later.
  if (userInfoManager.role === 'Designer' || !imManager.commonWords.length) return null;
  return (
    <div className={css.words}>
      {imManager.commonWords.map((word, index) => (
        <button
          key={word.keyword}
          type="button"
          aria-pressed={writing.commonWordIndex === index}
          onClick={() => writing.onCommonWordsClick(index, word)}
        >
          {word.keyword}
        </button>
      ))}
    </div>
  );
});

/**
 * While the input is active, the camera and photo buttons give way to the text field.
 */
export const InputBar = observer(({ writing }: BarProps) => {
  const { text, isActive } = writing;
  // The other picture of a button is there before it is needed: there may be no network then.
  const button = (label: string, onTap: () => void, icon: string, other?: string) => (
    <button type="button" className={css.button} aria-label={label} {...besideField(onTap)}>
      <WrapperImage name={`chat/${icon}`} size={u(56)} />
      {other && <WrapperImage name={`chat/${other}`} className={css.other} />}
    </button>
  );
  // Puts the picture to show first and the one to keep ready second. With an empty text the send
  // button gets ['chat_show_send', 'chat_input_send'], and after the first letter the two change
  // places. An empty text changes only the picture here, so sendInput has to cope with a tap on
  // nothing.
  const pair = (isFirst: boolean, first: string, second: string): [string, string] =>
    isFirst ? [first, second] : [second, first];
  return (
    <div className={css.bar}>
      {button(
        '更多',
        writing.onOpenExtendClick,
        ...pair(isActive, 'chat_input_show_extend', 'chat_input_extend'),
      )}
      {!isActive && (
        <>
          {button('拍攝', writing.onOpenCameraClick, 'chat_input_camera')}
          {button('圖片', writing.onOpenPhotoClick, 'chat_input_image')}
        </>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only follows its field */}
      <div className={css.field} onFocus={writing.onInputFocus}>
        <WrapperTextField
          aria-label="訊息"
          value={text}
          onChanged={writing.onInputTextMessage}
          minLines={1}
          maxLines={4}
        />
      </div>
      {button('發送', writing.sendInput, ...pair(text !== '', 'chat_input_send', 'chat_show_send'))}
    </div>
  );
});

/** What else can be sent. */
export const ExtendList = observer(({ writing }: BarProps) => {
  // Removed from the page when closed, not just hidden. The entries depend on the user's role and
  // are told apart by type, which therefore must not repeat.
  if (!writing.showExtend) return null;
  return (
    <div className={css.extend}>
      {writing.extendItems.map(({ icon, title, type }) => (
        <button key={type} type="button" onClick={() => writing.onOpenExtendItemClick(type)}>
          <span>
            <WrapperImage name={`chat/${icon}`} size="100%" />
          </span>
          {title}
        </button>
      ))}
    </div>
  );
});
