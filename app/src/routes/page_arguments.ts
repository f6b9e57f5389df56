// The app's pages by name, each with the arguments it reads.
import type { RouteParams } from '@atrio/toolkit';

/**
 * Each key must exist in `RouteParams` and keeps its type from there, but becomes optional:
 * `Takes<'themeId'>` is `{ themeId?: string }`. A page that reads an argument therefore has to
 * allow for its being undefined.
 */
type Takes<Key extends keyof RouteParams> = Partial<Pick<RouteParams, Key>>;
/**
 * No property can hold a value under this type, so `{}` fits while `{ themeId: '7' }` doesn't
 * compile. A plain `{}` as the type would accept that object.
 */
type TakesNothing = Record<string, never>;

/**
 * Merges into the toolkit's own interface, so its types know these pages without the toolkit
 * importing from the app. Nothing of it is left at run time: a page named here still needs its
 * code in `pages.ts`, or in `startPages` as `TabPage` has it.
 */
declare module '@atrio/toolkit' {
  interface PageArguments {
    // start and tab frame
    GuidePage: TakesNothing;
    WelcomePage: TakesNothing;
    TabPage: TakesNothing;
    WebViewPage: Takes<'webViewUrl'>;

    // discovery
    FindStylePage: TakesNothing;
    StrategyPage: TakesNothing;
    GuessPage: TakesNothing;
    ThemeListPage: TakesNothing;
    ThemeDetailPage: Takes<'themeId'>;
    AggregationPage: Takes<'aggregationId'>;
    PanoramicListPage: TakesNothing;
    PanoramicDetailPage: Takes<'panoramic_url' | 'panoramic_work_id'>;

    // companies
    CompanyListPage: TakesNothing;
    PrimeCompanyPage: TakesNothing;
    RankingCompanyPage: Takes<'companyRankingType'>;
    CompanyDetailsPage: Takes<'companyID'>;
    /** The works of one company; the `WorksListPage` shows those of all. */
    WorkListPage: Takes<'companyID' | 'company_work_tabs'>;
    InformationPage: Takes<'companyInfo'>;
    GuaranteePage: Takes<'companyInfo'>;
    DynamicListPage: Takes<'companyID'>;
    DynamicDetailPage: Takes<'companyID' | 'constructionCaseId'>;
    AllConstructionListPage: TakesNothing;
    UnboxListPage: Takes<'companyID'>;

    // works and pictures
    WorksListPage: TakesNothing;
    WorksDetailPage: Takes<
      'worksId' | 'worksMulti' | 'worksListViewIndex' | 'worksRequestParams' | 'imageId' | 'strategyName'
    >;
    WorksBrowserSinglePage: Takes<'worksId' | 'worksData' | 'worksPageViewIndex' | 'strategyName'>;
    /**
     * Differs from the single browser by `worksListViewIndex` and `worksRequestParams`, the place
     * in a list and the query that continues it.
     */
    WorksBrowserMultiPage: Takes<
      | 'worksId'
      | 'worksData'
      | 'worksListViewIndex'
      | 'worksPageViewIndex'
      | 'worksRequestParams'
      | 'strategyName'
    >;
    PictureListPage: TakesNothing;
    /**
     * `imageRequestPage` is the page to ask for next, not the one the pictures came from: with
     * pages 1 and 2 handed over, it is 3.
     */
    PictureDetailPage: Takes<
      'imageListData' | 'imagePageViewIndex' | 'imageRequestPage' | 'imageRequestParams'
    >;
    /** Opened by boards and the browsing history. */
    PictureViewerPage: Takes<'imageListData' | 'imagePageViewIndex' | 'imageRequestParams' | 'imageSource'>;
    ImageBrowserWithDefaultBar: Takes<'imageUrls' | 'imagePageViewIndex'>;

    // articles, videos, comments, search
    ArticleDetailPage: Takes<'articleID' | 'articleDetailURL' | 'strategyName'>;
    UnboxDirPage: Takes<'unboxing_dir'>;
    VideoListPage: TakesNothing;
    VideoDetailPage: Takes<'videoId' | 'youtubeVideoId' | 'strategyName' | 'jumpToComment'>;
    CommentListPage: Takes<'comment_resources_id' | 'comment_resources_type' | 'strategyName'>;
    SearchPage: Takes<'searchKeyword' | 'searchHint' | 'searchFrom' | 'searchIndex'>;
    CategoryDetailPage: Takes<'categoryId' | 'categoryName'>;

    // boards, consultation, messages
    InspirationDetailPage: Takes<'inspirationItem'>;
    ConsultPage: Takes<'designId' | 'fromType' | 'subType' | 'worksId'>;
    ConsultResultPage: TakesNothing;
    /**
     * Without an index, `screenOf` in `route_options.ts` counts this page as tab 1, the push
     * messages. The tab that the page opens by default has to agree with that, or its screen views
     * name the wrong one.
     */
    MessageMainPage: Takes<'messageIndex'>;
    ChatDetailPage: Takes<'chat_from_type' | 'chat_company_id' | 'chat_detail_uid' | 'chat_atrio_editor'>;
    ChatImageViewPage: Takes<'chat_image_view_url'>;
    UserInfoPage: Takes<'userId' | 'userRole' | 'companyID'>;
    SendWorksUserPage: TakesNothing;
    SendWorksCompanyPage: Takes<'companyID'>;

    // account
    LoginPage: TakesNothing;
    DecorationPage: Takes<'labelSet' | 'decorationItem'>;
    SettingPage: TakesNothing;
    SafePage: TakesNothing;
    PushPage: TakesNothing;
    PhoneVerifyPage: Takes<'canSkip'>;
    ChangePwdPage: TakesNothing;
    InfoPage: TakesNothing;
    InfoEditPage: Takes<
      | 'userEditType'
      | 'userEditCurrentNickname'
      | 'userEditCurrentSignature'
      | 'userEditCurrentAddress'
      | 'userEditAddress'
    >;
    HistoryPage: TakesNothing;
    /** Answers what was picked, to be kept in a board. */
    HistoryPickerPage: TakesNothing;
    MyCompanyCommentPage: TakesNothing;
    FeedbackPage: TakesNothing;
    FeedbackListPage: TakesNothing;
    ReminderPage: Takes<'account_delete_check_account' | 'account_delete_check_type'>;
    DeletePage: Takes<'account_delete_check_account' | 'account_delete_check_type'>;

    // designers
    DesignerSettingPage: TakesNothing;
    IssueDynamicPage: Takes<'dynamicMeItemModel'>;
    SelectionCasePage: TakesNothing;
    AddConstructionsPage: TakesNothing;
    MeDynamicDetailPage: Takes<'dynamicMeItemModel'>;

    // testers
    EnvPage: TakesNothing;
    EnvSavePage: TakesNothing;
    TestEntryPage: TakesNothing;
    TestVideoPlayPage: TakesNothing;
  }
}
