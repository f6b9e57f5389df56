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
  /** It is about who has opened it, and closes for the next person: see `user/next_person.ts`. */
  isPersonal?: boolean;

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
  record: PageRecord & { isPersonal: boolean },
): PageRecord & { page?: Takes<Needs, May> } => record;

/** One that only stands inside another: a tab, what takes the place of a company's page, what a sheet holds. */
const tab = <Needs extends Key = never, May extends Key = never>(
  record: PageRecord = {},
): PageRecord & { tab?: Takes<Needs, May> } => record;

/** A part of a page that statistics take for a screen. */
const part = (record: PageRecord): PageRecord => record;

const records = {
  // start and tab frame
  GuidePage: page({ title: '引導頁', isPersonal: false }),
  WelcomePage: page({ title: '啟動頁', isPersonal: false }),
  TabPage: page({ title: '首頁', isPersonal: false }),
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
    isPersonal: false,
  }),
  StrategyPage: page({
    title: '裝修攻略頁',
    location: 410,
    sources: { article: 'decoration_guide', topic: 'decoration_guide' },
    isPersonal: false,
  }),
  GuessPage: page({ title: '猜您喜歡頁', location: 701, isPersonal: false }),
  ThemeListPage: page({ title: '專題列表頁', location: 404, screenshot: 'topic_list', isPersonal: false }),
  ThemeDetailPage: page<'themeId'>({
    title: '專題詳情頁',
    location: 403,
    shows: ['topic', 'themeId'],
    sources: { company: 'theme_detail', article: 'theme_detail' },
    visitLabel: { prev_page_detail: '专题精选详情' },
    shareLabel: '专题详情',
    isPersonal: false,
  }),
  AggregationPage: page<'aggregationId'>({
    title: '聚合列表頁',
    location: 700,
    screenshot: 'aggregation_list',
    isPersonal: false,
  }),
  PanoramicListPage: page({
    title: '720環景列表頁',
    location: 205,
    sources: { work: 'vr_list' },
    isPersonal: false,
  }),
  PanoramicDetailPage: page<'panoramic_url' | 'panoramic_work_id'>({
    title: '720環景詳情頁',
    isPersonal: false,
  }),

  // companies
  CompanyListPage: page({
    title: '公司列表頁',
    location: 1001,
    sources: { company: 'list' },
    visitLabel: { prev_page_list: '公司列表' },
    shareLabel: '公司列表',
    isPersonal: false,
  }),
  PrimeCompanyPage: page({
    title: '優選公司列表頁',
    location: 1111,
    sources: { company: 'company_selected_list' },
    visitLabel: { prev_page_list: '優選公司' },
    isPersonal: false,
  }),
  RankingCompanyPage: page<never, 'companyRankingType'>({
    title: '設計師榜',
    location: 1110,
    sources: { company: 'ranking_company' },
    visitLabel: { prev_page_list: '設計師榜' },
    isPersonal: false,
  }),
  CompanyDetailsPage: page<'companyID'>({
    title: '公司詳情頁',
    location: 301,
    shows: ['company', 'companyID'],
    sources: { work: 'company_detail', article: 'company_detail', video: 'company_detail' },
    shareLabel: '公司详情',
    isPersonal: false,
  }),
  /** 官方帳號 */
  CompanyAtrioPage: tab(),
  /** 編輯部 */
  CompanyHomePage: tab<'companyID'>(),
  /** 設計作品: those of one company; the `WorksListPage` shows those of all. */
  WorkListPage: page<'companyID', 'company_work_tabs'>({ isPersonal: false }),
  InformationPage: page<'companyInfo'>({ title: '公司詳情_全部資訊', isPersonal: false }),
  GuaranteePage: page<'companyInfo'>({ title: '公司詳情_服務保障', isPersonal: false }),
  DynamicListPage: page<'companyID'>({ title: '公司詳情_施工動態', isPersonal: false }),
  DynamicDetailPage: page<'companyID' | 'constructionCaseId'>({ title: '施工動態詳情頁', isPersonal: false }),
  AllConstructionListPage: page({ title: '施工動態列表頁', location: 1112, isPersonal: false }),
  UnboxListPage: page<'companyID'>({ title: '新家開箱列表頁', location: 1106, isPersonal: false }),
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
    isPersonal: false,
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
    isPersonal: false,
  }),
  WorksBrowserSinglePage: page<'worksId', 'worksData' | 'worksPageViewIndex' | 'strategyName'>({
    title: '案例瀏覽頁_單案例',
    shows: ['work', 'worksId'],
    isPersonal: false,
  }),
  WorksBrowserMultiPage: page<
    'worksId',
    'worksData' | 'worksListViewIndex' | 'worksPageViewIndex' | 'worksRequestParams' | 'strategyName'
  >({
    title: '案例瀏覽頁_多案例',
    shows: ['work', 'worksId'],
    sources: { company: 'work_switch' },
    visitLabel: null,
    isPersonal: false,
  }),
  PictureListPage: page({
    title: '看圖列表頁',
    location: 1107,
    sources: { img: 'detail' },
    screenshot: 'img_list',
    shareLabel: '找局部',
    isPersonal: false,
  }),
  PictureDetailPage: page<'imageListData' | 'imagePageViewIndex', 'imageRequestPage' | 'imageRequestParams'>({
    title: '看圖詳情頁',
    location: 1108,
    sources: { company: 'img_detail', work: 'img_detail', article: 'img_detail' },
    visitLabel: { prev_page_detail: '看图详情' },
    shareLabel: '图片详情',
    isPersonal: false,
  }),
  /** The pictures of a board, or of the browsing history. */
  PictureViewerPage: page<'imageListData' | 'imageSource', 'imagePageViewIndex' | 'imageRequestParams'>({
    countsAs: 'PictureDetailPage',
    isPersonal: false,
  }),
  /** 圖片: by their addresses alone. */
  ImageBrowserWithDefaultBar: page<'imageUrls', 'imagePageViewIndex'>({ location: 206, isPersonal: false }),

  // articles, videos, comments, search
  ArticleDetailPage: page<'articleID', 'articleDetailURL' | 'strategyName'>({
    title: '文章詳情頁',
    location: 405,
    shows: ['article', 'articleID'],
    sources: { company: 'article_detail' },
    visitLabel: { prev_page_detail: '开箱文详情' },
    shareLabel: '文章详情',
    isPersonal: false,
  }),
  /** 目錄: of an article about a new home. */
  UnboxDirPage: page<'unboxing_dir'>({ isPersonal: false }),
  VideoListPage: page({ title: '視頻列表頁', location: 203, isPersonal: false }),
  VideoDetailPage: page<'videoId', 'youtubeVideoId' | 'strategyName' | 'jumpToComment'>({
    title: '視頻詳情頁',
    location: 204,
    shows: ['video', 'videoId'],
    sources: { company: 'video_detail', article: 'video_detail' },
    visitLabel: { prev_page_detail: '影音详情' },
    shareLabel: '视频详情',
    isPersonal: false,
  }),
  CommentListPage: page<'comment_resources_id' | 'comment_resources_type', 'strategyName'>({
    title: '評論列表頁',
    location: 501,
    isPersonal: false,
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
    isPersonal: false,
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
    isPersonal: false,
  }),
  /** 諮詢成功 */
  ConsultResultPage: page({ isPersonal: false }),
  /** 我的裝修訊息 */
  ConsultDialogPage: tab<never, 'decorationItem'>(),
  MessageMainPage: page<never, 'messageIndex'>({ title: '消息管理', location: 500, isPersonal: false }),
  MessageActionPage: part({ title: '消息管理_評論' }),
  MessagePusherPage: part({ title: '消息管理_推播' }),
  ChatListPage: part({ title: '消息管理_訊息' }),
  ConsultListPage: part({ title: '消息管理_私訊' }),
  NotificationListPage: part({ title: '消息管理_通知' }),
  ChatDetailPage: page<'chat_detail_uid', 'chat_company_id' | 'chat_from_type' | 'chat_atrio_editor'>({
    title: '聊天詳情頁',
    isPersonal: true,
  }),
  ChatImageViewPage: page<'chat_image_view_url'>({ title: '聊天詳情_圖片瀏覽', isPersonal: false }),
  UserInfoPage: page<'userId' | 'userRole' | 'companyID'>({
    title: '聊天詳情_用戶裝修訊息',
    isPersonal: true,
  }),
  SendWorksUserPage: page({ title: '聊天詳情_用戶發送作品', isPersonal: true }),
  SendWorksCompanyPage: page<'companyID'>({ title: '聊天詳情_設計師發送作品', isPersonal: true }),

  // account
  LoginPage: page({ title: '登錄頁', isPersonal: false }),
  UserPage: tab({
    title: '用戶個人中心_我的',
    location: 502,
    visitLabel: null,
    shareLabel: '',
  }),
  DecorationPage: page<never, 'labelSet' | 'decorationItem'>({ title: '裝修檔案頁', isPersonal: true }),
  SettingPage: page({ title: '我的_設置', isPersonal: false }),
  SafePage: page({ title: '我的_帳戶安全', isPersonal: true }),
  PushPage: page({ title: '我的_推播', isPersonal: false }),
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
  FeedbackPage: page({ title: '我的_意見反饋', isPersonal: false }),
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
  EnvPage: page({ isPersonal: false }),
  EnvSavePage: page({ isPersonal: false }),
  TestEntryPage: page({ isPersonal: false }),
  TestVideoPlayPage: page({ isPersonal: false }),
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
