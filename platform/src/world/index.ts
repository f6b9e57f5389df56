import type { Option, World } from './world_types';

export type * from './world_types';

/** The same seed and moment give the same world. */
export function createWorld(seed = 1, now = Date.now()): World {
  const world: Partial<World> = { seed, now };
  return world as World;
}

/** The display text of an option, "" when there is none of this id. */
export function optionName(options: Option[], id: number): string {
  return options.find((option) => option.id === id)?.name ?? '';
}
