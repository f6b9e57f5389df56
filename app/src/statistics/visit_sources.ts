// Where a visitor came from: what the platform and the analytics call the page before a resource page.
import type { RoutePageName } from '../ui/route_page_name';

export type VisitKind = 'company' | 'work' | 'article' | 'video' | 'topic' | 'img';

type ByPage<T> = Partial<Record<RoutePageName, T>>;

/** What isn't listed is "other". */
export const sourceNames: ByPage<Partial<Record<VisitKind, string>>> = {
  HomePage: { company: 'index', work: 'index', article: 'index', video: 'index', img: 'index' },
  CompanyListPage: { company: 'list' },
  ArticleDetailPage: { company: 'article_detail' },
  CategoryDetailPage: {
    company: 'article_list',
    work: 'article_list',
    article: 'list',
    video: 'article_list',
  },
  WorksListPage: { company: 'work_list', work: 'list' },
  WorksDetailPage: { company: 'work_detail', work: 'detail_recommend' },
  WorksBrowserMultiPage: { company: 'work_switch' },
  PictureDetailPage: { company: 'img_detail', work: 'img_detail', article: 'img_detail' },
  SearchPage: { company: 'search', work: 'search', article: 'search', img: 'search' },
  VideoDetailPage: { company: 'video_detail', article: 'video_detail' },
  ThemeDetailPage: { company: 'theme_detail', article: 'theme_detail' },
  HistoryPage: { company: 'browsed', work: 'browsed', article: 'browsed', video: 'browsed', img: 'browsed' },
  PrimeCompanyPage: { company: 'company_selected_list' },
  FindStylePage: { company: 'find_style', work: 'find_style' },
  RankingCompanyPage: { company: 'ranking_company' },
  PanoramicListPage: { work: 'vr_list' },
  CompanyDetailsPage: { work: 'company_detail', article: 'company_detail', video: 'company_detail' },
  StrategyPage: { article: 'decoration_guide', topic: 'decoration_guide' },
  PictureListPage: { img: 'detail' },
};

/** How the analytics count the visit of a company; pages that are not listed are "其他". */
export const companyVisitLabels: ByPage<{ prev_page_list?: string; prev_page_detail?: string } | null> = {
  HomePage: { prev_page_list: '首页' },
  CompanyListPage: { prev_page_list: '公司列表' },
  ArticleDetailPage: { prev_page_detail: '开箱文详情' },
  CategoryDetailPage: { prev_page_list: '学装修列表' },
  WorksListPage: { prev_page_list: '案例列表' },
  WorksDetailPage: { prev_page_detail: '案例详情' },
  PictureDetailPage: { prev_page_detail: '看图详情' },
  SearchPage: { prev_page_list: '搜索' },
  VideoDetailPage: { prev_page_detail: '影音详情' },
  ThemeDetailPage: { prev_page_detail: '专题精选详情' },
  HistoryPage: { prev_page_list: '我的浏览' },
  PrimeCompanyPage: { prev_page_list: '優選公司' },
  FindStylePage: { prev_page_list: '找風格' },
  RankingCompanyPage: { prev_page_list: '設計師榜' },
  // Not counted.
  CategoryListPage: null,
  InspirationSetPage: null,
  UserPage: null,
  WorksBrowserMultiPage: null,
};

/** What the platform calls the list page of which a screenshot was taken. */
export const screenshotNames: ByPage<string> = {
  HomePage: 'index',
  SearchPage: 'index',
  WorksListPage: 'work_list',
  ThemeListPage: 'topic_list',
  PictureListPage: 'img_list',
  AggregationPage: 'aggregation_list',
};

/** What a share says about the page before; pages that are not listed are "其他". */
export const shareLabels: ByPage<string> = {
  HomePage: '首页',
  CategoryListPage: '学装修',
  CompanyListPage: '公司列表',
  InspirationSetPage: '',
  UserPage: '',
  SearchPage: '搜索页',
  WorksListPage: '案例列表',
  WorksDetailPage: '案例详情',
  HistoryPage: '我的浏览',
  CompanyDetailsPage: '公司详情',
  PictureDetailPage: '图片详情',
  ArticleDetailPage: '文章详情',
  VideoDetailPage: '视频详情',
  ThemeDetailPage: '专题详情',
  PictureListPage: '找局部',
  CategoryDetailPage: '学装修',
};
