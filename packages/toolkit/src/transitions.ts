/** How a page comes in; on the way out the same runs backwards. */
const pageTransitionTypes = [
  'scale',
  'fade',
  'rotate',
  'top',
  'left',
  'bottom',
  'right',
  'none',
  'sysDefault',
] as const;

/**
 * Derived from the array, so a name added there fails to compile until `transitions` below has an
 * entry for it.
 */
export type PageTransitionType = (typeof pageTransitionTypes)[number];

/**
 * `from` is the frame away from rest; only the properties it names are animated.
 */
type Transition = { from: Keyframe; duration: number; easing: string };

const easeOut = 'cubic-bezier(0, 0, 0.58, 1)';
const fastOutSlowIn = 'cubic-bezier(0.4, 0, 0.2, 1)';

const transitions: Record<PageTransitionType, Transition | undefined> = {
  scale: { from: { transform: 'scale(0)' }, duration: 300, easing: easeOut },
  fade: { from: { opacity: 0.1 }, duration: 300, easing: easeOut },
  rotate: { from: { transform: 'rotate(-324deg)' }, duration: 300, easing: easeOut },
  top: { from: { transform: 'translateY(-100%)' }, duration: 300, easing: fastOutSlowIn },
  left: { from: { transform: 'translateX(-100%)' }, duration: 300, easing: easeOut },
  bottom: { from: { transform: 'translateY(100%)' }, duration: 300, easing: easeOut },
  right: { from: { transform: 'translateX(100%)' }, duration: 300, easing: easeOut },
  none: undefined,
  sysDefault: { from: { transform: 'translateY(8%)', opacity: 0.2 }, duration: 220, easing: easeOut },
};

/** Plays a layer's way in or out on its element; resolves when it has ended or was cut short. */
export async function playTransition(
  element: Element,
  type: PageTransitionType,
  direction: 'in' | 'out',
  isPage = true,
) {
  const transition = transitions[type];
  // Without an entry, or where people ask for less motion, nothing plays and the promise resolves
  // at once.
  if (!transition || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const { from, ...timing } = transition;
  const at = { transform: 'none', opacity: 1 };
  // The resting frame gets the same keys as `from`: fade yields `{ opacity: 1 }` and leaves any
  // transform alone.
  const rest = Object.fromEntries(Object.keys(from).map((key) => [key, at[key as keyof typeof at]]));
  // On the way out the last frame is held, or the layer would flash back to rest before it is
  // removed. The later spread overrides the easing for layers that aren't pages.
  const animation = element.animate(direction === 'in' ? [from, rest] : [rest, from], {
    ...timing,
    ...(!isPage && { easing: fastOutSlowIn }),
    fill: direction === 'out' ? 'forwards' : 'none',
  });
  // `finished` rejects when the animation is cancelled; callers need not tell that from an
  // ordinary end.
  await animation.finished.catch(() => undefined);
}
