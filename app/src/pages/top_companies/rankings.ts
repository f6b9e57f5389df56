import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

/** The three lists, each with its look. */
export const rankings = [
  {
    title: '人氣榜',
    list: 'hot_company_list',
    visitSource: 'company_hot_list',
    countElement: FirebaseEventV2.rankingPopularElement,
    picture: 'ranking/ranking_popularity',
    color: '#a24740',
    ruleColor: '#bd6d65',
    hasStyles: false,
  },
  {
    title: '服務榜',
    list: 'service_company_list',
    visitSource: 'company_service_list',
    countElement: FirebaseEventV2.rankingServiceElement,
    picture: 'ranking/ranking_service',
    color: '#1b0f06',
    ruleColor: '#3c2b1f',
    hasStyles: false,
  },
  {
    title: '風格榜',
    list: 'style_company_list',
    visitSource: 'company_style_list',
    countElement: FirebaseEventV2.rankingStyleElement,
    picture: 'ranking/ranking_style',
    color: '#6b3e88',
    ruleColor: '#8d648f',
    hasStyles: true,
  },
];
