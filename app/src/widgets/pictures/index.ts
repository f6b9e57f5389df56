export { FadingBar } from './fading_bar';
export { PictureBar } from './picture_bar';
export { offerScreenshotCard } from './screenshot_card';
export { sharePicture } from './share_picture';
