export * from './buttons_tab_bar';
export { SnapPager } from './snap_pager';
export * from './tab_indicators';
export * from './tab_position';
export { type OnPull, usePull } from './use_pull';
export * from './wrapper_tab_bar';
