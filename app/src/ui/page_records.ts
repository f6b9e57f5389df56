// All there is to say of each page but where its code is, which `routes/pages.ts` knows.
import type { NoArguments, Route, RouteParams } from '@atrio/toolkit';

export type ResourceKind = 'company' | 'work' | 'article' | 'video' | 'topic' | 'img';

type PageRecord = {
  /** The screen's name in the statistics; without one it is the page's own. */
  title?: string;
  /** Where the platform can place popups. Most are page types of `appJump`, too. */
  location?: number;
  /** The kind of resource that it shows, and the argument with its id. */
  shows?: readonly [ResourceKind, keyof RouteParams];
  /** What navigation and statistics take it for, where another page does the same. */
  countsAs?: 'PictureDetailPage' | 'HistoryPage';
  /** It is about who has opened it: see `user/next_person.ts`. */
  isPersonal?: true;

  // What it is called as the page that a visitor came from:

  /** by the visits of each kind of resource; else "other". */
  sources?: Partial<Record<ResourceKind, string>>;
  /** by the analytics, for visits of a company; else "其他". Those from a page with `null` aren't counted. */
  visitLabel?: { prev_page_list: string } | { prev_page_detail: string } | null;
  /** by screenshots, which are told of lists only. */
  screenshot?: string;
  /** by what is shared; else "其他". */
  shareLabel?: string;
};

type Key = keyof RouteParams;
type Takes<Needs extends Key, May extends Key> = [Needs | May] extends [never]
  ? NoArguments
  : { [Name in Needs]: RouteParams[Name] } & { [Name in May]?: RouteParams[Name] };

/**
 * A page that is opened by its name, with the arguments that it needs and those that it may be given. These are types
 * alone: the record holds no `page`.
 */
const page = <Needs extends Key = never, May extends Key = never>(
  record: PageRecord = {},
): PageRecord & { page?: Takes<Needs, May> } => record;

/** One that only stands inside another: a tab, what takes the place of a company's page, what a sheet holds. */
const tab = <Needs extends Key = never, May extends Key = never>(
  record: PageRecord = {},
): PageRecord & { tab?: Takes<Needs, May> } => record;

/** A part of a page that statistics take for a screen. */
const part = (record: PageRecord): PageRecord => record;

const records = {
  // start and tab frame
  GuidePage: page({ title: '引導頁' }),
  WelcomePage: page({ title: '啟動頁' }),
  TabPage: page({ title: '首頁' }),
  HomePage: tab({
    title: '首頁',
    location: 100,
    sources: { company: 'index', work: 'index', article: 'index', video: 'index', img: 'index' },
    visitLabel: { prev_page_list: '首页' },
    screenshot: 'index',
    shareLabel: '首页',
  }),
  WebViewPage: page<'webViewUrl'>({ title: '瀏覽器頁', location: 800, isPersonal: true }),

  // discovery
  FindStylePage: page({
    title: '找風格列表頁',
    location: 1105,
    sources: { company: 'find_style', work: 'find_style' },
    visitLabel: { prev_page_list: '找風格' },
  }),
  StrategyPage: page({
    title: '裝修攻略頁',
    location: 410,
    sources: { article: 'decoration_guide', topic: 'decoration_guide' },
  }),
  GuessPage: page({ title: '猜您喜歡頁', location: 701 }),
  ThemeListPage: page({ title: '專題列表頁', location: 404, screenshot: 'topic_list' }),
  ThemeDetailPage: page<'themeId'>({
    title: '專題詳情頁',
    location: 403,
    shows: ['topic', 'themeId'],
    sources: { company: 'theme_detail', article: 'theme_detail' },
    visitLabel: { prev_page_detail: '专题精选详情' },
    shareLabel: '专题详情',
  }),
  AggregationPage: page<'aggregationId'>({
    title: '聚合列表頁',
    location: 700,
    screenshot: 'aggregation_list',
  }),
  PanoramicListPage: page({ title: '720環景列表頁', location: 205, sources: { work: 'vr_list' } }),
  PanoramicDetailPage: page<'panoramic_url' | 'panoramic_work_id'>({ title: '720環景詳情頁' }),

  // companies
  CompanyListPage: page({
    title: '公司列表頁',
    location: 1001,
    sources: { company: 'list' },
    visitLabel: { prev_page_list: '公司列表' },
    shareLabel: '公司列表',
  }),
  PrimeCompanyPage: page({
    title: '優選公司列表頁',
    location: 1111,
    sources: { company: 'company_selected_list' },
    visitLabel: { prev_page_list: '優選公司' },
  }),
  RankingCompanyPage: page<never, 'companyRankingType'>({
    title: '設計師榜',
    location: 1110,
    sources: { company: 'ranking_company' },
    visitLabel: { prev_page_list: '設計師榜' },
  }),
  CompanyDetailsPage: page<'companyID'>({
    title: '公司詳情頁',
    location: 301,
    shows: ['company', 'companyID'],
    sources: { work: 'company_detail', article: 'company_detail', video: 'company_detail' },
    shareLabel: '公司详情',
  }),
  /** 官方帳號 */
  CompanyAtrioPage: tab(),
  /** 編輯部 */
  CompanyHomePage: tab<'companyID'>(),
  /** 設計作品: those of one company; the `WorksListPage` shows those of all. */
  WorkListPage: page<'companyID', 'company_work_tabs'>(),
  InformationPage: page<'companyInfo'>({ title: '公司詳情_全部資訊' }),
  GuaranteePage: page<'companyInfo'>({ title: '公司詳情_服務保障' }),
  DynamicListPage: page<'companyID'>({ title: '公司詳情_施工動態' }),
  DynamicDetailPage: page<'companyID' | 'constructionCaseId'>({ title: '施工動態詳情頁' }),
  AllConstructionListPage: page({ title: '施工動態列表頁', location: 1112 }),
  UnboxListPage: page<'companyID'>({ title: '新家開箱列表頁', location: 1106 }),
  /** 業主評價 */
  CompanyReviewsPage: tab<'companyID'>(),

  // works and pictures
  WorksListPage: page({
    title: '案例列表頁',
    location: 200,
    sources: { company: 'work_list', work: 'list' },
    visitLabel: { prev_page_list: '案例列表' },
    screenshot: 'work_list',
    shareLabel: '案例列表',
  }),
  WorksDetailPage: page<
    'worksId',
    'worksMulti' | 'worksListViewIndex' | 'worksRequestParams' | 'imageId' | 'strategyName'
  >({
    title: '案例詳情頁',
    location: 201,
    shows: ['work', 'worksId'],
    sources: { company: 'work_detail', work: 'detail_recommend' },
    visitLabel: { prev_page_detail: '案例详情' },
    shareLabel: '案例详情',
  }),
  WorksBrowserSinglePage: page<'worksId', 'worksData' | 'worksPageViewIndex' | 'strategyName'>({
    title: '案例瀏覽頁_單案例',
    shows: ['work', 'worksId'],
  }),
  WorksBrowserMultiPage: page<
    'worksId',
    'worksData' | 'worksListViewIndex' | 'worksPageViewIndex' | 'worksRequestParams' | 'strategyName'
  >({
    title: '案例瀏覽頁_多案例',
    shows: ['work', 'worksId'],
    sources: { company: 'work_switch' },
    visitLabel: null,
  }),
  PictureListPage: page({
    title: '看圖列表頁',
    location: 1107,
    sources: { img: 'detail' },
    screenshot: 'img_list',
    shareLabel: '找局部',
  }),
  PictureDetailPage: page<'imageListData' | 'imagePageViewIndex', 'imageRequestPage' | 'imageRequestParams'>({
    title: '看圖詳情頁',
    location: 1108,
    sources: { company: 'img_detail', work: 'img_detail', article: 'img_detail' },
    visitLabel: { prev_page_detail: '看图详情' },
    shareLabel: '图片详情',
  }),
  /** The pictures of a board, or of the browsing history. */
  PictureViewerPage: page<'imageListData' | 'imageSource', 'imagePageViewIndex' | 'imageRequestParams'>({
    countsAs: 'PictureDetailPage',
  }),
  /** 圖片: by their addresses alone. */
  ImageBrowserWithDefaultBar: page<'imageUrls', 'imagePageViewIndex'>({ location: 206 }),

  // articles, videos, comments, search
  ArticleDetailPage: page<'articleID', 'articleDetailURL' | 'strategyName'>({
    title: '文章詳情頁',
    location: 405,
    shows: ['article', 'articleID'],
    sources: { company: 'article_detail' },
    visitLabel: { prev_page_detail: '开箱文详情' },
    shareLabel: '文章详情',
  }),
  /** 目錄: of an article about a new home. */
  UnboxDirPage: page<'unboxing_dir'>(),
  VideoListPage: page({ title: '視頻列表頁', location: 203 }),
  VideoDetailPage: page<'videoId', 'youtubeVideoId' | 'strategyName' | 'jumpToComment'>({
    title: '視頻詳情頁',
    location: 204,
    shows: ['video', 'videoId'],
    sources: { company: 'video_detail', article: 'video_detail' },
    visitLabel: { prev_page_detail: '影音详情' },
    shareLabel: '视频详情',
  }),
  CommentListPage: page<'comment_resources_id' | 'comment_resources_type', 'strategyName'>({
    title: '評論列表頁',
    location: 501,
  }),
  SearchPage: page<never, 'searchKeyword' | 'searchHint' | 'searchFrom' | 'searchIndex'>({
    title: '搜索頁',
    location: 1000,
    sources: { company: 'search', work: 'search', article: 'search', img: 'search' },
    visitLabel: { prev_page_list: '搜索' },
    screenshot: 'index',
    shareLabel: '搜索页',
    isPersonal: true,
  }),
  CategoryListPage: tab({
    title: '學裝修列表頁',
    location: 1102,
    visitLabel: null,
    shareLabel: '学装修',
  }),
  CategoryDetailPage: page<'categoryId' | 'categoryName'>({
    title: '學裝修詳情頁',
    location: 1103,
    sources: {
      company: 'article_list',
      work: 'article_list',
      article: 'list',
      video: 'article_list',
    },
    visitLabel: { prev_page_list: '学装修列表' },
    shareLabel: '学装修',
  }),

  // boards, consultation, messages
  InspirationSetPage: tab({
    title: '靈感集列表頁',
    location: 1104,
    visitLabel: null,
    shareLabel: '',
  }),
  InspirationDetailPage: page<'inspirationItem'>({ title: '靈感集詳情頁', isPersonal: true }),
  ConsultPage: page<'designId' | 'fromType' | 'subType' | 'worksId'>({
    title: '設計諮詢頁',
    location: 302,
  }),
  /** 諮詢成功 */
  ConsultResultPage: page(),
  /** 我的裝修訊息 */
  ConsultDialogPage: tab<never, 'decorationItem'>(),
  MessageMainPage: page<never, 'messageIndex'>({ title: '消息管理', location: 500 }),
  MessageActionPage: part({ title: '消息管理_評論' }),
  MessagePusherPage: part({ title: '消息管理_推播' }),
  ChatListPage: part({ title: '消息管理_訊息' }),
  ConsultListPage: part({ title: '消息管理_私訊' }),
  NotificationListPage: part({ title: '消息管理_通知' }),
  ChatDetailPage: page<'chat_detail_uid', 'chat_company_id' | 'chat_from_type' | 'chat_atrio_editor'>({
    title: '聊天詳情頁',
    isPersonal: true,
  }),
  ChatImageViewPage: page<'chat_image_view_url'>({ title: '聊天詳情_圖片瀏覽' }),
  UserInfoPage: page<'userId' | 'userRole' | 'companyID'>({
    title: '聊天詳情_用戶裝修訊息',
    isPersonal: true,
  }),
  SendWorksUserPage: page({ title: '聊天詳情_用戶發送作品', isPersonal: true }),
  SendWorksCompanyPage: page<'companyID'>({ title: '聊天詳情_設計師發送作品', isPersonal: true }),

  // account
  LoginPage: page({ title: '登錄頁' }),
  UserPage: tab({
    title: '用戶個人中心_我的',
    location: 502,
    visitLabel: null,
    shareLabel: '',
  }),
  DecorationPage: page<never, 'labelSet' | 'decorationItem'>({ title: '裝修檔案頁', isPersonal: true }),
  SettingPage: page({ title: '我的_設置' }),
  SafePage: page({ title: '我的_帳戶安全', isPersonal: true }),
  PushPage: page({ title: '我的_推播' }),
  PhoneVerifyPage: page<never, 'canSkip'>({ title: '我的_電話驗證', isPersonal: true }),
  ChangePwdPage: page({ title: '我的_修改密碼', isPersonal: true }),
  InfoPage: page({ title: '我的_個人資料', isPersonal: true }),
  InfoEditPage: page<
    | 'userEditType'
    | 'userEditCurrentNickname'
    | 'userEditCurrentSignature'
    | 'userEditCurrentAddress'
    | 'userEditAddress'
  >({ title: '我的_個人資料編輯', isPersonal: true }),
  HistoryPage: page({
    title: '我的_我看過的',
    sources: {
      company: 'browsed',
      work: 'browsed',
      article: 'browsed',
      video: 'browsed',
      img: 'browsed',
    },
    visitLabel: { prev_page_list: '我的浏览' },
    shareLabel: '我的浏览',
    isPersonal: true,
  }),
  /** Answers what was picked, to be kept in a board. */
  HistoryPickerPage: page({ countsAs: 'HistoryPage', isPersonal: true }),
  MyCompanyCommentPage: page({ title: '我的評價', isPersonal: true }),
  FeedbackPage: page({ title: '我的_意見反饋' }),
  FeedbackListPage: page({ title: '我的_反饋記錄', isPersonal: true }),
  ReminderPage: page<'account_delete_check_account' | 'account_delete_check_type'>({
    title: '我的_註銷帳戶',
    isPersonal: true,
  }),
  DeletePage: page<'account_delete_check_account' | 'account_delete_check_type'>({
    title: '我的_驗證身份',
    isPersonal: true,
  }),

  // designers
  DesignerPage: tab({ title: '設計師個人中心頁' }),
  DesignerSettingPage: page({ title: '設計師_設置', isPersonal: true }),
  IssueDynamicPage: page<never, 'dynamicMeItemModel'>({ title: '設計師_發佈動態', isPersonal: true }),
  SelectionCasePage: page({ title: '設計師_選擇案場', isPersonal: true }),
  AddConstructionsPage: page({ title: '設計師_新增案場', isPersonal: true }),
  MeDynamicDetailPage: page<'dynamicMeItemModel'>({ title: '設計師_動態詳情', isPersonal: true }),

  // testers
  EnvPage: page(),
  EnvSavePage: page(),
  TestEntryPage: page(),
  TestVideoPlayPage: page(),
};

type Records = typeof records;
type Taking<Kind extends 'page' | 'tab'> = {
  [Name in keyof Records as Kind extends keyof Records[Name] ? Name : never]: Kind extends keyof Records[Name]
    ? NonNullable<Records[Name][Kind]>
    : never;
};

declare module '@atrio/toolkit' {
  interface PageArguments extends Taking<'page'> {}
  interface TabArguments extends Taking<'tab'> {}
}

/** Every place that has a name. */
export type RoutePageName = keyof Records;

/** The tabs of the message centre, in their order. */
export const messagePages = [
  'MessageActionPage',
  'MessagePusherPage',
  'ChatListPage',
  'ConsultListPage',
  'NotificationListPage',
] as const;

const nothing: PageRecord = {};

/** What is known of a page; of what has no name, nothing. */
export const recordOf = (name?: string): PageRecord => records[name as RoutePageName] ?? nothing;

/** The resource that a page shows. */
export function resourceOf(page?: Route): { kind?: ResourceKind; id: string } {
  const [kind, key] = recordOf(page?.name).shows ?? [];
  return { kind, id: String((key && page?.arguments[key]) ?? '') };
}

export const isOneOf = (page: Route | undefined, ...names: RoutePageName[]): boolean =>
  names.includes(page?.name as RoutePageName);
