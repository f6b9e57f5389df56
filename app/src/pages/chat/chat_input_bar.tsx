import { u } from '@atrio/toolkit';
import { WrapperImage, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { imManager } from '../../im/im_manager';
import { besideField } from '../../widgets/form_input';
import type { ChatDetailController } from './chat_detail_controller';
import { extendItems } from './chat_detail_model';
import css from './chat_input_bar.module.css';

type BarProps = { chat: ChatDetailController };

/** Phrases for those who don't know how to begin. */
export const RecommendWords = observer(({ chat }: BarProps) => {
  if (chat.isDesigner || !imManager.commonWords.length) return null;
  return (
    <div className={css.words}>
      {imManager.commonWords.map((word, index) => (
        <button
          key={word.keyword}
          type="button"
          aria-pressed={chat.model.commonWordIndex === index}
          onClick={() => chat.writing.onCommonWordsClick(index, word)}
        >
          {word.keyword}
        </button>
      ))}
    </div>
  );
});

export const InputBar = observer(({ chat }: BarProps) => {
  const { inputText, isInputActive } = chat.model;
  // The other picture of a button is there before it is needed: there may be no network then.
  const button = (label: string, onTap: () => void, icon: string, other?: string) => (
    <button type="button" className={css.button} aria-label={label} {...besideField(onTap)}>
      <WrapperImage name={`chat/${icon}`} size={u(56)} />
      {other && <WrapperImage name={`chat/${other}`} className={css.other} />}
    </button>
  );
  const pair = (isFirst: boolean, first: string, second: string): [string, string] =>
    isFirst ? [first, second] : [second, first];
  return (
    <div className={css.bar}>
      {button(
        '更多',
        chat.writing.onOpenExtendClick,
        ...pair(isInputActive, 'chat_input_show_extend', 'chat_input_extend'),
      )}
      {!isInputActive && (
        <>
          {button('拍攝', chat.writing.onOpenCameraClick, 'chat_input_camera')}
          {button('圖片', chat.writing.onOpenPhotoClick, 'chat_input_image')}
        </>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only follows its field */}
      <div className={css.field} onFocus={chat.writing.onInputFocus}>
        <WrapperTextField
          aria-label="訊息"
          value={inputText}
          onChanged={chat.writing.onInputTextMessage}
          minLines={1}
          maxLines={4}
        />
      </div>
      {button('發送', chat.writing.sendInput, ...pair(inputText !== '', 'chat_input_send', 'chat_show_send'))}
    </div>
  );
});

/** What else can be sent. */
export const ExtendList = observer(({ chat }: BarProps) => {
  if (!chat.model.showExtend) return null;
  return (
    <div className={css.extend}>
      {extendItems().map(({ icon, title, type }) => (
        <button key={type} type="button" onClick={() => chat.writing.onOpenExtendItemClick(type)}>
          <span>
            <WrapperImage name={`chat/${icon}`} size="100%" />
          </span>
          {title}
        </button>
      ))}
    </div>
  );
});
