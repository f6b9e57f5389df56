/*
 * Shows the registered tools in a grid, and opens the one that is tapped. The order is read from
 * pluginManager when the page mounts; a drop then updates both the page's state and the stored
 * names. The badges come from the manager's counters, which a tap clears.
 */
import { useState } from 'react';
import { ConsolePanel } from './console_panel';
import { contentController } from './content_controller';
import { DraggableGridView } from './draggable_grid_view';
import css from './menu_page.module.css';
import type { Pluggable } from './pluggable';
import { pluginManager } from './plugin_manager';

/** All tools. One that is held down can be put elsewhere. */
export function MenuPage() {
  const [items, setItems] = useState(() => pluginManager.inMenuOrder);

  const onReorder = (plugins: Pluggable[]) => {
    setItems(plugins);
    pluginManager.storePlugins(plugins);
  };

  return (
    <ConsolePanel onClose={contentController.closeMenu}>
      <div className={css.menu}>
        <DraggableGridView
          dataList={items}
          keyOf={({ name }) => name}
          itemBuilder={(plugin) => <MenuCell plugin={plugin} />}
          crossAxisCount={4}
          childAspectRatio={0.9}
          onReorder={onReorder}
        />
      </div>
    </ConsolePanel>
  );
}

function MenuCell({ plugin }: { plugin: Pluggable }) {
  // The counters are a plain map, so a message alone redraws nothing. Zero has no badge, 99 shows
  // as it is, 100 as "99+".
  const count = pluginManager.count(plugin);
  const open = () => {
    contentController.onMenuTap(plugin);
    pluginManager.resetCounter(plugin);
  };
  return (
    <button type="button" className={css.cell} onClick={open}>
      <plugin.icon size={40} />
      {plugin.displayName}
      {count > 0 && <small className={css.count}>{count > 99 ? '99+' : count}</small>}
    </button>
  );
}
