/*
 * Maps page names to functions that import the page's module on demand and answer its component.
 * `loadPage` imports this table itself only when a name isn't among its `startPages`, then looks
 * the name up and calls the function it finds, so loading the table loads no page. `PagePlaces`
 * makes the compiler ask for an entry for each page outside `startPages`, except the testers'
 * pages, which are spread in at the end under build-time conditions. A failed import rejects the
 * promise that `loadPage` hands to `fetchCode`.
 */
import type { PagePlaces } from './load_page';

/** Where each page's code is; it is fetched when the page is first opened. */
export const pages: PagePlaces = {
  // The arrow function is what delays the fetch: a bare `import()` as the value would start
  // loading as soon as this table is evaluated. The path is a literal so that the bundler can find
  // the module and split it off, which a path put together from the page's name could prevent.
  // `then` takes the one named export, since `import()` resolves to the whole module and
  // `loadPage` has to answer a component.
  GuidePage: () => import('../pages/start/guide_page').then((file) => file.GuidePage),
  WelcomePage: () => import('../pages/start/welcome_page').then((file) => file.WelcomePage),
  WebViewPage: () => import('../pages/web_view/web_view_page').then((file) => file.WebViewPage),
  FindStylePage: () => import('../pages/find_style/find_style_page').then((file) => file.FindStylePage),
  PanoramicListPage: () =>
    import('../pages/panoramic/panoramic_list_page').then((file) => file.PanoramicListPage),
  PanoramicDetailPage: () =>
    import('../pages/panoramic/panoramic_detail_page').then((file) => file.PanoramicDetailPage),
  DecorationPage: () => import('../pages/decoration/decoration_page').then((file) => file.DecorationPage),
  ThemeListPage: () => import('../pages/theme/theme_list_page').then((file) => file.ThemeListPage),
  ThemeDetailPage: () => import('../pages/theme/theme_detail_page').then((file) => file.ThemeDetailPage),
  StrategyPage: () => import('../pages/strategy/strategy_page').then((file) => file.StrategyPage),
  GuessPage: () => import('../pages/guess/guess_page').then((file) => file.GuessPage),
  AggregationPage: () => import('../pages/aggregation/aggregation_page').then((file) => file.AggregationPage),
  ArticleDetailPage: () =>
    import('../pages/article/article_detail_page').then((file) => file.ArticleDetailPage),
  VideoDetailPage: () => import('../pages/video/video_detail_page').then((file) => file.VideoDetailPage),
  VideoListPage: () => import('../pages/video/video_list_page').then((file) => file.VideoListPage),
  UnboxDirPage: () => import('../pages/article/unbox_dir_page').then((file) => file.UnboxDirPage),
  CommentListPage: () => import('../pages/comment/comment_list_page').then((file) => file.CommentListPage),
  // `page_arguments.ts` lists no arguments for this page. `PagePlaces` is built from `TabName` as
  // well as `PageName`, so a name's absence from that list is no reason to drop its entry here.
  CategoryListPage: () =>
    import('../pages/category/category_list_page').then((file) => file.CategoryListPage),
  CategoryDetailPage: () =>
    import('../pages/category/category_detail_page').then((file) => file.CategoryDetailPage),
  SearchPage: () => import('../pages/search/search_page').then((file) => file.SearchPage),
  // One letter apart from `WorkListPage`, which shows a single company's works. The compiler
  // checks that the export exists in the file, but any page component fits any key, so two swapped
  // entries would still compile and open the wrong page.
  WorksListPage: () => import('../pages/works_list/works_list_page').then((file) => file.WorksListPage),
  PictureListPage: () =>
    import('../pages/picture_list/picture_list_page').then((file) => file.PictureListPage),
  PictureDetailPage: () =>
    import('../pages/picture_detail/picture_detail_page').then((file) => file.PictureDetailPage),
  PictureViewerPage: () =>
    import('../pages/picture_viewer/picture_viewer_page').then((file) => file.PictureViewerPage),
  // The key has to equal the name that the page is opened by, letter for letter, because
  // `loadPage` uses that name as the index. This one doesn't end in `Page`, and renaming only the
  // key to match the others would break the lookup.
  ImageBrowserWithDefaultBar: () =>
    import('../pages/picture_viewer/image_browser_with_default_bar').then(
      (file) => file.ImageBrowserWithDefaultBar,
    ),
  WorksDetailPage: () =>
    import('../pages/works_detail/works_detail_page').then((file) => file.WorksDetailPage),
  // The single and the multi browser are separate modules with separate entries, so opening one
  // doesn't by itself import the other.
  WorksBrowserSinglePage: () =>
    import('../pages/works_browser/works_browser_single_page').then((file) => file.WorksBrowserSinglePage),
  WorksBrowserMultiPage: () =>
    import('../pages/works_browser/works_browser_multi_page').then((file) => file.WorksBrowserMultiPage),
  ConsultPage: () => import('../pages/consult/consult_page').then((file) => file.ConsultPage),
  ConsultResultPage: () =>
    import('../pages/consult/consult_result_page').then((file) => file.ConsultResultPage),
  ConsultDialogPage: () =>
    import('../pages/consult/consult_dialog_page').then((file) => file.ConsultDialogPage),
  ChatDetailPage: () => import('../pages/chat/chat_detail_page').then((file) => file.ChatDetailPage),
  CompanyListPage: () =>
    import('../pages/company_list/company_list_page').then((file) => file.CompanyListPage),
  PrimeCompanyPage: () =>
    import('../pages/top_companies/prime_company_page').then((file) => file.PrimeCompanyPage),
  RankingCompanyPage: () =>
    import('../pages/top_companies/ranking_company_page').then((file) => file.RankingCompanyPage),
  CompanyHomePage: () =>
    import('../pages/company_home/company_home_page').then((file) => file.CompanyHomePage),
  CompanyAtrioPage: () =>
    import('../pages/company_home/company_atrio_page').then((file) => file.CompanyAtrioPage),
  // The folder has no part in the lookup. This page and `InformationPage` share one, yet each is
  // reached by its own key and imported by its own function.
  CompanyDetailsPage: () =>
    import('../pages/company_details/company_details_page').then((file) => file.CompanyDetailsPage),
  WorkListPage: () => import('../pages/company_works/work_list_page').then((file) => file.WorkListPage),
  InformationPage: () =>
    import('../pages/company_details/information_page').then((file) => file.InformationPage),
  GuaranteePage: () => import('../pages/company_details/guarantee_page').then((file) => file.GuaranteePage),
  UnboxListPage: () => import('../pages/owner_stories/unbox_list_page').then((file) => file.UnboxListPage),
  CompanyReviewsPage: () =>
    import('../pages/owner_stories/company_reviews_page').then((file) => file.CompanyReviewsPage),
  AllConstructionListPage: () =>
    import('../pages/construction/all_construction_list_page').then((file) => file.AllConstructionListPage),
  DynamicListPage: () =>
    import('../pages/construction/dynamic_list_page').then((file) => file.DynamicListPage),
  DynamicDetailPage: () =>
    import('../pages/construction/dynamic_detail_page').then((file) => file.DynamicDetailPage),
  ChatImageViewPage: () =>
    import('../pages/chat/chat_image_view_page').then((file) => file.ChatImageViewPage),
  // Not to be mixed up with `InfoPage`: this one can be given a `userId`, a role and a company,
  // while `InfoPage` takes no arguments.
  UserInfoPage: () => import('../pages/chat_user/user_info_page').then((file) => file.UserInfoPage),
  SendWorksUserPage: () =>
    import('../pages/send_works/send_works_user_page').then((file) => file.SendWorksUserPage),
  SendWorksCompanyPage: () =>
    import('../pages/send_works/send_works_company_page').then((file) => file.SendWorksCompanyPage),
  MessageMainPage: () => import('../pages/message/message_main_page').then((file) => file.MessageMainPage),
  InspirationSetPage: () =>
    import('../pages/inspiration/inspiration_set_page').then((file) => file.InspirationSetPage),
  InspirationDetailPage: () =>
    import('../pages/inspiration/inspiration_detail_page').then((file) => file.InspirationDetailPage),
  UserPage: () => import('../pages/user/user_page').then((file) => file.UserPage),
  SettingPage: () => import('../pages/setting/setting_page').then((file) => file.SettingPage),
  InfoPage: () => import('../pages/info/info_page').then((file) => file.InfoPage),
  InfoEditPage: () => import('../pages/info/info_edit_page').then((file) => file.InfoEditPage),
  PushPage: () => import('../pages/setting/push_page').then((file) => file.PushPage),
  FeedbackPage: () => import('../pages/feedback/feedback_page').then((file) => file.FeedbackPage),
  FeedbackListPage: () =>
    import('../pages/feedback/feedback_list_page').then((file) => file.FeedbackListPage),
  MyCompanyCommentPage: () =>
    import('../pages/my_reviews/my_company_comment_page').then((file) => file.MyCompanyCommentPage),
  SafePage: () => import('../pages/safe/safe_page').then((file) => file.SafePage),
  ChangePwdPage: () => import('../pages/safe/change_pwd_page').then((file) => file.ChangePwdPage),
  PhoneVerifyPage: () => import('../pages/safe/phone_verify_page').then((file) => file.PhoneVerifyPage),
  ReminderPage: () => import('../pages/safe/reminder_page').then((file) => file.ReminderPage),
  DeletePage: () => import('../pages/safe/delete_page').then((file) => file.DeletePage),
  HistoryPage: () => import('../pages/history/history_page').then((file) => file.HistoryPage),
  // A page of its own beside `HistoryPage`, because it answers what was picked. Both live in one
  // folder but are imported separately.
  HistoryPickerPage: () =>
    import('../pages/history/history_picker_page').then((file) => file.HistoryPickerPage),
  DesignerPage: () => import('../pages/designer/designer_page').then((file) => file.DesignerPage),
  DesignerSettingPage: () =>
    import('../pages/designer/designer_setting_page').then((file) => file.DesignerSettingPage),
  IssueDynamicPage: () =>
    import('../pages/issue_dynamic/issue_dynamic_page').then((file) => file.IssueDynamicPage),
  SelectionCasePage: () =>
    import('../pages/issue_dynamic/selection_case_page').then((file) => file.SelectionCasePage),
  AddConstructionsPage: () =>
    import('../pages/issue_dynamic/add_constructions_page').then((file) => file.AddConstructionsPage),
  MeDynamicDetailPage: () =>
    import('../pages/issue_dynamic/me_dynamic_detail_page').then((file) => file.MeDynamicDetailPage),
  // The last entry that is there in every build. The spreads below would override an earlier entry
  // of the same name, so the testers' keys must stay distinct from those above.
  LoginPage: () => import('../pages/login/login_page').then((file) => file.LoginPage),

  // Said here, and not by a function: a build from which nothing leads to them then leaves their code out, too.
  ...((import.meta.env.DEV || import.meta.env.VITE_TESTER_TOOLS || import.meta.env.VITE_ENV_PAGE_WORD) && {
    // Vite puts the values of `import.meta.env` in at build time. If all three are falsy, the
    // spread adds nothing, `places['EnvPage']` is undefined and `loadPage` throws. The two
    // variables arrive as strings, so even `VITE_TESTER_TOOLS=false` counts as set; to leave these
    // pages out, a variable has to be unset or empty.
    EnvPage: () => import('../pages/env/env_page').then((file) => file.EnvPage),
    EnvSavePage: () => import('../pages/env/env_save_page').then((file) => file.EnvSavePage),
  }),
  ...(import.meta.env.VITE_TEST_PAGE_WORD && {
    // Hangs on one variable alone, and `DEV` isn't asked. A development build without it therefore
    // has `EnvPage` but fails for `TestEntryPage`.
    TestEntryPage: () => import('../pages/test_entry/test_entry_page').then((file) => file.TestEntryPage),
    TestVideoPlayPage: () =>
      import('../pages/test_entry/test_video_play_page').then((file) => file.TestVideoPlayPage),
  }),
};
