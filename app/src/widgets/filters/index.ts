export { budgetFilterSettings, sizeFilterSettings } from './range_filter_settings';
export { anyOf, byId, type MenuName, toItem, WorksMenus } from './works_menus';
