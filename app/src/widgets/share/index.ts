export { ShareDialog } from './share_dialog';
