export { type DrawElement, HtmlView } from './html_view';
export { mediaAddress, parseHtml } from './safe_html';
