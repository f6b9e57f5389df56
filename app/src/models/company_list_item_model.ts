import { flag, from, int, Model, many, one, strict, text, toList } from '@atrio/network';
import { observable } from 'mobx';
import { AppJumpModel } from './app_jump_model';
import { MainAddress } from './company_model';
import { ImageModel } from './image_model';
import { distanceTo } from './user_position';

/** A work or video in a company's strip of pictures. */
class CompanyListItemWorkModel extends Model({
  id: int,
  coverImg: from('cover_img', one(ImageModel)),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

/**
 * A company in the category page's search and in the browsing history: it tells more than the row of
 * `ItemCompanyModel`, and under other keys.
 */
export class CompanyListItemModel extends Model({
  id: text,
  userId: from('user_id', text),
  name: text,
  logoUrl: from('logo_url', text),
  costCn: from('cost_cn', text),
  styleCn: ({ style_cn }) => strict.text(style_cn) || toList(style_cn).map(strict.text).join('、'),
  displayConstructionRegion: from('display_construction_region', text),
  isAd: from('is_ad', flag),
  checkIdentityStatus: from('check_identity_status', int),
  certificateCheckStatus: from('certificate_check_status', int),
  hasIm: from('has_im', int),
  imButtonText: from('im_button_text', text),
  workCount: from('work_count', int),
  videosAmount: from('videos_amount', int),
  unboxingArticlesCount: from('unboxing_articles_count', int),
  /** How often the company was collected, and how often its works were. */
  collectCount: from('collect_count', int),
  allInteractCount: from('all_interact_count', int),
  latestVideo: from('latest_video', one(CompanyListItemWorkModel)),
  hotWorks: from('hot_works', many(CompanyListItemWorkModel)),
  mainAddress: from('main_address', one(MainAddress)),
  /** The address nearest to the user, when the platform knows it. */
  nearAddress: from('near_address', one(MainAddress)),
  addresses: (json) => many(MainAddress).read(json.address ?? json.addresses, strict),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {
  /** Picked, in lists from which companies are chosen. */
  @observable accessor selected = false;

  /** The pictures to show: the latest video, then works. */
  get imageList(): CompanyListItemWorkModel[] {
    const video = this.latestVideo.id ? [this.latestVideo] : [];
    return [...video, ...this.hotWorks].slice(0, 3);
  }

  /** How far the nearest address is from the user, such as "3km"; "" while either place is unknown. */
  get distanceText(): string {
    const single = this.nearAddress.fullAddress ? this.nearAddress : this.mainAddress;
    const addresses = this.addresses.length > 1 ? this.addresses : [single];
    const nearest = Math.min(...addresses.map(distanceTo));
    return Number.isFinite(nearest) && nearest > 0 ? `${Math.max(1, Math.round(nearest))}km` : '';
  }
}
