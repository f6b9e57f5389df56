/*
 * Turns what a person looked at into one event for both advertising and analytics. Each given
 * value is made into text without spaces, dropped if it means nothing, and otherwise converted
 * into a range or a label and stored under its sent name. The resource page in front is added
 * last, and both services get the same parameters.
 */
import { logI } from '@atrio/log_wrapper';
import { advertising, analytics, type EventParameters } from '@atrio/plugins';
import { EnvConfig } from '../settings/env_config';
import { sourceParameters } from './firebase_event';

const names = {
  VIEW_WORKS: 'BrowseWorks',
  VIEW_IMAGE: 'BrowseImage',
  VIEW_VIDEO: 'BrowseVideo',
  VIEW_COMPANY: 'BrowseCompany',
  VIEW_ARTICLE: 'BrowseArticle',
} as const;

const actions = {
  COLLECT: '收藏',
  PRAISE: '按讚',
  COMMENT: '評論',
  SHARE: '分享',
  SHARE_FB: 'FB分享',
  SHARE_LINE: 'LINE分享',
  DOWNLOAD: '下載',
  DIAL: '撥打電話',
  MESSAGE: '即時通訊',
  EMAIL: '私訊諮詢',
  CONTACT: '線上諮詢',
  CONTACT_FB: 'FB聯絡',
  CONTACT_LINE: 'LINE聯絡',
} as const;

export type AdEventName = keyof typeof names;
export type AdUserAction = keyof typeof actions;

type Value = string | number | string[] | undefined;

/** What an audience can be built from. Lists are sent as they are written, joined by ",". */
export interface AdEventParams {
  KIND?: Value;
  STYLE?: Value;
  LABEL?: Value;
  /** In ten thousands; becomes a range. */
  BUDGET?: Value;
  /** A range already. */
  BUDGET_INTERVAL?: Value;
  REGION?: Value;
  /** In ping; becomes a range. */
  ACREAGE?: Value;
  PATTERN?: Value;
  /** In seconds. */
  STAY_TIME?: Value;
  CONVERSION?: AdUserAction;
  SPACE?: Value;
  COMPANY?: Value;
}

/**
 * BUDGET and BUDGET_INTERVAL share a name, so when both are given, the later one in the object
 * wins.
 */
const sentNames: Record<keyof AdEventParams, string> = {
  KIND: 'dv_kind',
  STYLE: 'dv_style',
  LABEL: 'dv_label',
  BUDGET: 'dv_budget',
  BUDGET_INTERVAL: 'dv_budget',
  REGION: 'dv_region',
  ACREAGE: 'dv_acreage',
  PATTERN: 'dv_pattern',
  STAY_TIME: 'dv_stay_time',
  CONVERSION: 'dv_conversion',
  SPACE: 'dv_space',
  COMPANY: 'dv_company',
};

/** Each range by the first value above it. */
type Ranges = [below: number, name: string][];

const stayTimes: Ranges = [
  [5, '停留時間0-4秒'],
  [30, '停留時間5-29秒'],
  [60, '停留時間30-59秒'],
  [180, '停留時間60-179秒'],
  [360, '停留時間180-359秒'],
  [Number.POSITIVE_INFINITY, '停留時間360秒以上'],
];
const budgets: Ranges = [
  [31, '其他'],
  [51, '31-50萬'],
  [81, '51-80萬'],
  [101, '81-100萬'],
  [201, '101-200萬'],
  [301, '201-300萬'],
  [401, '301-400萬'],
  [501, '401-500萬'],
  [Number.POSITIVE_INFINITY, '501萬以上'],
];
const acreages: Ranges = [
  [1, '其他'],
  [11, '10坪以下'],
  [21, '10-20坪'],
  [36, '21-35坪'],
  [51, '36-50坪'],
  [81, '51-80坪'],
  [Number.POSITIVE_INFINITY, '81坪以上'],
];

/**
 * Text that is no whole number, such as "long" or "2.5", counts as 0 and so lands in the first
 * range.
 */
const rangeOf = (ranges: Ranges, text: string) => {
  const number = /^[+-]?\d+$/.test(text) ? Number(text) : 0;
  // The first match wins, so the bounds must rise. A budget of 300 is not below 201 but below 301,
  // which gives "201-300萬"; the infinite last bound takes in every larger finite number.
  return ranges.find(([below]) => number < below)![1];
};

/**
 * Keys without an entry here are sent as their plain text.
 */
const conversions: Partial<Record<string, (text: string) => string>> = {
  STAY_TIME: (text) => rangeOf(stayTimes, text),
  // With its unit, as in "300萬", a budget is sent as it stands; a bare 300 becomes a range.
  BUDGET: (text) => (text.includes('萬') ? text : rangeOf(budgets, text)),
  // "10-20坪" and "81坪以上" are ranges already, known by "-" or "以". "25坪" loses its unit, and 25
  // then gives "21-35坪".
  ACREAGE: (text) => (/[-以]/.test(text) ? text : rangeOf(acreages, text.replace('坪', ''))),
  CONVERSION: (action) => actions[action as AdUserAction],
};

/**
 * Compared after the spaces are gone, so " 坪", a unit without a number, is caught too.
 */
const meansNothing = ['', 'null', '無', '坪'];

/** Tells the advertising service and the analytics what a person looked at, and what they did with it. */
export const AdEvent = {
  logEvent(event: AdEventName, given: AdEventParams): void {
    const parameters: EventParameters = {};
    for (const [key, value] of Object.entries(given)) {
      // Null and undefined become empty text and are skipped below; a list is joined by ",".
      const text = String(value ?? '').replace(/\s/g, '');
      if (meansNothing.includes(text)) continue;
      // A conversion that yields undefined, as for an action without a label, falls back to the
      // text.
      parameters[sentNames[key as keyof AdEventParams]] = conversions[key]?.(text) ?? text;
    }
    Object.assign(parameters, sourceParameters());
    advertising.logEvent(names[event], parameters);
    analytics.logEvent(names[event], parameters);
    if (EnvConfig.networkEvent) {
      // For the log line alone: "北歐風,收納" under dv_label reads "_dv_label_北歐風_收納", while the
      // services got the comma.
      const all = Object.entries(parameters).map(([name, value]) => `_${name}_${value}`.replaceAll(',', '_'));
      logI(`✉️AdEvent => name: ${names[event]} parameters: ${all.join('')}`);
    }
  },
};
