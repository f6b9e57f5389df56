import type { ComponentType } from 'react';

/** A tool of the toolbox. */
export type Pluggable = {
  /** Its name in the registry, and in the stored order of the menu. */
  readonly name: string;
  readonly displayName: string;
  /** Draws its icon: 40 px in the menu, 32 px on the floating button. */
  readonly icon: ComponentType<{ size: number }>;
  /** Stays open while its panel is hidden. */
  readonly keepState: boolean;
  /** Its panel; fetched when it is first opened. */
  readonly panel: () => Promise<ComponentType>;
  /** Each time it is opened. */
  onTrigger?(): void;
  /** Each call counts as a message for it; the menu shows how many there were since it was last opened. */
  readonly listen?: (onMessage: () => void) => void;
};
