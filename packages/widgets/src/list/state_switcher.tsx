import { clock } from '@atrio/basics';
import { CommonStatePage, useRetry } from '@atrio/toolkit';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import css from './state_switcher.module.css';

export type PageState = 'content' | 'empty' | 'error' | 'loading' | 'netError' | 'none';

type StateSwitcherProps = {
  pageState: PageState;
  /** Loads again; the skeleton stays at least until it has settled. */
  onRetry: () => unknown;
  skeleton: ReactNode;
  children: ReactNode;
};

const placeholders = {
  empty: { picture: 'placeholder_empty_data', height: 350, text: '暫無數據' },
  error: { picture: 'placeholder_system_error', height: 420, text: '請求錯誤，請重試' },
  netError: { picture: 'placeholder_network_error', height: 410, text: '網路不順，請檢查後再重試' },
};

/** Shows content, a skeleton while loading, or a placeholder that loads again when tapped. */
export function StateSwitcher({ pageState, onRetry, skeleton, children }: StateSwitcherProps) {
  /** The state in which the user asked to try again; any other state is newer and wins. */
  const [retriedFrom, setRetriedFrom] = useState<PageState>();
  const retry = useEffectEvent(async () => {
    try {
      await onRetry();
    } finally {
      setRetriedFrom(undefined);
    }
  });
  useEffect(() => {
    if (retriedFrom) return clock.after(1000, () => void retry());
  }, [retriedFrom]);

  const shown = pageState === retriedFrom ? 'loading' : pageState;
  if (shown === 'content' || shown === 'none') return children;
  if (shown === 'loading') return <div className={css.skeleton}>{skeleton}</div>;
  const View = shown === 'empty' ? Placeholder : FailedPlaceholder;
  return <View kind={shown} retry={() => setRetriedFrom(shown)} />;
}

type PlaceholderProps = { kind: keyof typeof placeholders; retry: () => void };

function FailedPlaceholder(props: PlaceholderProps) {
  useRetry(props.retry);
  return <Placeholder {...props} />;
}

function Placeholder({ kind, retry }: PlaceholderProps) {
  const { picture, height, text } = placeholders[kind];
  return (
    <CommonStatePage
      imagePath={`/assets/images/placeholder/${picture}.webp`}
      text={text}
      width={620}
      height={height}
      onTap={retry}
    />
  );
}
