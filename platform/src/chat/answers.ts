/*
 * Picks a ready-made reply to the newest message addressed to the company's user: by message type
 * first, then by words in the text, then from a rotating list.
 */
import type { Chat, ChatMessage, Company } from '../world';

/**
 * The first match wins, so order matters: 大約多久 also contains 約, but gets the answer about time.
 */
const byWord: [RegExp, string][] = [
  [/預算|費用|價|多少錢/, '費用要看屋況和材質，三十坪的新成屋大約兩百萬上下。方便傳平面圖或照片嗎？'],
  [/多久|時間|工期|什麼時候|何時/, '設計大約一個月，施工兩到三個月。您預計什麼時候入住呢？'],
  [/丈量|看屋|約/, '可以的，這週六下午或下週二晚上，哪個時間您比較方便？'],
  [/謝|感謝/, '不客氣，有任何想法都可以隨時告訴我。'],
  [/你好|您好|嗨|哈囉/, '您好！很高興認識您，想先聊聊家裡有幾個人、最常待在哪裡嗎？'],
];

const others = [
  '收到，我先看一下，等等跟您說我的想法。',
  '了解。您家大概幾坪、幾個房間呢？',
  '這個想法很好，我們做過類似的家，可以找照片給您參考。',
  '沒問題，我記下來了。還有什麼是一定要有的嗎？',
];

/** What a company's designer says to the last thing that the other side has written. */
export function answerFor({ messages }: Chat, { id, userId }: Company, isVisitor: boolean): string {
  // The caller must make sure that such a message exists.
  const { type, content } = messages.findLast(({ to }) => to === `${userId}`)!;
  if (type === 'Msg:Img') return '照片收到了，採光很好！這面牆我會想留給收納。';
  if (type === 'Msg:Customize') return answerToCard(content, isVisitor);
  const known = byWord.find(([word]) => word.test(`${content.content}`))?.[1];
  // With 5 messages and company 2, (5 + 2) % 4 picks the last entry.
  return known ?? others[(messages.length + id) % others.length];
}

function answerToCard(content: ChatMessage['content'], isVisitor: boolean): string {
  if (content['customize:type'] === 'work') return '這個家我們也很喜歡！您最喜歡哪個部分？格局還是材質？';
  return isVisitor
    ? '收到您的裝修訊息了，謝謝！登入之後，我們的回覆就能傳到您的手機。'
    : '收到您的裝修訊息了，謝謝！我先畫個初步配置給您看。';
}
