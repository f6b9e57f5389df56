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
          onClick={() => chat.onCommonWordsClick(index, word)}
        >
          {word.keyword}
        </button>
      ))}
    </div>
  );
});

export const InputBar = observer(({ chat }: BarProps) => {
  const { inputText, isInputActive } = chat.model;
  const button = (icon: string, label: string, onTap: () => void) => (
    <button type="button" className={`${css.button} ${icon}`} aria-label={label} {...besideField(onTap)} />
  );
  return (
    <div className={css.bar}>
      {button(isInputActive ? css.showExtend : css.openExtend, '更多', chat.onOpenExtendClick)}
      {!isInputActive && (
        <>
          {button(css.camera, '拍攝', chat.onOpenCameraClick)}
          {button(css.image, '圖片', chat.onOpenPhotoClick)}
        </>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only follows its field */}
      <div className={css.field} onFocus={chat.onInputFocus}>
        <WrapperTextField
          aria-label="訊息"
          value={inputText}
          onChanged={chat.onInputTextMessage}
          minLines={1}
          maxLines={4}
        />
      </div>
      {button(inputText ? css.send : css.showSend, '發送', chat.sendInput)}
    </div>
  );
});

/** What else can be sent. */
export const ExtendList = observer(({ chat }: BarProps) => {
  if (!chat.model.showExtend) return null;
  return (
    <div className={css.extend}>
      {extendItems().map(({ icon, title, type }) => (
        <button key={type} type="button" onClick={() => chat.onOpenExtendItemClick(type)}>
          <span>
            <WrapperImage name={`chat/${icon}`} size="100%" />
          </span>
          {title}
        </button>
      ))}
    </div>
  );
});
