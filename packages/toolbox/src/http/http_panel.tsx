/*
 * Shows the loaded pages of the container as cards and asks for the next page when the end of the
 * list is near. Both scrolling and an effect after rendering ask for it, and the buttons above act
 * on the container directly.
 */
import { IconClearAll, IconFold } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { ConsolePanel } from '../core/console_panel';
import { StripButton } from '../core/strip_button';
import { httpContainer } from './http_container';
import css from './http_panel.module.css';
import { ResponseCard } from './response_card';

/** Older requests are added when the end of the list is so near, in pixels. */
const near = 300;

const actions = (
  <>
    <StripButton icon={IconFold} text="收起" onTap={httpContainer.collapseAll} />
    <StripButton icon={IconClearAll} text="清空" onTap={httpContainer.clearRequests} />
  </>
);

function loadWhenNear({ scrollHeight, scrollTop, clientHeight }: HTMLElement) {
  // With a height of 1000, scrolled by 200 in a box of 600, 200 pixels are left, and a page is
  // added.
  if (scrollHeight - scrollTop - clientHeight < near) httpContainer.loadNextPage();
}

/** The app's requests, newest first. */
export const HttpPanel = observer(() => {
  const list = useRef<HTMLDivElement>(null);
  const { pagedRequests } = httpContainer;

  // Has no dependency list on purpose: a page just added may still be too short to scroll, and
  // then no scroll event would ask for more.
  useEffect(() => loadWhenNear(list.current!));
  // Handed back as the cleanup, so the paging starts over once the panel is unmounted.
  useEffect(() => httpContainer.resetPaging, []);

  return (
    <ConsolePanel actions={actions}>
      <div ref={list} className={css.list} onScroll={({ currentTarget }) => loadWhenNear(currentTarget)}>
        {pagedRequests.length ? (
          pagedRequests.map((entry) => <ResponseCard key={entry.id} entry={entry} />)
        ) : (
          <p className={css.empty}>{'当前暂无网络请求\n┐(ﾟ～ﾟ)┌'}</p>
        )}
      </div>
    </ConsolePanel>
  );
});
