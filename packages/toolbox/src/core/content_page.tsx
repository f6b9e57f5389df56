import { LayerBoundary, lazyPage, PageStateRequestError, TapShield, ToastView } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { ConsolePanel } from './console_panel';
import { contentController } from './content_controller';
import { FloatingButton } from './floating_button';
import { MenuPage } from './menu_page';
import type { Pluggable } from './pluggable';

/** All that the toolbox lays over the app: the open panel, and the button above it. */
export const ContentPage = observer(() => {
  const { currentPanel } = contentController;
  return (
    <>
      {currentPanel === 'menu' && <MenuPage />}
      {currentPanel && currentPanel !== 'menu' && (
        <PluginPanel key={currentPanel.name} plugin={currentPanel} />
      )}
      {/* The app's own toasts are hidden beneath a panel. */}
      {currentPanel && <ToastView />}
      <TapShield />
      <FloatingButton />
    </>
  );
});

function PluginPanel({ plugin }: { plugin: Pluggable }) {
  const Panel = lazyPage(`toolbox/${plugin.name}`, plugin.panel, Waiting);
  return (
    <LayerBoundary
      broken={(retry) => (
        <ConsolePanel>
          <PageStateRequestError text="打不开，请重试" retry={retry} />
        </ConsolePanel>
      )}
    >
      <Panel />
    </LayerBoundary>
  );
}

const Waiting = () => null;
