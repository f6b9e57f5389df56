import { useEffect, useRef } from 'react';
import { CustomSwiper } from './custom_swiper';
import { marqueePass } from './marquee_pass';
import css from './marquee_swiper.module.css';

type MarqueeTextProps = {
  text: string;
  /** The higher, the faster: a text as wide as `speed` x 1.72 pixels takes a second. */
  speed?: number;
};

/** Milliseconds that a text stands at its end before it starts again. */
const pause = 500;

/** One line; a text that is too long for it moves to its end again and again. */
function MarqueeText({ text, speed = 30 }: MarqueeTextProps) {
  const lineRef = useRef<HTMLSpanElement>(null);
  const wordsRef = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    const line = lineRef.current!;
    const words = wordsRef.current!;
    let movement: Animation | undefined;
    const measuring = new ResizeObserver(() => {
      movement?.cancel();
      const pass = marqueePass(words.offsetWidth, line.clientWidth, speed);
      if (!pass) return;
      const duration = pass.duration + pause;
      const end = { translate: `${-pass.distance}px` };
      movement = words.animate([{ translate: '0' }, { ...end, offset: pass.duration / duration }, end], {
        duration,
        iterations: Number.POSITIVE_INFINITY,
      });
    });
    measuring.observe(line);
    measuring.observe(words);
    return () => {
      measuring.disconnect();
      movement?.cancel();
    };
  }, [speed]);

  return (
    <span ref={lineRef} className={css.line}>
      <span ref={wordsRef} className={css.words}>
        {text}
      </span>
    </span>
  );
}

type MarqueeSwiperProps = {
  texts: readonly string[];
  speed?: number;
  onChanged?: (index: number) => void;
  /** Sets the text's look. */
  className?: string;
};

/**
 * A ticker of short texts, such as the keywords people search for. It starts anew only with other texts. Who reads
 * by ear isn't told of each.
 */
export function MarqueeSwiper({ texts, speed, onChanged, className }: MarqueeSwiperProps) {
  return (
    <div className={`${css.ticker} ${className ?? ''}`} aria-hidden>
      <CustomSwiper
        key={texts.join('\n')}
        itemCount={texts.length}
        itemBuilder={(index) => <MarqueeText text={texts[index]!} speed={speed} />}
        onIndexChanged={onChanged}
      />
    </div>
  );
}
