export type { Status } from './base_controller';
export { BaseController, BaseStatusController } from './base_controller';
export { MvcSetting } from './mvc_setting';
export { PageStack } from './page_stack';
export { BasePage, BaseStatusPage } from './pages';
