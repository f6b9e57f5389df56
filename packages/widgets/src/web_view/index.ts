export { WebFrame, type WebFrameEvents } from './web_frame';
export { WebView } from './web_view';
