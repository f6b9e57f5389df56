/*
 * Renders a fixed page of questions, each folded into a `details` element that opens without any
 * script, then links for calling, the terms and the way back to the app. The last is a `data-app`
 * button, so it shows only within the app.
 */
import { webPage } from './web_page';

/**
 * Question first, then answer; both go into the page as HTML, unescaped.
 */
const questions = [
  ['諮詢設計師要付費嗎？', '不用。瀏覽、收藏、私訊與估價都免費，你可以放心多問幾家。'],
  ['多久會收到回覆？', '多數設計公司會在一個工作天內回覆，你也可以在公司頁面直接致電。'],
  ['別人會看到我的電話嗎？', '不會。設計公司拿到的是轉接號碼，諮詢結束後就會失效。'],
  ['怎麼和家人一起挑選？', '在「靈感集」點「分享」，添加家人的帳號，就能把喜歡的作品放進同一個靈感集。'],
];

const style = `
  :root { background: #f6f4ef }
  details { margin-top: 12px; padding: 4px 16px; border-radius: 14px; background: #fff }
  summary { padding: 10px 0; font-weight: 600; cursor: pointer }`;

/** Answers what people often ask, and leads to somebody who answers the rest. */
export const customerService = () =>
  webPage({
    title: '智慧客服',
    style,
    content: `<main>
  <h1>嗨，想知道什麼呢？</h1>
  <p class="pale">大家最常問的問題</p>
  ${questions.map(([question, answer]) => `<details><summary>${question}</summary><p>${answer}</p></details>`).join('')}
  <h2>還是找不到答案？</h2>
  <a class="button main" href="tel:0800-000-123">致電客服</a>
  <a class="button" href="/notice/250">服務條款</a>
  <button data-app="goBack">回到 App</button>
</main>`,
  });
