/*
 * Holds the state and the actions of the editors' home: one company record and three lists that
 * load apart from it. The page's status follows the record through waitsFor, while onInit starts
 * the lists without waiting for it. Several handlers assert that the record is there, so they may
 * only be wired to parts drawn after it has loaded. Where a tap is counted, the event goes out
 * before the action.
 */
import { from, type JsonMap, Model, one, text } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { addLineFriend } from '../../actions/add_line_friend';
import { appJump } from '../../actions/app_jump_manager';
import { openLink } from '../../actions/open_link';
import { openTextLink } from '../../actions/open_text_link';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import type { OstraShareModel } from '../../actions/share_ext';
import { AppJumpModel } from '../../models/app_jump_model';
import { ImageModel } from '../../models/image_model';
import { formClient } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { collect } from '../../widgets/boards';
import { CompanyInfoBean } from './company_info_bean';

export class EditorContentItem extends Model({
  id: text,
  title: text,
  image: one(ImageModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

export class CompanyHomeController extends BaseController<'CompanyHomePage'> {
  /**
   * Has to stand before tabs: fields are set in order, and listOf reads this one while tabs is
   * being built.
   */
  private readonly companyID = this.args.companyID;

  /** Their titles, the lists in them, and the words by which these are counted. */
  readonly tabs = [
    { title: '文章', word: '文章', list: this.listOf('api/company/:companyID/articles') },
    { title: '影音', word: '影音', list: this.listOf('api/videos', {}) },
    {
      title: '活動',
      word: '活动',
      list: this.listOf('api/company/:companyID/articles', {
        companyID: this.companyID,
        filter_is_activity: '1',
      }),
    },
    { title: '詳情' },
  ];

  /**
   * An index into tabs; 3 is the details tab, which has neither a list nor a word.
   */
  @observable accessor tabIndex = 0;
  @observable accessor appBarOpacity = 0;

  override readonly waitsFor = new RecordLoader(
    async (bind) =>
      new CompanyInfoBean(
        await formClient.get('v1/companies/:companyID', {
          params: { companyID: this.companyID },
          bind,
        }),
      ),
  );

  get info(): CompanyInfoBean | undefined {
    return this.waitsFor.record;
  }

  override onInit(): void {
    // The details tab has no list to refresh. None of the calls is awaited, so a slow list holds
    // up no other.
    for (const { list } of this.tabs) void list?.refresh();
  }

  /**
   * Params given replace the default as a whole: the videos pass an empty object and so aren't
   * limited to this company, while the activities have to repeat its id beside their filter.
   */
  private listOf(path: string, params: JsonMap = { companyID: this.companyID }) {
    return new RefreshNotifier<EditorContentItem>({ path, params, item: EditorContentItem });
  }

  /**
   * An arrow function in a field keeps its this when handed over as a prop; onListItemTap is a
   * method, so the page wraps it in a function.
   */
  onTabBarSwitch = (index: number): void => {
    this.tabIndex = index;
  };

  onListItemTap({ id, appJumpModel }: EditorContentItem): void {
    // Joins the tab's word and the item's id, so activity 12 is counted as 活动_12, not under the
    // title 活動.
    FirebaseEvent.add('GS_Atrio_ZY_XXDJ', { parameter: `${this.tabs[this.tabIndex].word}_${id}` });
    appJump(appJumpModel);
  }

  onHeaderInfoExpand = (isExpanded: boolean): void => {
    if (isExpanded) FirebaseEvent.add('SX_ZYZKDJ_N');
  };

  onCollectIconTap = (): void => {
    FirebaseEvent.add('SX_SC_N');
    void collect(this.info!, { source_id: this.companyID, source_type: 'company' });
  };

  get shareModel(): OstraShareModel {
    const { id, fbShareUrl, lineShareUrl, copyUrl } = this.info!;
    return {
      type: 'company',
      sourceId: `${id}`,
      facebookText: fbShareUrl,
      lineText: lineShareUrl,
      copyText: copyUrl,
    };
  }

  onPhoneCall = (): void => {
    FirebaseEvent.add('SX_ZD_HJDJ_N');
    FirebaseEvent.add('SX_DBZDDJ');
    void PhoneCallManager.call(this.info!.contact);
  };

  onLineIconTap = (): void => {
    FirebaseEvent.add('SX_TZLINE_N');
    FirebaseEvent.add('GS_Atrio_ZY_XXDJ', { parameter: 'Line' });
    // With isOutside the friend is added in LINE itself, not on a page of this app.
    void addLineFriend(this.info!.line, { isOutside: true });
  };

  onFacebookIconTap = (): void => {
    FirebaseEvent.add('SX_TZFB_N');
    openLink(this.info!.facebook);
  };

  /**
   * A plain function that needs no this, so the details can take it as it is.
   */
  readonly onContactLinkTap = openTextLink;
}
