import './common/ui/app.css';
import './common/ui/tokens.css';
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { AppService } from './app_service';
import { AppView } from './app_view';
import { keepTextSize } from './common/ui/text_height';

// State may change anywhere in a controller; related changes are grouped where it matters.
configure({ enforceActions: 'never' });

keepTextSize();
AppService.catchErrors();
await AppService.init();
createRoot(document.getElementById('app')!).render(<AppView />);
