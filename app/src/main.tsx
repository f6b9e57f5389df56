import './ui/app.css';
import '@atrio/widgets/tokens.css';
import { bringStandIns } from '@atrio/toolkit';
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { AppService } from './app_service';
import { AppView } from './app_view';
import { tellMissingObservers } from './ui/missing_observers';
import { keepPageSize } from './ui/page_zoom';
import { keepTextSize } from './ui/text_height';

// State may change anywhere in a controller; related changes are grouped where it matters.
configure({ enforceActions: 'never' });

// Not from the module's own frame: whoever looks at the call stack would have the whole file parsed once more.
queueMicrotask(start);

async function start() {
  AppService.catchErrors();
  if (import.meta.env.DEV) tellMissingObservers();
  keepPageSize();
  await bringStandIns();
  await AppService.init();
  await keepTextSize();
  createRoot(document.getElementById('app')!).render(<AppView />);
  AppService.initInBackground();
}
