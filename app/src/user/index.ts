export * from './session';
export * from './user_info';
export * from './user_info_manager';
export * from './version_cache_manager';
