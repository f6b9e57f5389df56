export { Tags } from './tags';
