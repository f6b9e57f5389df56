/*
 * Renders a form for size and condition of a home, with the result section hidden below it. The
 * server packs each kind's prices into the value of its radio button; `calculate` then runs in the
 * browser, reads them back on submit, multiplies by the size and reveals the section. Within the
 * app it also asks for a token, and drops the sign-in button once one arrives.
 */
import type { Call } from '../core/call';
import { bannerPath } from '../pictures/picture_paths';
import { webPage } from './web_page';

/**
 * Name, then the low and high price for each 坪, in 萬. The order counts: `isOld` picks the entry at
 * index 3.
 */
const kinds = [
  ['新成屋', 5, 9],
  ['預售屋', 5, 8],
  ['中古屋', 7, 11],
  ['老屋', 9, 14],
] as const;

const style = `
  header { height: 270px; background: #2b2019 url(${bannerPath('quote', '4x3').url}) center / cover }
  main { position: relative; margin-top: -28px; border-radius: 28px 28px 0 0; background: #fff }
  /* The app's bar is white from here on: nothing shines through it over the result. */
  [data-in-app] body:has(section:not([hidden])) { min-height: calc(100vh + 300px) }
  fieldset { margin: 20px 0 0; padding: 0; border: 0 }
  legend { padding: 0; font-weight: 600 }
  output { color: #25c489; font-size: 20px }
  input[type=range] { width: 100%; margin: 14px 0 0; accent-color: #14805a }
  .kinds { display: grid; grid-template-columns: 1fr 1fr; gap: 10px; margin-top: 10px }
  label { padding: 11px; border: 1px solid #e5e5e5; border-radius: 12px; text-align: center; cursor: pointer }
  label:has(:checked) { border-color: #25c489; background: #f1faf5; color: #14805a; font-weight: 600 }
  label input { position: absolute; opacity: 0 }
  label:has(:focus-visible) { outline: 2px solid #25c489 }
  section { margin-top: 28px; padding: 20px; border-radius: 20px; background: #faf7f2; text-align: center }
  section strong { display: block; font-size: 32px; line-height: 1.4 }`;

/** Works out what a renovation may cost, at once for a home that is known, and leads on to works and designers. */
export function quotationForm({ fields }: Call) {
  // Keeps the size within the slider's limits: 0 becomes 25, 3 becomes 8 and 200 becomes 80.
  const size = Math.min(80, Math.max(8, fields.int('size') || 25));
  const isOld = fields.int('kind') === 3;
  return webPage({
    title: '免費估價',
    style,
    script: calculate,
    content: `<header></header>
<main>
  <h1>我家裝修要多少錢？</h1>
  <p class="pale">兩個問題，馬上知道大概的預算</p>
  <form>
    <fieldset><legend>室內坪數　<output name="shown">${size} 坪</output></legend>
      <input type="range" name="size" min="8" max="80" value="${size}" aria-label="室內坪數"></fieldset>
    <fieldset><legend>房屋狀況</legend><div class="kinds">${kinds
      .map(
        ([name, ...prices], index) =>
          `<label><input type="radio" name="kind" value="${prices}" ${index === (isOld ? 3 : 0) ? 'checked' : ''}>${name}</label>`,
      )
      .join('')}</div></fieldset>
    <button class="main">馬上估價</button>
  </form>
  <section hidden>
    <span class="pale">預算大約是</span><strong></strong>
    <small>含基本工程與木作，不含家電與軟裝</small>
    <button class="main" data-app="designWebOption" data-message='{"page_type":300}'>找設計師聊聊</button>
    <button data-app="designWebOption" data-message='{"page_type":200}'>看看別人的家</button>
    <button data-app="userSign" data-message="quotation.onSign">登入，保留收藏與對話</button>
    <p class="pale" role="status"></p>
  </section>
</main>`,
  });
}

/**
 * Reaches the page as source text, so it can't use `kinds` or anything else of this module.
 */
function calculate() {
  const form = document.querySelector('form')!;
  const result = document.querySelector('section')!;
  const { size, shown } = form.elements as unknown as Record<string, HTMLInputElement>;
  size.oninput = () => {
    shown.value = `${size.value} 坪`;
  };
  form.onsubmit = (event) => {
    event.preventDefault();
    // A price pair was written into the markup as "9,14", which is split here.
    const prices = String(new FormData(form).get('kind')).split(',');
    // Rounds to tens: 25 坪 at 5 and 9 give 125 and 225, shown as 130 – 230.
    const [low, high] = prices.map((price) => Math.round((Number(price) * Number(size.value)) / 10) * 10);
    result.querySelector('strong')!.textContent = `${low} – ${high} 萬`;
    // Must come before scrolling, as a hidden section has no place to scroll to.
    result.hidden = false;
    result.scrollIntoView({ behavior: 'smooth', block: 'center' });
  };
  // An address that names a size gets its result at once. `requestSubmit` fires the submit event,
  // so the handler above must be set by now.
  if (new URLSearchParams(location.search).has('size')) form.requestSubmit();
  // What the app calls once somebody is signed in.
  const onSign = (token: string) => {
    result.querySelector('[role=status]')!.textContent = token ? '已登入' : '尚未登入';
  };
  // An empty token leaves the sign-in button in place.
  const onToken = (token: string) => token && result.querySelector('[data-app=userSign]')!.remove();
  // The app calls these by the names that the messages carry, `quotation.onSign` and
  // `quotation.onToken`, so they must hang on `window` before the token is asked for.
  Object.assign(window, { quotation: { onSign, onToken } });
  const { getToken } = window as { getToken?: { postMessage(message: string): void } };
  getToken?.postMessage('quotation.onToken');
}
