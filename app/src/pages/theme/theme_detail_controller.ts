/*
 * Loads one topic and answers what a person does on its page. The loaded record is the shared
 * state: the rows, the share data and the like and collect flags are read from it, so those
 * getters may be used only once loading has succeeded. The handlers log statistics and hand the
 * real work to shared actions, with the topic's id as the source.
 */
import { BaseController, RecordLoader, ToastManager } from '@atrio/toolkit';
import { computed } from 'mobx';
import { appJump, jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { toConsultPage, toEditorsChat } from '../../actions/consult_manager';
import { toggleLike } from '../../actions/like';
import { recordScreenshots } from '../../actions/record_screenshots';
import { type OstraShareModel, ShareManager } from '../../actions/share_ext';
import { shellServices } from '../../actions/shell_services';
import type { ArticleModel } from '../../models/article_model';
import { ESEventModel } from '../../models/es_event_model';
import { formClient } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { collect } from '../../widgets/boards';
import { ThemeDetailBean, type ThemeRecommend, type ThemeRow, themeRows } from './theme_detail_bean';

/**
 * Goes to the editors' chat as a number and into the behaviour event as text, so that both name
 * the same page.
 */
const themePage = 403;

export class ThemeDetailController extends BaseController<'ThemeDetailPage'> {
  private readonly themeId = this.args.themeId;

  override readonly waitsFor = new RecordLoader(async (bind) => {
    // The include brings the nested entries with their companies and the person's own like and
    // collect state in one answer; the rows and the operation buttons are drawn from these.
    const params = { themeId: this.themeId, include: 'groups.assocs.article.company,isFavor,isCollect' };
    return new ThemeDetailBean(await formClient.get('api/topics/:themeId', { params, bind }));
  });

  /** There with the page's body. */
  get detail(): ThemeDetailBean {
    return this.waitsFor.record!;
  }

  /**
   * Computed, because themeRows makes new articles for link entries: while an observer reads it,
   * the same rows are kept until the record's groups or mode change.
   */
  @computed get rows(): ThemeRow[] {
    return themeRows(this.detail);
  }

  get shareModel(): OstraShareModel {
    return { type: 'theme', link: this.detail.shareUrl, sourceId: this.themeId };
  }

  override onInit(): void {
    recordScreenshots(this.scope, { type: 'theme', sourceId: this.themeId });
  }

  onBackPressed = (): void => {
    this.onNavigationBackClick();
    FirebaseEvent.add('ZX_HTDJ');
  };

  onPraiseClick = async (): Promise<void> => {
    const hasChanged = await toggleLike(this.detail, 'theme', this.themeId);
    // Read after the toggle, so the flag holds the new state: true logs a like, false a like taken
    // back.
    if (hasChanged) FirebaseEvent.add(this.detail.isFavor ? 'ZX_DBHD_DZDJ' : 'ZX_DBHD_DZQXDJ');
  };

  onCollectClick = (): void => {
    // Logged before the change, the other way round from the like: here a true flag means that
    // this tap takes the topic off.
    FirebaseEvent.add(this.detail.isCollect ? 'ZX_DBHD_SCQXDJ' : 'ZX_DBHD_SCDJ');
    void collect(this.detail, { source_id: this.themeId, source_type: 'topic' });
  };

  onShareLineClick = (): void => {
    FirebaseEvent.add('ZX_DBHD_FXLINEDJ');
    void ShareManager.shareToLine(this.shareModel);
  };

  onShareFBClick = (): void => {
    FirebaseEvent.add('ZX_DBHD_FXFBDJ');
    void ShareManager.shareToFacebook(this.shareModel);
  };

  onItemClick = ({ appJumpModel }: ArticleModel): void => {
    FirebaseEvent.add('ZX_QPDJ');
    // Either one is enough for a jump. A link entry passes by its page type of 800 even if its
    // address is empty; an article with a type of 0 and no address gets the toast.
    const isTarget = appJumpModel.page_type || appJumpModel.jump_url;
    if (isTarget) appJump(appJumpModel);
    else ToastManager.show('鏈接錯誤');
  };

  onCompanyClick = ({ company }: ArticleModel): void => {
    FirebaseEvent.add('ZX_GSTXDJ');
    jumpCompanyDetailPage(company.id);
  };

  onConsultBtnClick = async ({ company }: ArticleModel): Promise<void> => {
    // Without an id there is nobody to write to, so the tap ends here, before any event is logged.
    if (!company.id) return;
    // The editors have a chat of their own. Returning here also keeps these taps out of the
    // behaviour event and the statistics below.
    if (company.isSelfEditorialDepartment) {
      return toEditorsChat(company, themePage, this.scope.signal);
    }
    const event = { event_action: 'click', event_category: 'message', event_name: 'topic_detail' };
    shellServices.saveBehavior(
      new ESEventModel({ ...event, page_type: `${themePage}`, page_id: this.themeId }),
    );
    FirebaseEvent.add('ZX_ZTSJDJ');
    toConsultPage(company.id, 'topic', { worksId: this.themeId, isOpenMessage: company.isOpenMessage });
  };

  /** A related topic takes the place of this one, so that back leads to where the first was opened. */
  onRecommendItemClick({ topicId }: ThemeRecommend, index: number): void {
    // Positions are counted from 1 and only for the first four: index 0 sends "1", index 3 sends
    // "4", and index 4 opens its topic without an event.
    if (index < 4) FirebaseEvent.add('ZX_TJQP_N_DJ', { parameter: `${index + 1}` });
    void this.push('ThemeDetailPage', { themeId: `${topicId}` }, { isReplace: true });
  }
}
