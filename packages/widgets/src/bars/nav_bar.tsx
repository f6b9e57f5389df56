import { routeManager, useLayer } from '@atrio/toolkit';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import css from './nav_bar.module.css';
import { WrapperAppBar } from './wrapper_app_bar';

type NavBarProps = ComponentProps<typeof WrapperAppBar> & {
  /** Takes the title's place. */
  middle?: ReactNode;
};

/** The app bar of most pages. It has a back button where there is a page to go back to. */
export const NavBar = observer(({ title = '', middle = title, className = '', ...bar }: NavBarProps) => {
  const layer = useLayer();
  // Nothing but the answer is followed: a bar that is drawn anew names its page anew.
  const isFirst = computed(() => routeManager.routes[0]?.id === layer?.id).get();
  return (
    <WrapperAppBar
      automaticallyImplyLeading={!isFirst}
      {...bar}
      title={middle}
      className={`${css.bar} ${className}`}
    />
  );
});
