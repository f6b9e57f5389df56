export { type DrawElement, HtmlView, LinkText } from './html_view';
export { mediaAddress, parseHtml } from './safe_html';
