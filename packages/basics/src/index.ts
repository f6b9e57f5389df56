export * from './clock';
export * from './dates';
export * from './driven_clock';
export * from './notification_manager';
export * from './random';
