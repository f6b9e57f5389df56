/*
 * Turns motion events into two CSS variables on the frame, for its styles to use. They are written
 * straight to the element, so no event causes a new render, and the listener goes when the
 * component does.
 */
import { useEffect, useRef } from 'react';
import { DesignImageNetwork } from '../media';
import css from './image_sensor.module.css';

/** A picture that drifts behind its frame as the phone is tilted. */
export function ImageSensor({ imageUrl }: { imageUrl: string }) {
  const frame = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const gravity = { x: 9.81, y: 9.81 };
    const drift = ({ accelerationIncludingGravity: pull }: DeviceMotionEvent) => {
      if (pull?.x == null || pull.y == null) return; // a device without the sensor
      // Old values fade out gradually, which softens jolts: from 9.81, a pull of 0 gives 8.83,
      // then 7.95.
      gravity.x = 0.9 * gravity.x + 0.2 * pull.x;
      gravity.y = 0.9 * gravity.y + 0.2 * pull.y;
      frame.current!.style.setProperty('--x', `${2 * gravity.x}px`);
      frame.current!.style.setProperty('--y', `${5 * gravity.y}px`);
    };
    addEventListener('devicemotion', drift);
    return () => removeEventListener('devicemotion', drift);
  }, []);

  return (
    <div ref={frame} className={css.frame}>
      <DesignImageNetwork src={imageUrl} className={css.picture} background="var(--fill)" />
    </div>
  );
}
