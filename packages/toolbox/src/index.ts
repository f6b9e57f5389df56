export { contentController } from './core/content_controller';
export type { Pluggable } from './core/pluggable';
