export { BubbleBox } from './bubble_box';
