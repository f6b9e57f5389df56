const duration = 200;

/**
 * Lets a large picture grow out of its small version on the page below, or shrink back into it. Small
 * versions carry the same tag as `data-hero`; without one in sight, or before it has loaded, nothing flies.
 */
export function flyFromHero(picture: HTMLElement | undefined, tag: string, direction: 'in' | 'out') {
  const image = picture?.querySelector('img');
  const hero = [...document.querySelectorAll(`[data-hero="${CSS.escape(tag)}"]`)].find(isInSight);
  if (!picture || !image?.naturalWidth || !hero) return;

  const page = picture.parentElement!.getBoundingClientRect();
  const small = hero.getBoundingClientRect();
  const fit = Math.min(page.width / image.naturalWidth, page.height / image.naturalHeight);
  const scale = Math.max(
    small.width / (image.naturalWidth * fit),
    small.height / (image.naturalHeight * fit),
  );
  const x = small.left + small.width / 2 - page.left - page.width / 2;
  const y = small.top + small.height / 2 - page.top - page.height / 2;
  const [above, beside] = [page.height - small.height / scale, page.width - small.width / scale];
  const there = {
    transform: `translate(${x}px, ${y}px) scale(${scale})`,
    clipPath: `inset(${above / 2}px ${beside / 2}px)`,
  };
  const here = { transform: getComputedStyle(picture).transform, clipPath: 'inset(0)' };
  picture.animate(direction === 'in' ? [there, here] : [here, there], {
    duration,
    easing: 'ease-in-out',
    fill: direction === 'out' ? 'forwards' : 'none',
  });
}

function isInSight(element: Element) {
  const { left, right, top, bottom, width } = element.getBoundingClientRect();
  return width > 0 && right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
}
