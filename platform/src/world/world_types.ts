// The made-up world: plain records that refer to each other by id. Times are milliseconds, picture addresses
// are paths on the platform's own host. Endpoints turn these records into replies and change them in place.

export type Kind = 'img' | 'work' | 'article' | 'topic' | 'video' | 'company';

/** A reference as text, such as "work:12": what a user likes, has viewed or hides. */
export type ResourceKey = `${Kind | 'comment'}:${number}`;

export type Photo = { id: number; url: string; width: number; height: number };

export type Option = {
  id: number;
  name: string;
  /** Ids of sub-options, for example the counties of a service region. */
  children?: number[];
  /** "r,g,b" of a colour option. */
  rgb?: string;
  /** Lowest and highest figure (坪 or 萬) that a size or budget option stands for; both ends belong to it. */
  range?: [number, number];
};

export type OptionListName =
  | 'decoration_stage'
  | 'style'
  | 'space'
  | 'size'
  | 'budget'
  | 'kind'
  | 'room'
  | 'hall'
  | 'bath'
  | 'region'
  | 'element'
  | 'img_colors'
  | 'service_region'
  | 'construction_stage';

export type Region = { id: number; name: string; isHot: boolean; children: Region[] };

/** Where a tap leads: a page_type code with what that page needs. */
export type Link = {
  pageType: number;
  pageId?: string;
  type?: string;
  url?: string;
  keyword?: string;
  videoId?: string;
};

export type Address = {
  id: number;
  regionId: number;
  region: string;
  section: string;
  street: string;
  full: string;
  lat: number;
  lng: number;
};

/** `contact` is who answers. */
export type Phone = { id: number; hostTel: string; extension: string; contact: string; isMobile: boolean };
export type Designer = { id: number; name: string; yearsOfWork: number; position: string; avatar: string };
export type Honor = { id: number; year: number; name: string; isImportant: boolean };

export type HeaderMedia = {
  type: 'image' | 'video';
  from: 'system' | 'local' | 'link';
  photo: Photo;
  title: string;
  description: string;
  youtubeId: string;
  /** The film itself, when it isn't on the video site. */
  film?: string;
  /** The work or video shown, if it is one. */
  link?: Link;
};

export type Company = {
  id: number;
  /** The account that answers for the company, also its chat uid. */
  userId: number;
  isEditorial: boolean;
  name: string;
  fullName: string;
  /** Business registration number. */
  companyNo: string;
  /** Empty for a company that never uploaded one. */
  logo: string;
  cover: Photo;
  header: HeaderMedia[];
  concept: string;
  teamRemark: string;
  foundedYear: number;
  staff: string;
  styleIds: number[];
  serviceRegionIds: number[];
  constructionRegionIds: number[];
  addresses: Address[];
  /** Missing when the company doesn't take calls. */
  phone?: Phone;
  hasChat: boolean;
  takesConsultations: boolean;
  hasAutoReply: boolean;
  chatTip: string;
  website: string;
  facebook: string;
  line: string;
  /** Lowest order in 萬. */
  minBudget: number;
  /** Fee in 元 per 坪; 0 is negotiable, -1 none. */
  designFee: number;
  measureFee: string;
  partialWork: string;
  /** In 萬 for each 坪. */
  constructionPrices: { kindId: number; price: string }[];
  paymentStages: { name: string; rate: string }[];
  process: { id: number; title: string; shortTitle: string; detail: string }[];
  warranty: string;
  serviceTime: { startDay: string; endDay: string; startTime: string; endTime: string };
  servicePoints: string[];
  serviceLabels: string[];
  rankLabel: string;
  /** Labels of the selected-companies page that this company carries. */
  selectedLabels: string[];
  designers: Designer[];
  honors: Honor[];
  paidLevel: '' | 'base' | 'plus' | 'vip';
  isAd: boolean;
  isSelected: boolean;
  /** The company holds the state's interior-decoration registration. */
  isRegistered: boolean;
  isIdentityChecked: boolean;
  certificate: 'none' | 'team' | 'personal';
  viewCount: number;
  collectCount: number;
  favorCount: number;
  messageCount: number;
  createdAt: number;
};

export type Picture = Photo & {
  workId: number;
  companyId: number;
  spaceId: number;
  styleId: number;
  colorId: number;
  /** Ids of the element options to be seen in it. */
  elementIds: number[];
  viewCount: number;
  collectCount: number;
  favorCount: number;
};

export type Work = {
  id: number;
  companyId: number;
  name: string;
  concept: string;
  label: string;
  styleId: number;
  kindId: number;
  roomId: number;
  hallId: number;
  bathId: number;
  /** 坪 */
  size: number;
  /** 萬; 0 when the owner keeps it private. */
  budget: number;
  regionId: number;
  section: string;
  cover: Picture;
  pictures: Picture[];
  floorPlan?: Photo;
  /** The room to turn around in, for 720-degree works. */
  panorama?: Photo;
  isRepresentative: boolean;
  isNew: boolean;
  honors: Honor[];
  articleIds: number[];
  videoIds: number[];
  viewCount: number;
  collectCount: number;
  favorCount: number;
  createdAt: number;
};

type ArticleType = '開箱文' | '個案文' | '攻略' | '活動';

export type Article = {
  id: number;
  type: ArticleType;
  companyId: number;
  /** 0 when the article is about no single work. */
  workId: number;
  title: string;
  intro: string;
  firstSentence: string;
  ownerRequire: string;
  designHighlight: string;
  author: string;
  authorAvatar: string;
  labelIds: number[];
  cover: Photo;
  /** How the home looked before; only for unboxings. */
  before?: Photo;
  photos: Photo[];
  /** Picture addresses in it are paths and work links read "/works/ID"; the reply makes both absolute. */
  html: string;
  viewCount: number;
  collectCount: number;
  favorCount: number;
  publishedAt: number;
};

export type Video = {
  id: number;
  companyId: number;
  /** 0 when it shows no single work. */
  workId: number;
  articleId: number;
  youtubeId: string;
  channel: string;
  title: string;
  intro: string;
  labels: string[];
  seconds: number;
  cover: Photo;
  watchCount: number;
  collectCount: number;
  favorCount: number;
  youtubeComments: YoutubeComment[];
  publishedAt: number;
};

export type YoutubeComment = {
  author: string;
  avatar: string;
  content: string;
  favoriteCount: number;
  createdAt: number;
  replies: YoutubeComment[];
};

/** An entry of a theme that leads to a web page. */
export type ThemeLink = { id: number; title: string; intro: string; cover: string; url: string };

export type Theme = {
  id: number;
  title: string;
  intro: string;
  mode: 'large' | 'small' | 'company';
  label: string;
  cover: Photo;
  photos: Photo[];
  groups: { id: number; name: string; mode: string; articleIds: number[]; links: ThemeLink[] }[];
  viewCount: number;
  collectCount: number;
  favorCount: number;
  facebookShares: number;
  lineShares: number;
  publishedAt: number;
};

export type Aggregation = { id: number; title: string; workIds: number[] };

export type Review = {
  id: number;
  companyId: number;
  userId: number;
  author: string;
  avatar: string;
  content: string;
  photos: Photo[];
  total: number;
  /** Best first. */
  scores: { label: string; score: number }[];
  status: '審核中' | '審核拒絕' | '審核通過';
  hasContract: boolean;
  isRecommend: boolean;
  publishedAt: number;
};

export type ConstructionCase = {
  id: number;
  companyId: number;
  name: string;
  regionId: number;
  roomId: number;
  hallId: number;
  bathId: number;
  /** 坪 */
  size: number;
  /** 萬; 0 when not told. */
  budget: number;
  createdAt: number;
};

export type ProgressPost = {
  id: number;
  caseId: number;
  companyId: number;
  stageId: number;
  content: string;
  photos: Photo[];
  status: 'rejected' | 'reviewing' | 'published';
  publishedAt: number;
  editedAt: number;
};

export type User = {
  id: number;
  role: 'owner' | 'designer';
  /** The company a designer answers for. */
  companyId?: number;
  nickname: string;
  avatar: string;
  signature: string;
  sex: 1 | 2;
  regionId: number;
  mobile: string;
  email: string;
  registeredBy: 'mobile' | 'email' | 'facebook' | 'google' | 'apple';
  hasAgreedToTerms: boolean;
  likes: Set<ResourceKey>;
  /** Reported or shielded: left out of this user's lists. */
  hidden: Set<ResourceKey>;
  /** Kept before there were boards, and in none yet. */
  oldFavorites?: { kind: Kind; id: number }[];
  /** Newest first. */
  visits: { kind: Kind; id: number; at: number }[];
  createdAt: number;
};

export type Comment = {
  id: number;
  kind: Kind;
  resourceId: number;
  userId: number;
  content: string;
  /** The comment at the top of the thread; 0 for that comment itself. */
  topId: number;
  /** The comment or reply that is answered; 0 for a comment at the top. */
  answeredId: number;
  favoriteCount: number;
  createdAt: number;
};

export type BoardItem = { id: number; kind: Kind | 'image'; sourceId: number; createdAt: number };

export type Board = {
  id: number;
  ownerId: number;
  name: string;
  /** Newest first. */
  items: BoardItem[];
  isCollaborative: boolean;
  collaboratorIds: number[];
  profileId: number;
  createdAt: number;
};

export type DecorationProfile = {
  id: number;
  /** A user's id, or the device id of a visitor. */
  ownerKey: string;
  regionId: number;
  roomId: number;
  hallId: number;
  bathId: number;
  kindId: number;
  styleId: number;
  spaceId: number;
  size: number;
  budget: number;
  nickname: string;
  contact: string;
  /** The number given to companies in place of the real one. */
  forwardingNumber: string;
  /** "yyyy-MM" */
  planTime: string;
  /** Slot numbers 1 to 4. */
  callTimes: number[];
  detail: string;
};

export type Consultation = {
  id: number;
  /** A user's id, or the device id of a visitor. */
  senderKey: string;
  companyId: number;
  /** The work the question is about, or 0. */
  workId: number;
  name: string;
  contact: string;
  content: string;
  regionId: number;
  roomId: number;
  hallId: number;
  bathId: number;
  kindId: number;
  size: number;
  budget: number;
  planTime: string;
  callTimes: number[];
  /** Who will live there, what is to be done and the sender's LINE id: '' unless told by phone. */
  household: string;
  needs: string;
  line: string;
  status: 'no_follow_up' | 'following_up' | 'ignore';
  /** Id of one of `dealStatuses`. */
  dealStatus: string;
  isRead: boolean;
  createdAt: number;
};

type ChatMessageType = 'Msg:Txt' | 'Msg:Img' | 'Msg:Customize';

export type ChatMessage = {
  id: number;
  /** Who wrote it and whom it is for, by their names in the chat: see `Chat`. */
  from: string;
  to: string;
  type: ChatMessageType;
  /** As the clients read it. */
  content: Record<string, unknown>;
  isRead: boolean;
  sentAt: number;
};

export type Chat = {
  id: number;
  /** User ids as text, or a name that stands for a visitor's device. */
  uids: [string, string];
  /** Oldest first. */
  messages: ChatMessage[];
  /** For whoever has deleted the conversation: the last message that is gone. */
  deletedUntil: Record<string, number>;
};

export type Banner = {
  id: number;
  title: string;
  text: string;
  type: string;
  wide: string;
  small: string;
  vertical: string;
  link: Link;
  video?: { url: string; from: 'link' | 'local' };
  subtitle?: string;
  /** "r,g,b" */
  backgroundColor?: string;
  styleColors?: string[];
};

/** A card that the platform puts over a page. */
export type Popup = {
  id: number;
  /** The page it belongs to, as a code of `Link`. */
  location: number;
  /** How often it appears: 0 every third visit, 1 once ever, 2 once a day, 3 in turns, 4 once a round. */
  rule: number;
  /** A picture alone, texts with a picture, the quotation form, or texts alone. */
  component: 'image' | 'component' | 'form' | 'text';
  title: string;
  content: string;
  picture: string;
  link: Link;
  buttons: { text: string; type: 'confirm' | 'cancel' }[];
  /** In seconds. */
  delay: number;
};

export type GuideNode = {
  id: number;
  level: 1 | 2 | 3 | 4;
  name: string;
  description: string;
  link: Link;
  cover: Photo;
  articleCount: number;
  children: GuideNode[];
};

/** A category: groups (level 1) hold labels (level 2). */
export type Label = { id: number; name: string; isHighlight: boolean; children: Label[] };

export type Push = {
  id: number;
  type: string;
  iconColor: string;
  title: string;
  cover: string;
  link: Link;
  sentAt: number;
};

type NotificationTemplate =
  'owner_no_answer' | 'noreply' | 'sms_collect' | 'emptynumber' | 'notinterest' | 'system';

export type Notification = {
  id: number;
  userId: number;
  companyId: number;
  template: NotificationTemplate;
  subject: string;
  content: string;
  button: string;
  link: Link;
  fullNumber: string;
  createdAt: number;
};

export type Suggestion = {
  id: number;
  userId: number;
  content: string;
  reply: string;
  isReplyRead: boolean;
  createdAt: number;
};

export type Notice = { id: number; title: string; url: string };
export type HelpTip = {
  id: number;
  title: string;
  isRead: boolean;
  category: string;
  color: number;
  background: number;
  link: Link;
};

export type World = {
  /** The moment the world was made for: nothing in it is younger. */
  now: number;
  options: Record<OptionListName, Option[]>;
  /** Groups of counties and cities, these with their districts. */
  regions: Region[];
  /** Design companies; the platform's own account is `editorial`. */
  companies: Company[];
  editorial: Company;
  works: Work[];
  /** Every picture of every work: the same objects. */
  pictures: Picture[];
  articles: Article[];
  videos: Video[];
  themes: Theme[];
  aggregations: Aggregation[];
  reviews: Review[];
  cases: ConstructionCase[];
  /** Newest first. */
  posts: ProgressPost[];
  users: User[];
  /** Newest first. */
  comments: Comment[];
  boards: Board[];
  profiles: DecorationProfile[];
  consultations: Consultation[];
  dealStatuses: { id: string; name: string }[];
  chats: Chat[];
  /** By position, such as "app_top_banner". */
  banners: Record<string, Banner[]>;
  popups: Popup[];
  guides: GuideNode[];
  labels: Label[];
  recommendedLabelIds: number[];
  hotKeywords: string[];
  homeTabs: { name: string; type: string; sourceId: string }[];
  /** Chips of the selected-companies page. */
  selectedLabels: { label: string; value: string }[];
  pushes: Push[];
  notifications: Notification[];
  suggestions: Suggestion[];
  notices: Notice[];
  helpTips: HelpTip[];
  /** Standard sentences offered in a chat. */
  chatPhrases: { keyword: string; sentence: string }[];
};
