import { randomBytes } from 'node:crypto';
import { FileReply } from './endpoint';
import { escapeHtml } from './escape_html';

type Page = { title: string; style: string; content: string; script?: string };

/** A web page that runs its own styles and script, and nothing that slipped into its content. */
export function htmlPage({ title, style, content, script = '' }: Page): FileReply {
  const nonce = randomBytes(16).toString('base64');
  const policy = `default-src 'none'; img-src 'self'; style-src 'nonce-${nonce}'; script-src 'nonce-${nonce}'; form-action 'self'`;
  return new FileReply(
    'text/html; charset=utf-8',
    `<!doctype html>
<html lang="zh-Hant-TW">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style nonce="${nonce}">${style}</style>
${content}
<script nonce="${nonce}">${script}</script>
</html>`,
    { 'content-security-policy': policy },
  );
}
