// The window in which a person signs in at an outside service. It hands an access token to the page that opened it.

import type { FileReply } from '../core/endpoint';
import { escapeHtml } from '../core/escape_html';
import { htmlPage } from '../core/html_page';
import { outsidePeople, type Provider, providers } from './outside_accounts';

const style = `
  :root { color: #333; background: #f5f3ef; font: 16px/1.6 'PingFang TC', 'Noto Sans TC', sans-serif }
  main { max-width: 340px; margin: 8vh auto; padding: 28px; border-radius: 16px; background: #fff;
    box-shadow: 0 8px 32px #0000000f }
  h1 { margin: 0; font-size: 20px }
  p { margin: 4px 0 20px; color: #777; font-size: 14px }
  button { display: block; width: 100%; margin-top: 10px; padding: 10px 16px; border: 1px solid #ddd;
    border-radius: 10px; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer }
  button:hover, button:focus-visible { border-color: #333 }
  small { display: block; color: #777 }
  summary { margin-top: 20px; color: #777; font-size: 14px; cursor: pointer }
  input { box-sizing: border-box; width: 100%; margin-top: 10px; padding: 10px 16px; border: 1px solid #ddd;
    border-radius: 10px; font: inherit }`;

/**
 * Title and content are inserted as markup, so callers have to escape values before passing them
 * in.
 */
const page = (title: string, content: string, script?: string) =>
  htmlPage({ title, style, content: `<main><h1>${title}</h1>${content}</main>`, script });

/** The choice of an account. */
export function signInPage(provider: Provider, problem = ''): FileReply {
  // Each person gets a separate form. A browser submits only the button that was pressed, so its
  // value supplies the email and the hidden field the name. The forms have no action and therefore
  // post back to the address of this page, which names the provider.
  const people = outsidePeople.map(
    ({ email, name }) => `<form method="post">
  <input type="hidden" name="name" value="${escapeHtml(name)}">
  <button name="email" value="${escapeHtml(email)}">${escapeHtml(name)}<small>${escapeHtml(email)}</small></button>
</form>`,
  );
  // Without a problem the usual hint is shown. The form for another account uses the same field
  // names, `name` and `email`, so one handler reads both kinds; when it refuses the input, it
  // shows this page again with the problem.
  return page(
    `使用 ${providers[provider]} 帳號登入`,
    `<p>${escapeHtml(problem) || '這是測試用的登入頁，請選擇一個帳號'}</p>
${people.join('\n')}
<details><summary>使用其他帳號</summary>
<form method="post">
  <input name="name" placeholder="姓名" maxlength="10" required>
  <input name="email" type="email" placeholder="電子信箱" required>
  <button>登入</button>
</form></details>`,
  );
}

/** Gives the token to the opener, if that is a page of this very origin, and goes. */
export function signedInPage(provider: Provider, token: string): FileReply {
  // The JSON text is placed in the script as an object literal, so the opener receives an object
  // with provider and token, not a string to parse.
  const message = JSON.stringify({ provider, token });
  // The message is posted before the window closes. Without an opener nothing is sent, and the
  // text remains for a window that the browser doesn't let a script close.
  return page(
    '登入完成',
    '<p>可以關閉這個視窗了</p>',
    `window.opener?.postMessage(${message}, location.origin); window.close();`,
  );
}
