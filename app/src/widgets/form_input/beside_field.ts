import type { SyntheticEvent } from 'react';

/** For a button that goes with a field: a tap on it leaves the focus, and so the keyboard, where it is. */
export const besideField = (onTap: () => void) => ({
  onMouseDown: (event: SyntheticEvent) => event.preventDefault(),
  onClick: (event: SyntheticEvent) => {
    event.stopPropagation();
    onTap();
  },
});
