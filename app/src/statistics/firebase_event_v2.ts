/*
 * Sends analytics events whose names stand for a page and a kind of event, with the details in the
 * parameters. Small builders fix the event name and the parameter's key, so that a caller passes
 * just the value. Every call ends in sendEvent, which adds the resource page in front, tidies the
 * values and hands them to analytics; the third layer uses it as well.
 */
import { logI } from '@atrio/log_wrapper';
import { analytics } from '@atrio/plugins';
import { EnvConfig } from '../settings/env_config';
import { sourceParameters } from './firebase_event';

type Texts = Record<string, string>;

/**
 * The layer shows up in the local log alone; analytics gets the same call for either one.
 */
export function sendEvent(layer: 'V2' | 'V3', name: string, parameters: Texts = {}) {
  // The source page is spread last, so its source_id and source_type win over parameters of the
  // same name. Empty values are left out, and "-" becomes "_" in the values but not in keys or the
  // event name: "10-20坪" is sent as "10_20坪".
  const sent = Object.fromEntries(
    Object.entries({ ...parameters, ...sourceParameters() })
      .filter(([, value]) => value !== '')
      .map(([key, value]) => [key, String(value).replaceAll('-', '_')]),
  );
  analytics.logEvent(name, sent);
  // Read at each event, so the switch works without a restart; the log shows the parameters as
  // they were sent, after the tidying.
  if (EnvConfig.networkEvent) {
    logI(`✉️Firebase Event ${layer} => name: ${name} parameters: ${JSON.stringify(sent)}`);
  }
}

/**
 * Fixes the layer for everything below.
 */
const send = (name: string, parameters: Texts) => sendEvent('V2', name, parameters);

/**
 * Called once with an event name, it returns the function that sends it: homeElement("x") sends
 * "首頁_頁面元素點擊" with dv_element "x".
 */
const element = (name: string) => (dv_element: string) => send(name, { dv_element });
/**
 * The inner parameter hides the builder's own name because it also serves as the key that is sent.
 */
const method = (name: string) => (method: string) => send(name, { method });
const from = (name: string) => (dv_from: string) => send(name, { dv_from });
/**
 * Here the caller chooses the key too. An empty value drops out in sendEvent, but the event itself
 * still goes.
 */
const filter = (name: string) => (key: string, value: string) => send(name, { [key]: value });

/** The second layer of analytics events: a page and a kind of event, the rest in the parameters. */
export const FirebaseEventV2 = {
  send,

  // A tap on an element of a page.
  articleDetailElement: element('文詳_頁面元素點擊'),
  categoryListElement: element('學裝修列表_頁面元素點擊'),
  companyDetailDynamicListElement: element('司詳_動態列表_頁面元素點擊'),
  companyDetailElement: element('司詳_頁面元素點擊'),
  companyDetailWorkListElement: element('司詳_設計作品列表_頁面元素點擊'),
  companyListElement: element('司列_頁面元素點擊'),
  decorationElement: element('裝修檔案_頁面元素點擊'),
  historyElement: element('我看過的_頁面元素點擊'),
  homeElement: element('首頁_頁面元素點擊'),
  imageDetailElement: element('大圖_頁面元素點擊'),
  imageViewElement: element('看圖_頁面元素點擊'),
  inspirationElement: element('靈感集_頁面元素點擊'),
  loginElement: element('登入_頁面元素點擊'),
  messageElement: element('消息_頁面元素點擊'),
  mineElement: element('我的_頁面元素點擊'),
  primeCompanyElement: element('精選設計_頁面元素點擊'),
  rankingPopularElement: element('人氣榜_頁面元素點擊'),
  rankingServiceElement: element('服務榜_頁面元素點擊'),
  rankingStyleElement: element('風格榜_頁面元素點擊'),
  settingsElement: element('設置_頁面元素點擊'),
  strategyElement: element('裝修攻略_頁面元素點擊'),
  themeListElement: element('專列_頁面元素點擊'),
  worksDetailElement: element('案詳_頁面元素點擊'),
  worksListElement: element('案列_頁面元素點擊'),
  // An element of a page has come into view.
  articleDetailElementExpose: element('文詳_頁面元素曝光'),
  companyDetailElementExpose: element('司詳_頁面元素曝光'),
  strategyExpose: element('裝修攻略_頁面元素曝光'),
  worksDetailElementExpose: element('案詳_頁面元素曝光'),
  // A module of a page has come into view.
  companyDetailModuleExpose: element('司詳_頁面模塊曝光'),
  homeModule: element('首頁_頁面模塊曝光'),
  // Something done on a page, or its effect.
  articleDetailEffect: method('文詳_效果'),
  articleDetailInteractive: method('文詳_互動'),
  companyDetailEffect: method('司詳_效果'),
  companyDetailInteractive: method('司詳_互動'),
  imageDetailEffect: method('大圖_效果'),
  imageViewInteractive: method('看圖_互動'),
  worksDetailEffect: method('案詳_效果'),
  worksDetailInteractive: method('案詳_互動'),
  worksViewInteractive: method('案圖_互動'),
  // Where one came from, or how.
  loginType: from('登入類型'),
  quotationElementExpose: from('算報價彈窗_曝光'),
  searchFrom: from('搜索_來源'),
  // A filter was set: its key and value.
  companyListFilter: filter('司列_篩選'),
  findStyleFilter: filter('找風格_篩選'),
  imageListFilter: filter('看圖_篩選'),
  worksListFilter: filter('案列_篩選'),

  // The builders don't fit these: they send two parameters, or one with a fixed value.
  browsePage: (dv_region: string, dv_from: string) => send('瀏覽', { dv_region, dv_from }),
  quotationElement: (dv_element: string, dv_from: string) => send('算報價彈窗', { dv_element, dv_from }),
  imageListElement: () => send('圖列_頁面元素點擊', { dv_element: '按鈕_搜索框' }),
  inspirationDetailInteractive: () => send('靈感集詳情_互動', { method: '分享' }),
  inspirationListInteractive: () => send('靈感集列表_互動', { method: '分享' }),
};
