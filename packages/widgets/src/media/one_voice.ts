import type { Layer } from '@atrio/toolkit';

type Player = { pause(): void };

/** What was last heard on each page. */
const heard = new WeakMap<Layer, Player>();

/** Two films on a page would talk at once: the one that played before rests. */
export function pauseOther(layer: Layer, player: Player): void {
  const other = heard.get(layer);
  if (other !== player) other?.pause();
  heard.set(layer, player);
}
