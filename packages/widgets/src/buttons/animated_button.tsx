import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import css from './animated_button.module.css';

export type ButtonController = {
  /** Switches the icon at once; what the owner believes holds again as soon as `action` has settled. */
  onTap(action: Promise<unknown>): void;
};

type AnimatedButtonProps = {
  /** Hands the taps to the icon, since what is tapped is usually larger than it. */
  controller: Ref<ButtonController>;
  isChecked: boolean;
  builder: (isChecked: boolean) => ReactNode;
};

/** An icon for "on" and "off"; switching it on makes it pop. */
export function AnimatedButton({ controller, isChecked, builder }: AnimatedButtonProps) {
  const icon = useRef<HTMLSpanElement>(null);
  const [tapped, setTapped] = useState<{ isOn: boolean; action: Promise<unknown> }>();
  const isOn = tapped?.isOn ?? isChecked;

  useImperativeHandle(controller, () => ({
    onTap(action) {
      if (icon.current!.getAnimations().length) return;
      if (!isOn) pop(icon.current!);
      setTapped({ isOn: !isOn, action });
      const settle = () => setTapped((now) => (now?.action === action ? undefined : now));
      action.then(settle, settle);
    },
  }));

  return (
    <span ref={icon} className={css.icon}>
      {builder(isOn)}
    </span>
  );
}

const bounceOut =
  'linear(0, 0.063, 0.25, 0.563 27%, 1 36.4%, 0.813, 0.75 54.5%, 0.813, 1 72.7%, 0.938 81.8%, 1 90.9%, 0.984, 1)';

function pop(icon: HTMLElement) {
  const scales = [0.3, 1.1, 0.9, 1.03, 0.97, 1].map((scale) => ({ scale, easing: bounceOut }));
  icon.animate(scales, 1000);
  icon.animate([{ opacity: 0 }, { opacity: 1 }], { duration: 600, easing: bounceOut });
}
