export { createPlatform, type Platform, type PlatformOptions } from './platform';
export { createPlatforms } from './platforms';
export type { Order } from './stand_in/orders';
