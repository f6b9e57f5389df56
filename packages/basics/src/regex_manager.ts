import { isDigit } from './texts';

const matches = (pattern: RegExp) => (text: string) => pattern.test(text);

/** Whether a whole text has the form asked for; an empty one never has. */
export const RegexManager = {
  isNumber: isDigit,
  isTaiWanPhone: matches(/^09\d{8}$/),
  isEmail: matches(/^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+$/),
  isChineseAndEnglishOrNumber: matches(/^[0-9a-zA-Z\u4e00-\u9fa5]+$/),
  isChineseAndEnglishOrSpace: matches(/^[a-zA-Z\s\u4e00-\u9fa5]+$/),
};
