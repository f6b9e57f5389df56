export { type DrawElement, HtmlView, LinkText, spans } from './html_view';
export { mediaAddress, parseHtml } from './safe_html';
