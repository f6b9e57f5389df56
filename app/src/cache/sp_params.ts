// The names under which the app stores its settings: what each holds, and its kind. 'on' and 'off' are
// truth values, named after what holds while nothing is stored.

/** What belongs to a person: it goes when they sign out, whichever pages were open in that run. */
export const personalParams = {
  /** JSON of what has been typed and not sent: in chats by the peer's name there, else by the form's name. */
  ChatDrafts: 'text',
  /** JSON of the messages that haven't arrived yet. */
  ChatOutbox: 'text',
  /** JSON of the photos that haven't got into their boards yet. */
  BoardPhotos: 'text',
  /** What was written on this device before the sign-in still has to join the account. */
  ChatsToMove: 'off',
  /** So do the homes that were described on it. */
  HomesToMove: 'off',
  /** Who has been asked for a first profile in a chat: comma-joined names in the chat. */
  ChatTargetUid: 'text',
  searchKeywordRecent: 'texts',
  /** Marks of what was sent and not answered yet; see `sendOnce`. */
  UnansweredCalls: 'texts',
  /** Articles read in this run: id, reading figure and hour, joined by "_". */
  ArticleViews: 'texts',

  // Tips shown once a day: comma-joined ids, and the day they belong to
  CompanyImTips: 'text',
  CompanyImTipsDate: 'text',
  WorksImTips: 'text',
  WorksImTipsDate: 'text',
} as const;

/** What belongs to the device, whoever uses it: nothing else outlasts a sign-out. */
export const deviceParams = {
  // The session, which `userInfoManager` begins and ends
  /** The access token of the signed-in user. */
  accessToken202309: 'text',
  /** JSON of the signed-in user's record. */
  user_info_key: 'text',
  /** How many there were. Tables from before the last one are somebody else's. */
  SignOuts: 'int',

  // The first start
  /** The guide pages are to be shown. */
  ShowGuidePage: 'on',
  /** The guide of this version has been passed. */
  NewVersionUser: 'off',
  /** The decoration-profile step has been saved or skipped. */
  Decoration: 'off',
  /** JSON of the banner on the welcome page. */
  SplashImage: 'text',
  /** JSON of the region chosen last. */
  lastLocationAddress: 'text',

  // Hints that are shown once
  ShowTabMask: 'on',
  ShowImGuide: 'on',
  'SpParams.ShowMaskImUserInfo': 'on',
  IM_TARGET_INFO_MASK: 'off',
  WorkDetailGifMask: 'off',
  WorkDetailViewGifMask: 'on',
  /** The notice that the location permission was refused has been shown. */
  LocationNotAllow: 'off',
  /** The notice that location services are off has been shown. */
  LocationNotOpen: 'off',

  // Popups of the server
  /** Ids of the popups that are shown once only. */
  PopupOnce: 'texts',
  /** Day as "yyyyMMdd", "_" and the id of a popup that is shown once a day. */
  PopupOnceADay: 'texts',

  // Caches
  /** The category banners are in their table; holds for one run. */
  CategoryBannerCache: 'off',
  /** The category menus are in their table; holds for one run. */
  CategoryMenuCache: 'off',

  // Reports
  /** The install-attribution report has been accepted. */
  ChannelStatistics: 'off',
  ChannelStatisticsData: 'text',
  /** Path of the picture that notifications carry. */
  Notification: 'text',
  /** The push-messaging device token. */
  REGID: 'text',

  // Developer switches; they take effect at the next start
  /** 1 production, 2 debug, 3 development; 0 counts as 1. */
  Env: 'int',
  Env_Cookie: 'text',
  Env_Dev_IP: 'text',
  DebugLogPrint: 'off',
  NetLogPrint: 'off',
  ImLog: 'off',
  ImageLog: 'off',
  UploadEventLocal: 'off',
  WebDebug: 'off',
  EnableFloatBtn: 'off',
  customUserIsOpen: 'off',
  customUserIMEI: 'text',
  customUserToken: 'text',
  proxyIsOpen: 'off',
  proxyAddress: 'text',
  /** Comma-joined ports. */
  proxyPort: 'text',

  // Declared where they are used
  designUUID: 'text',
  appDesignUUID: 'text',
  TransferDeviceId: 'text',
  PluginStoreKey: 'texts',
  FloatingDotPos: 'text',
  _FloatingWidgetState_floating_widget_dy: 'text',
  _FloatingWidgetState_floating_widget_fullscreen: 'off',
  ConsoleState_consoleHeight: 'text',
} as const;

type DeviceParams = typeof deviceParams;
type PersonalParams = typeof personalParams;

declare module '@atrio/cache' {
  interface Preferences extends DeviceParams, PersonalParams {}
}
