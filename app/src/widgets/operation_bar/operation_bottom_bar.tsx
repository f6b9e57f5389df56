import { AnimatedButton, type ButtonController, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef } from 'react';
import css from './operation_bottom_bar.module.css';

type OperationBottomBarProps = {
  /** Of an article or a video; the bar follows it. */
  record: {
    readonly isFavor: boolean;
    readonly isCollect: boolean;
    readonly commentCount: number;
    readonly favorCount: number;
    readonly collectCount: number;
  };
  onCommentBoxTap: () => void;
  onCommentIconTap: () => void;
  /** Settles when the platform has answered. */
  onFavorIconTap: () => Promise<unknown>;
  onCollectIconTap: () => void;
  onShareIconTap: () => void;
};

/** What one can do with an article or a video: say something, like, keep and share it. */
export const OperationBottomBar = observer(({ record, ...taps }: OperationBottomBarProps) => {
  const { isFavor, isCollect, commentCount, favorCount, collectCount } = record;
  const like = useRef<ButtonController>(null);
  return (
    <div className={css.bar}>
      <button type="button" className={css.box} onClick={taps.onCommentBoxTap}>
        <span className="line1">評論內容請勿留下個人資料</span>
      </button>
      <IconButton label="評論" count={commentCount} onTap={taps.onCommentIconTap}>
        <Icon name="icon_comment_grey" />
      </IconButton>
      <IconButton
        label="點讚"
        count={favorCount}
        color={isFavor ? '#f00' : undefined}
        isPressed={isFavor}
        onTap={() => like.current!.onTap(taps.onFavorIconTap())}
      >
        <AnimatedButton
          controller={like}
          isChecked={isFavor}
          builder={(isOn) => <Icon name={isOn ? 'icon_praise_red' : 'icon_praise_grey'} />}
        />
      </IconButton>
      <IconButton
        label="收藏"
        count={collectCount}
        color={isCollect ? '#fc0' : undefined}
        isPressed={isCollect}
        onTap={taps.onCollectIconTap}
      >
        <Icon name={isCollect ? 'icon_collect_yellow' : 'icon_collect_grey'} />
      </IconButton>
      <IconButton label="分享" onTap={taps.onShareIconTap}>
        <Icon name="icon_share" />
      </IconButton>
    </div>
  );
});

const Icon = ({ name }: { name: string }) => <WrapperImage name={`icon/${name}`} size={20} />;

type IconButtonProps = {
  label: string;
  count?: number;
  color?: string;
  isPressed?: boolean;
  onTap: () => void;
  children: ReactNode;
};

const IconButton = ({ label, count, color, isPressed, onTap, children }: IconButtonProps) => {
  const number = count === undefined ? '' : Math.max(0, count);
  return (
    <button
      type="button"
      className={css.button}
      style={{ color }}
      aria-label={`${label} ${number}`.trim()}
      aria-pressed={isPressed}
      onClick={onTap}
    >
      {children}
      {number}
    </button>
  );
};
