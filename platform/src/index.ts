export { createPlatform, type Platform, type PlatformOptions } from './platform';
export type { Order } from './stand_in/orders';
