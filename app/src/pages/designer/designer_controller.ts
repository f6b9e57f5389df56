import { toList } from '@atrio/network';
import { BaseController, RecordLoader, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { appJump, jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import { DynamicMeItemModel } from '../../models/dynamic_me_item_model';
import { formClient, optionV2, quietly, send, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { notificationManager } from '../../ui/notification';
import { DataBoard } from './data_board';
import { type DesignerAideModel, DesignerInfoBean, type DesignerNoticeModel } from './designer_info_bean';
import { chooseExport, choosePeriod } from './period_dialogs';

/** The home of a designer. It ends with the session: the next designer finds nothing of the last one's. */
export class DesignerController extends BaseController {
  /** The company, its notices and the platform's advice. */
  readonly info = new RecordLoader(
    async (bind) =>
      new DesignerInfoBean(await formClient.get('api/company/home', { options: optionV2, bind })),
  );
  /** 0: advice from the platform, 1: own posts. */
  @observable accessor tabIndex = 0;
  readonly board = new DataBoard();
  readonly posts = new RefreshNotifier({
    path: '/v1/construction_progresses',
    isWhole: true,
    // What has no id can be neither changed nor deleted.
    jsonParse: ({ data }) => toPosts(data).filter(({ id }) => id),
    didFail: (failure) => tellFailure(failure, '獲取失敗'),
  });

  /** Empty until it has come. */
  get home(): DesignerInfoBean {
    return this.info.record ?? noInfo;
  }

  get hasFeedbackReply(): boolean {
    return userUnreadManager.counts.suggestions_new_reply_count > 0;
  }

  override onReady(): void {
    this.scope.own(notificationManager.add('TabSelected', this, (tab) => tab === 'Mine' && this.onRefresh()));
    // The page that changes them may outlast the home that opened it: a new sign-in makes another.
    this.scope.own(notificationManager.add('OwnPostsChanged', this, () => void this.posts.refresh()));
    this.onRefresh();
  }

  onRefresh = (): void => {
    void this.loadDesignerInfo();
    void this.board.load();
    void this.posts.refresh();
  };

  private async loadDesignerInfo(): Promise<void> {
    const outcome = await this.info.refresh();
    if (outcome !== 'superseded' && 'error' in outcome) tellFailure(outcome.error);
  }

  onSettingsBtnClick = (): void => {
    FirebaseEvent.add('SZ_SZDJ');
    void this.push('DesignerSettingPage');
  };

  onInfoClick = (): void => jumpCompanyDetailPage(this.home.company.id);

  constructionDynamicIssueClick = (): void => {
    FirebaseEventV2.mineElement('發佈動態');
    void this.push('IssueDynamicPage');
  };

  onNoticeClick = ({ url }: DesignerNoticeModel): void => {
    FirebaseEvent.add('SZ_GG_DJ');
    WebViewEntrance.jump(url);
  };

  onFeedbackClick = async (): Promise<void> => {
    FirebaseEvent.add('SZ_FK_DJ');
    await this.push('FeedbackPage');
    await userUnreadManager.load();
  };

  /** What a tap on each of the figures does, in their order. */
  private readonly figureTaps = [
    async () => {
      FirebaseEvent.add('SZ_TJ_DHSXDJ');
      await this.push('MessageMainPage', { messageIndex: 3 });
      if (this.scope.signal.aborted) return; // the session has ended there
      // More have perhaps come in meanwhile.
      void this.loadDesignerInfo();
      void this.board.load();
    },
    () => {
      FirebaseEvent.add('SZ_TJ_ZYDH_DJ');
      this.onInfoClick();
    },
    () => FirebaseEvent.add('SZ_TJ_DYDJ'),
    () => FirebaseEvent.add('SZ_TJ_BCDJ'),
  ];

  onDataBoardItemClick = (index: number): void => void this.figureTaps[index]();

  onDataBoardSourceClick = (): void => WebViewEntrance.jump(this.home.statisticsInstructionsUrl);

  onDataBoardSwitchClick = async (): Promise<void> => {
    FirebaseEvent.add('SZ_RQXZDJ');
    const { bussinessOpenPage } = this.home;
    const choice = await choosePeriod(this.board.period, bussinessOpenPage);
    if (choice === 'export') await this.onExportDataClick();
    else if (choice === 'offer') appJump(bussinessOpenPage.openAppParams);
    else if (choice) await this.board.load(choice);
  };

  /** The platform mails the figures to the address that the company has registered. */
  private async onExportDataClick(): Promise<void> {
    const time_type = await chooseExport();
    if (!time_type) return;
    const call = { params: { time_type }, options: optionV2 };
    const reply = await send(() => formClient.post('api/company/send_statistics', call));
    if (reply) ToastManager.show('發送成功');
  }

  /** Posts that could not be had, or weren't there yet, are asked for again. */
  onFuncSwitchClick = (index: number): void => {
    this.tabIndex = index;
    if (index === 1 && !this.posts.items.length) this.posts.retry();
  };

  onAideItemClick = ({ id, openAppParams }: DesignerAideModel): void => {
    FirebaseEvent.add('SZ_ZHZS_DJ');
    const call = { params: { id }, options: optionV2 };
    void quietly(formClient.post('api/company/read_help_tips', call));
    appJump(openAppParams);
  };

  onDynamicItemTap = (post: DynamicMeItemModel): void =>
    void this.push('MeDynamicDetailPage', { dynamicMeItemModel: post });
}

const noInfo = new DesignerInfoBean();

const toPosts = (data: unknown) => toList(data).map((post) => new DynamicMeItemModel(post));
