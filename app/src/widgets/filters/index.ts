export { anyOf, byId, type MenuName, toItem, WorksMenus } from './works_menus';
