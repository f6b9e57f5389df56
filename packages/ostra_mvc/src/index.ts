export { BaseBottomSheetDialog } from './base_bottom_sheet_dialog';
export type { PageStateType } from './base_controller';
export { BaseController } from './base_controller';
export { BaseListController } from './base_list_controller';
export { BasePage } from './base_page';
export { NavBar } from './nav_bar';
export { PageStateEmpty, PageStateLoad, PageStateRequestError } from './page_states';
