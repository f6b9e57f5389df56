// Every key under which a page can be given an argument, and what it carries.

import type { CompanyDetailInfoModel, CompanyTabsModel } from '../models/company_details_model';
import type { DecorationItem } from '../models/decoration_data';
import type { DynamicMeItemModel } from '../models/dynamic_me_item_model';
import type { ImageDetailModel, PictureSource } from '../models/image_detail_model';
import type { InspirationSetItem } from '../models/inspiration_set_item';
import type { PersonalField, RegionEntry } from '../models/personal_data';
import type { ResourceType } from '../models/resource_type';
import type { WorksDetailItem } from '../models/works_detail_item';

type Query = Record<string, unknown>;

declare module '@atrio/toolkit' {
  interface RouteParams {
    aggregationId: string;
    articleID: string;
    articleDetailURL: string;
    /** The recommendation strategy that led here, for the statistics. */
    strategyName: string;
    companyID: string;
    /** The company's details, when they have been loaded already. */
    companyInfo: CompanyDetailInfoModel;
    /** The company's selections of works, as its page offers them. */
    company_work_tabs: CompanyTabsModel[];
    /** 0 popularity, 1 service, 2 style. */
    companyRankingType: number;
    constructionCaseId: string;
    categoryId: number;
    categoryName: string;
    comment_resources_id: string;
    comment_resources_type: ResourceType;
    /** Tab of the message centre: 0 comments, 1 push messages, 2 chats, 3 consultations, 4 notifications. */
    messageIndex: number;
    searchKeyword: string;
    searchHint: string;
    /** The name of the page that opened the search. */
    searchFrom: string;
    searchIndex: number;
    themeId: string;
    videoId: string;
    youtubeVideoId: string;
    jumpToComment: boolean;
    webViewUrl: string;
    worksId: string;
    /** The work, when it has been loaded already. */
    worksData: WorksDetailItem;
    worksMulti: boolean;
    worksListViewIndex: number;
    /** The picture shown first: its place in the work's `roomPictures`. */
    worksPageViewIndex: number;
    /** Query of the list that the works came from, to page on. */
    worksRequestParams: Query;
    imageId: string;
    imageListData: ImageDetailModel[];
    imagePageViewIndex: number;
    /** The page of the list that comes after the pictures handed over. */
    imageRequestPage: number;
    imageRequestParams: Query;
    /** Where the pictures came from, when that was no picture list. */
    imageSource: PictureSource;
    imageUrls: string[];
    panoramic_url: string;
    panoramic_work_id: string;
    /** The board to open, which the page keeps up to date. */
    inspirationItem: InspirationSetItem;
    /** The decoration profile being edited. */
    decorationItem: DecorationItem;
    /** The decoration profile exists already: no skipping. */
    labelSet: boolean;
    /** The company that is asked. */
    designId: string;
    fromType: string;
    subType: string;
    chat_from_type: number;
    chat_company_id: string;
    chat_detail_uid: string;
    /** The chat is with the platform's editor. */
    chat_atrio_editor: boolean;
    chat_image_view_url: string;
    userId: string;
    userRole: string;
    /** The own post to show or to change. */
    dynamicMeItemModel: DynamicMeItemModel;
    unboxing_dir: object[];
    /** Which of the user's data is edited. */
    userEditType: PersonalField;
    userEditCurrentNickname: string;
    userEditCurrentSignature: string;
    /** The id of the user's region. */
    userEditCurrentAddress: string;
    /** The regions to choose from. */
    userEditAddress: readonly RegionEntry[];
    canSkip: boolean;
    account_delete_check_account: string;
    account_delete_check_type: string;
  }
}
