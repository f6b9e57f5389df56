/*
 * Gallery entries for the buttons and the small pieces kept beside them. Demos that need state
 * have a component of their own here, which plays the owner's part; the others are drawn with
 * fixed props and a callback that does nothing. An entry is either a function or an object that
 * adds a height to one.
 */
import { useRef, useState } from 'react';
import { AnimatedButton, type ButtonController } from './animated_button';
import css from './buttons.gallery.module.css';
import { CloseButton } from './close_button';
import { ImageSensor } from './image_sensor';
import { IndicatorWidget } from './indicator_widget';
import { LumoButton } from './lumo_button';
import { Switch } from './switch';
import { TrapezoidBorder } from './trapezoid_border';
import { WrapperTextButton } from './wrapper_text_button';

const nothing = () => {};

/**
 * The owner of a like: it holds the state and the count, while the icon shows the tap by itself
 * until the action settles.
 */
function Like() {
  const [isLiked, setLiked] = useState(false);
  const icon = useRef<ButtonController>(null);
  // Resolves without waiting, so the icon's own state is soon dropped and `isChecked` takes over
  // with the same value. `onTap` still sees the old value, as the new state is drawn only after
  // the click, and so it pops when going from 128 to 129.
  const like = async () => setLiked(!isLiked);
  return (
    <button type="button" className={css.row} onClick={() => icon.current?.onTap(like())}>
      <AnimatedButton
        controller={icon}
        isChecked={isLiked}
        builder={(isOn) => (
          <img src={`/assets/images/icon/icon_praise_${isOn ? 'red' : 'grey'}.svg`} alt="" />
        )}
      />
      {isLiked ? 129 : 128}
    </button>
  );
}

/**
 * `Switch` keeps no state; it reports the opposite of `isOn`, and this owner has to hand that back
 * for it to move.
 */
function Pushes() {
  const [isOn, setOn] = useState(true);
  return <Switch label="推播" isOn={isOn} onChanged={setOn} />;
}

export const gallery = {
  title: 'Buttons',
  demos: {
    LumoButton: () => (
      <div className={css.column}>
        <LumoButton text="請設計師聯絡我" onPressed={nothing} />
        <LumoButton text="取消" hollow onPressed={nothing} />
        <LumoButton text="還不能提交" enable={false} onPressed={nothing} />
        <LumoButton text="電話諮詢" bgColor="#333" className="fs15 fw6" onPressed={nothing} />
      </div>
    ),
    'LumoButton, mini': () => (
      <div className={css.row}>
        <LumoButton text="找他設計" size="mini" style="capsule" onPressed={nothing} />
        <LumoButton text="完成" size="mini" hollow onPressed={nothing} />
        <LumoButton text="同意" size="mini" onPressed={nothing} />
      </div>
    ),
    Switch: () => <Pushes />,
    'WrapperTextButton, on and off': () => (
      <div className={css.row}>
        {[true, false].map((isOn) => (
          <WrapperTextButton key={`${isOn}`} text="訪問主頁" enable={isOn} className={css.visit} />
        ))}
        {[true, false].map((isOn) => (
          <WrapperTextButton key={`${isOn}`} text="重置" enable={isOn} />
        ))}
      </div>
    ),
    'WrapperTextButton, its icon at every side': () => (
      <div className={css.row}>
        {(['left', 'right', 'top', 'bottom'] as const).map((side) => (
          <WrapperTextButton
            key={side}
            text="收藏"
            iconPosition={side}
            icon={<img src="/assets/images/icon/icon_collect_yellow.svg" alt="" width={20} />}
          />
        ))}
      </div>
    ),
    'AnimatedButton: tap it': Like,
    // With `onTap` given, the cross leaves the layer that the gallery stands on open.
    CloseButton: () => <CloseButton size={32} onTap={nothing} />,
    // The spinner is nearly white and needs the dark ground to be seen.
    IndicatorWidget: () => (
      <div className={css.dark}>
        <IndicatorWidget />
      </div>
    ),
    // `TrapezoidBorder` is a string for `clip-path`, not a component.
    TrapezoidBorder: () => (
      <div className={css.trapezoid} style={{ clipPath: TrapezoidBorder }}>
        今天已有 128 位業主獲得裝修報價
      </div>
    ),
    ImageSensor: { height: 200, demo: () => <ImageSensor imageUrl={room} /> },
  },
};

/**
 * Declared below its use, which works because the demo reads it only when called, after the module
 * has run. The encoding is needed: a bare `#` in the colours would start the URL's fragment and
 * cut the drawing off.
 */
const room = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200"><path fill="#efe3d2" d="M0 0h300v200H0z"/><path fill="#b98d62" d="M0 150h300v50H0z"/><path fill="#7d9a86" d="M80 110h140v50H80z"/></svg>',
)}`;
