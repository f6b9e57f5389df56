/*
 * Puts an address field above a web view and loads the typed address on Enter or on a tap of the
 * button. The field's text is local state, while the pages belong to the WebFrame, through which
 * both loading and going back are done.
 */
import { isEnter } from '@atrio/basics';
import { WebFrame, WebView } from '@atrio/widgets';
import { IconSearch, IconX } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type KeyboardEvent, useState } from 'react';
import { useCloseOnBack } from '../core/use_close_on_back';
import css from './html_panel.module.css';

/** Opens any web address inside the app. */
export const HtmlPanel = observer(() => {
  const [address, setAddress] = useState('');
  // Kept in state so that one frame serves all renders; a new one each time would lose its visits.
  const [frame] = useState(() => new WebFrame());
  // Going back closes the latest visit as long as another lies beneath it. With a single visit no
  // handler is given.
  useCloseOnBack(frame.visits.length > 1 ? () => frame.closeVisit() : undefined);

  const onSearchTap = () => frame.load(address);
  const onKeyDown = (event: KeyboardEvent) => {
    if (!isEnter(event)) return;
    // In a textarea Enter would otherwise put a line break into the address.
    event.preventDefault();
    onSearchTap();
  };

  // Clearing the field leaves the loaded page as it is, since only loading and closing a visit
  // touch the frame.
  return (
    <section className={css.panel}>
      <div className={css.address}>
        <textarea
          className={css.field}
          rows={1}
          placeholder="请输入网址"
          enterKeyHint="search"
          autoCapitalize="off"
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          value={address}
          onChange={({ target }) => setAddress(target.value)}
          onKeyDown={onKeyDown}
        />
        {address && (
          <button type="button" aria-label="清除" className={css.button} onClick={() => setAddress('')}>
            <IconX size={20} />
          </button>
        )}
        <button type="button" aria-label="打开" className={css.button} onClick={onSearchTap}>
          <IconSearch size={20} />
        </button>
      </div>
      <div className={css.page}>
        <WebView frame={frame} title="网页" />
      </div>
    </section>
  );
});
