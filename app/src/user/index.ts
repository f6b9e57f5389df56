// `auth` is imported by its own path: it needs the network, which itself needs the user.
export * from './session';
export * from './user_info';
export * from './user_info_manager';
export * from './version_cache_manager';
