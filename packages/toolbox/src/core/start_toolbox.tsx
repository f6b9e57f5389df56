import { layers } from '@atrio/toolkit';
import { createRoot } from 'react-dom/client';
import { contentController } from './content_controller';
import { ContentPage } from './content_page';
import type { Pluggable } from './pluggable';
import { pluginManager } from './plugin_manager';
import css from './start_toolbox.module.css';

/** Lays the toolbox over the app, in a root of its own: nothing that happens to the pages touches it. */
export function startToolbox(plugins: readonly Pluggable[]): void {
  pluginManager.registerAll(plugins);
  const root = document.createElement('div');
  root.className = css.toolbox;
  root.lang = 'zh-Hans';
  document.body.append(root);
  createRoot(root).render(<ContentPage />);
  takeBackKey();
}

/** The back key closes what lies uppermost. A page's own back button still means its page. */
function takeBackKey() {
  const back = layers.back.bind(layers);
  layers.back = async (layer) => (!layer && contentController.back()) || back(layer);
  const takeEscape = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && contentController.back()) event.stopPropagation();
  };
  addEventListener('keydown', takeEscape, { capture: true });
}
