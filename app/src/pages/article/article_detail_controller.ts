/*
 * Holds the state of one open article and answers its taps. The article is loaded by waitsFor; its
 * first arrival starts the comments and, for an outside company, the recommended works, while the
 * list of further reading is asked for at once. Handlers mostly record an event and then open
 * something, reading the loaded article through detail. Reading reports, the scroll offset and the
 * comments live in helpers made here, which share the article's id.
 */
import { type JsonMap, toList } from '@atrio/network';
import { BaseController, RecordLoader, routeManager, watchPresence } from '@atrio/toolkit';
import { appJump } from '../../actions/app_jump_manager';
import { toConsultPage } from '../../actions/consult_manager';
import { toggleLike } from '../../actions/like';
import { openTextLink } from '../../actions/open_text_link';
import { recordScreenshots } from '../../actions/record_screenshots';
import type { OstraShareModel } from '../../actions/share_ext';
import { shellServices } from '../../actions/shell_services';
import { AppJumpModel } from '../../models/app_jump_model';
import { WorkModel } from '../../models/work_model';
import { jsonClient } from '../../network';
import { showQuotation } from '../../quotation/show_quotation';
import { EnvConfig } from '../../settings/env_config';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { collect } from '../../widgets/boards';
import { showImageBrowser } from '../../widgets/media';
import { ArticleDetailBean } from './article_detail_bean';
import type { DirectorySection } from './article_html';
import { ArticleReading, articleEvent } from './article_reading';
import { ArticleScroll } from './article_scroll';
import { ArticleViewsManager } from './article_views_manager';
import { EmbedCommentController } from './embed_comment_controller';
import { UnboxingArticleList, type UnboxingArticleModel } from './unboxing_article_model';

/** Where a reader asks for the designer. */
type DesignerButtonPlace = 'card' | 'float' | 'unboxFront';

/**
 * Fields are set from top to bottom, and the helpers below read articleId and strategyName while
 * they are made, so those two must stay above them.
 */
export class ArticleDetailController extends BaseController<'ArticleDetailPage'> {
  readonly articleId = this.args.articleID;
  private readonly articleDetailUrl = this.args.articleDetailURL ?? '';
  private readonly strategyName = this.args.strategyName ?? '';
  /** Articles lead to articles: this one lies on another, and can close them all. */
  readonly canClose = routeManager.previousRoute?.name === 'ArticleDetailPage';

  /**
   * didLoad runs for the first record alone, so a reload neither counts the article again nor
   * starts the lists anew.
   */
  override readonly waitsFor = new RecordLoader(
    async (bind) => new ArticleDetailBean(await this.load('v1/app_article_detail/:articleId', bind)),
    (_, isFirst) => isFirst && this.didLoad(),
  );
  /**
   * Asked for in didLoad, since whether it is wanted depends on the article's company.
   */
  private readonly works = new RecordLoader(async (bind) => {
    const { data } = await this.load('v1/articles/:articleId/recommend_works', bind);
    return toList(data).map((work) => new WorkModel(work));
  });
  private readonly mayLikes = new RecordLoader(
    async (bind) => new UnboxingArticleList(await this.load('v1/article/:articleId/may_like', bind)).data,
  );

  /**
   * Starts from the offset that was kept for this article; onClose stores it.
   */
  readonly scroll = new ArticleScroll(ArticleViewsManager.getLastViews(this.articleId));
  /**
   * A function and not the record itself, which is not there yet when this is made.
   */
  readonly reading = new ArticleReading(this.articleId, () => this.waitsFor.record);
  /**
   * Gets a difference, not a total: 1 for a count of 4 gives 5. It writes to detail, so the
   * article must have loaded before it is called.
   */
  readonly comments = new EmbedCommentController(
    this.articleId,
    this.strategyName,
    (change) => (this.detail.commentCount += change),
  );

  /** There with the page's body. */
  get detail(): ArticleDetailBean {
    // The assertion holds after the first load only. Code that may run earlier must look at status
    // or at waitsFor.record.
    return this.waitsFor.record!;
  }

  /**
   * Empty both before the answer and when there are no works, so a view can't tell the two apart.
   */
  get worksList(): readonly WorkModel[] {
    return this.works.record ?? [];
  }

  get mayLikeList(): readonly UnboxingArticleModel[] {
    return this.mayLikes.record ?? [];
  }

  /**
   * An address that doesn't parse on its own, such as a bare path, gives way to one built from
   * mHost. The path is joined without a slash, so mHost has to end in one.
   */
  get shareModel(): OstraShareModel {
    const { articleDetailUrl, articleId: sourceId, strategyName } = this;
    const link = URL.canParse(articleDetailUrl) ? articleDetailUrl : `${EnvConfig.mHost}article/${sourceId}`;
    return { type: 'article', link, sourceId, strategyName };
  }

  /**
   * Needs nothing from the article, so it doesn't wait for it.
   */
  override onInit(): void {
    void this.mayLikes.refresh();
  }

  override onReady(): void {
    const { layer } = this.scope;
    this.scope.own(watchPresence(layer, this.reading.follow));
    const { articleId: sourceId, strategyName } = this;
    recordScreenshots(this.scope, { type: 'article', sourceId, strategyName });
  }

  override onPause(): void {
    this.reading.report();
  }

  override onClose(): void {
    // A page closed before its text was there has no offset worth keeping, so nothing is stored
    // for it.
    if (this.status === 'content') ArticleViewsManager.add(this.articleId, this.scroll.offset);
  }

  /** The text comes first; what stands around it follows. */
  private didLoad(): void {
    const { hasCompany, company } = this.detail;
    FirebaseEvent.add('WXFWCS', { parameters: { relatedCompany: String(hasCompany) } });
    void this.comments.list.refresh();
    // Asks about the department alone, not hasCompany: a company without a name still gets its
    // works requested.
    if (!company.isSelfEditorialDepartment) void this.works.refresh();
  }

  /**
   * The one way out for the three loaders: it adds the article's id for the :articleId in their
   * paths and hands on the loader's signal.
   */
  private load(path: string, bind: AbortSignal): Promise<JsonMap> {
    return jsonClient.get(path, { params: { articleId: this.articleId }, bind });
  }

  // The text.

  readonly onLinkTap = openTextLink;

  /**
   * Opens the browser on all pictures of the article where the address is among them: the second
   * of three gives index 1. An address that imgs doesn't hold in exactly this form is shown alone.
   * One that occurs twice opens at its first place.
   */
  onImageTap = (src: string): void => {
    const { imgs } = this.detail;
    const index = imgs.indexOf(src);
    void showImageBrowser(index < 0 ? { images: [src], index: 0 } : { images: imgs, index });
  };

  /** Answers the heading or picture that the reader has chosen. */
  onFloatBtnDirectoryTap(directory: DirectorySection[]): Promise<unknown> {
    return this.push('UnboxDirPage', { unboxing_dir: directory }, { type: 'bottom' });
  }

  // The company and its works.

  onCompanyInfoTap = (): void => {
    const { id } = this.detail.company;
    FirebaseEventV2.articleDetailElement(`公司卡片_${id}`);
    appJump(AppJumpModel.to(301, { page_id: id }));
  };

  /**
   * Records its own event and then the common one, because it goes on through onCompanyInfoTap; so
   * does onMoreWorksTap.
   */
  onCompanyInfoUnboxTap = (): void => {
    FirebaseEvent.add('WZXQ_SJGS_GSKPDJ', { parameters: { dv_from: this.detail.category } });
    this.onCompanyInfoTap();
  };

  onMoreWorksTap = (): void => {
    FirebaseEvent.add('KXWXQ_NRKP_DJ', { parameters: { dv_from: '本公司整屋案例_查看更多' } });
    this.onCompanyInfoTap();
  };

  onWorksListItemTap({ appJumpModel }: WorkModel): void {
    FirebaseEventV2.articleDetailElement('查看案例');
    appJump(appJumpModel);
  }

  /**
   * The place decides what is recorded: 'card' takes both blocks below, 'float' skips the first
   * and 'unboxFront' the second. CONTACT is sent and the consult page opened for all three.
   */
  onFindDesignTap = (place: DesignerButtonPlace): void => {
    this.reading.sendAdEvent('CONTACT');
    if (place !== 'float') FirebaseEventV2.articleDetailEffect('免費諮詢_置頂');
    if (place !== 'unboxFront') {
      const isCard = place === 'card';
      const event_name = isCard ? 'article_detail_company_card' : 'article_detail_float';
      const event = { event_action: 'click', event_category: 'message', event_name };
      shellServices.saveBehavior(articleEvent(this.articleId, event));
      FirebaseEvent.add(isCard ? 'WX_ZTSJ_GD_DJ' : 'WX_ZTSJ_XF_DJ');
    }
    const { id, isOpenMessage } = this.detail.company;
    toConsultPage(id, 'article', { worksId: this.articleId, isOpenMessage });
  };

  // Other things to read.

  onLabelTap = (label: string): void => {
    FirebaseEventV2.articleDetailElement(`標籤點擊_${label}`);
    appJump(AppJumpModel.to(1000, { keyword: label }));
  };

  /**
   * An article of the unboxing kind records one event more. The click record comes with the tapped
   * item and is passed on as it is.
   */
  onRecommendItemTap = ({ id, click, appJumpModel }: UnboxingArticleModel): void => {
    if (this.detail.isUnboxing) {
      FirebaseEvent.add('KXWXQ_NRKP_DJ', { parameters: { dv_from: '你可能會喜歡' } });
    }
    FirebaseEventV2.articleDetailElement(`推薦文章卡片點擊_${id}`);
    shellServices.saveEventV1(click);
    appJump(appJumpModel);
  };

  /**
   * The editors' own department leads nowhere: a tap on it does nothing.
   */
  onRecommendCompanyTap = ({ company }: UnboxingArticleModel): void => {
    if (!company.isSelfEditorialDepartment) appJump(company.appJumpModel);
  };

  // Ways to a quotation.

  onFloatBtnQuotationTap = (): void => {
    FirebaseEventV2.articleDetailElement('算報價_懸浮');
    this.askForQuotation('before_quoted_price_article_detail');
  };

  onQuotationModuleTap = (): void => {
    FirebaseEventV2.articleDetailElement('算同款報價模塊');
    this.askForQuotation('before_quoted_price_article_detail_card');
  };

  /**
   * Records the sending only; it opens no quotation, unlike the two handlers above.
   */
  onQuotationFormSubmit = (): void => {
    if (this.detail.category === '攻略文') FirebaseEvent.add('WX_LJBJ_DJ');
    else FirebaseEvent.add('WZXQ_JLBJ_DJ', { parameters: { dv_from: '開箱文' } });
    this.reading.sendAdEvent('CONTACT');
    FirebaseEventV2.articleDetailElement('算報價_模塊');
  };

  private askForQuotation(type: string): void {
    void showQuotation({ type, sourceType: 'article', sourceId: this.articleId });
  }

  // The bar at the bottom.

  onCommentBoxTap = (): void => {
    FirebaseEvent.add('WX_PLKDJ');
    // The first callback gets the written comment, adds it to the list here and then opens the
    // full list. That goes through onCommentIconTap, so the event of the icon is recorded too.
    this.comments.actions.write(
      (comment) => {
        FirebaseEventV2.articleDetailInteractive('評論');
        this.comments.add(comment);
        this.onCommentIconTap();
      },
      () => this.reading.sendAdEvent('COMMENT'),
    );
  };

  onCommentIconTap = (): void => {
    FirebaseEvent.add('WX_PLTBDJ');
    void this.openComments();
  };

  openComments = async (): Promise<void> => {
    const change = await this.push('CommentListPage', {
      comment_resources_id: this.articleId,
      comment_resources_type: 'article',
      strategyName: this.strategyName,
    });
    // The list page answers with the change in the number of comments. No answer makes NaN, which
    // counts as 0; an answer of 2 raises 10 to 12.
    this.detail.commentCount += Number(change) || 0;
    // The short list in the article may be out of date after a visit to the full one.
    void this.comments.list.refresh();
  };

  /**
   * PRAISE goes out on each tap, before the result is known. The other event needs a change that
   * ends in a like, so isFavor is read after the await.
   */
  onFavorIconTap = async (): Promise<void> => {
    this.reading.sendAdEvent('PRAISE');
    const hasChanged = await toggleLike(this.detail, 'article', this.articleId, this.strategyName);
    if (hasChanged && this.detail.isFavor) FirebaseEventV2.articleDetailInteractive('點讚');
  };

  onCollectIconTap = async (): Promise<void> => {
    const item = { source_id: this.articleId, source_type: 'article' } as const;
    if (await collect(this.detail, item)) FirebaseEventV2.articleDetailInteractive('收藏');
  };

  /** Closes this article and all those that led to it. */
  onCloseTap = (): void => {
    // Finds the nearest named route that is no article, passing over routes without a name:
    // TabPage, article, article gives TabPage. The cast is for the type alone, as the name may be
    // another one or undefined.
    const below = routeManager.routes.findLast(({ name }) => name && name !== 'ArticleDetailPage');
    routeManager.pop(below?.name as 'TabPage');
  };
}
