import { chatEndpoints } from '../chat/chat_endpoints';
import { chatSocket } from '../chat/chat_sockets';
import { imEndpoints } from '../chat/im_service';
import type { SocketService } from '../core/endpoint';
import { accountEndpoints } from './account';
import { articleEndpoints } from './articles';
import { boardEndpoints } from './boards';
import { browsingHistoryEndpoints } from './browsing_history';
import { commentEndpoints } from './comments';
import { companyDetailEndpoints } from './company_details';
import { companyListEndpoints } from './company_lists';
import { configurationEndpoints } from './configuration';
import { constructionEndpoints } from './construction';
import { consultationEndpoints } from './consultations';
import { designerEndpoints } from './designer';
import { editorEndpoints } from './editors';
import { findStyleEndpoints } from './find_style';
import { homeFeedEndpoints } from './home_feed';
import { homeHeaderEndpoints } from './home_header';
import { labelEndpoints } from './labels';
import { linkEndpoints } from './links';
import { messageEndpoints } from './messages';
import { ownConstructionEndpoints } from './own_construction';
import { ownReviewEndpoints } from './own_reviews';
import { panoramaEndpoints } from './panoramas';
import { personalDataEndpoints } from './personal_data';
import { pictureEndpoints } from './pictures';
import { popupEndpoints } from './popups';
import { profileEndpoints } from './profiles';
import { pushEndpoints } from './pushes';
import { quotationEndpoints } from './quotations';
import { reactionEndpoints } from './reactions';
import { searchEndpoints } from './search';
import { selectionEndpoints } from './selections';
import { signInEndpoints } from './sign_in';
import { startUpEndpoints } from './start_up';
import { statisticsEndpoints } from './statistics';
import { suggestionEndpoints } from './suggestions';
import { surveyEndpoints } from './surveys';
import { topicEndpoints } from './topics';
import { unreadEndpoints } from './unread';
import { userCentreEndpoints } from './user_centre';
import { videoEndpoints } from './videos';
import { webSiteEndpoints } from './web_site';
import { workPictureEndpoints } from './work_pictures';
import { workEndpoints } from './works';

/** All that the platform answers: one file for each area. */
export const endpoints = [
  ...accountEndpoints,
  ...articleEndpoints,
  ...boardEndpoints,
  ...browsingHistoryEndpoints,
  ...companyDetailEndpoints,
  ...companyListEndpoints,
  ...commentEndpoints,
  ...configurationEndpoints,
  ...constructionEndpoints,
  ...consultationEndpoints,
  ...designerEndpoints,
  ...editorEndpoints,
  ...findStyleEndpoints,
  ...chatEndpoints,
  ...imEndpoints,
  ...homeFeedEndpoints,
  ...homeHeaderEndpoints,
  ...labelEndpoints,
  ...linkEndpoints,
  ...messageEndpoints,
  ...ownConstructionEndpoints,
  ...ownReviewEndpoints,
  ...panoramaEndpoints,
  ...personalDataEndpoints,
  ...pictureEndpoints,
  ...popupEndpoints,
  ...profileEndpoints,
  ...pushEndpoints,
  ...quotationEndpoints,
  ...reactionEndpoints,
  ...searchEndpoints,
  ...selectionEndpoints,
  ...signInEndpoints,
  ...startUpEndpoints,
  ...statisticsEndpoints,
  ...suggestionEndpoints,
  ...surveyEndpoints,
  ...topicEndpoints,
  ...unreadEndpoints,
  ...userCentreEndpoints,
  ...videoEndpoints,
  ...webSiteEndpoints,
  ...workEndpoints,
  ...workPictureEndpoints,
];

/** The services that a client keeps a WebSocket open to. */
export const socketServices: SocketService[] = [chatSocket];
