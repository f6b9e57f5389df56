/*
 * Runs the form for a post, from its first letter to its publication. Answers live in observable
 * fields and in PostPhotos, and a FormDraft reads and writes both as one plain record; a post to
 * be changed is filled in by the same way. Publishing goes in steps: check for gaps, upload the
 * photos, check again, send the post. A failed step leaves the answers in place for another try.
 * Success ends the draft, drops the stored photos and closes the page with true.
 */
import { BaseController, loadManager, ToastManager } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { pickPhotos } from '../../actions/pick_photos';
import { FormDraft } from '../../cache/form_draft';
import { DynamicCaseModel, type DynamicContentModel } from '../../models/dynamic_content_model';
import { send } from '../../network';
import { PlatformOptions } from '../../platform_settings/platform_options';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { notificationManager } from '../../ui/notification';
import { askToConfirm } from '../../widgets/dialogs';
import { mostPhotos, PostPhotos } from './post_photos';
import { chooseStage } from './selection_stage_dialog';
import { changePost, type PostParams, publishPost } from './send_post';

/** A new post, or one that is being changed. */
export class IssueDynamicController extends BaseController<'IssueDynamicPage'> {
  /**
   * Must stand above draft, whose key and isChange are made from it while the fields are being set
   * up.
   */
  private readonly edited = this.args.dynamicMeItemModel;
  readonly photos = new PostPhotos();
  @observable accessor text = '';
  @observableRef accessor constructionCase: DynamicCaseModel | undefined;
  @observable private accessor constructionStage = '';
  @observable accessor constructionStageCn = '';
  /**
   * Each changed post has a draft key of its own: id 7 gives 'IssueDynamicPage 7'. For a new post
   * the missing id joins as nothing, which leaves the name and a space.
   */
  private readonly draft = new FormDraft(['IssueDynamicPage', this.edited?.id].join(' '), {
    isChange: Boolean(this.edited),
    // Must return the same keys that write takes apart and fillFrom fills in. The case becomes
    // plain data, or null when none is chosen.
    read: () => {
      const { text, constructionCase, constructionStage, constructionStageCn } = this;
      const site = constructionCase?.toJson() ?? null;
      return { text, site, constructionStage, constructionStageCn, photos: this.photos.kept };
    },
    // The rest, answers, holds the text and both stage fields and goes through their setters.
    // Photos already known by name are reused by PostPhotos, so an upload on its way isn't lost.
    write: ({ site, photos, ...answers }) => {
      Object.assign(this, answers);
      this.constructionCase = site ? new DynamicCaseModel(site) : undefined;
      this.photos.kept = photos;
    },
  });
  private readonly options = new PlatformOptions();

  override onInit(): void {
    if (this.edited) this.fillFrom(this.edited.content);
    // Frees the object URLs of the previews only. The stored photos stay, since dispose doesn't
    // drop them.
    this.scope.own(() => this.photos.dispose());
    void this.options.load();
  }

  private fillFrom(post: DynamicContentModel): void {
    const { content: text, constructionCase, constructionStage, constructionStageCn, imgList } = post;
    const site = constructionCase.toJson();
    // The address doubles as the name, by which PostPhotos finds a photo. As it is set from the
    // start, these photos count as sent and aren't uploaded again.
    const photos = imgList
      .filter(({ imageUrl }) => imageUrl)
      .map(({ imageId: id, imageUrl: url }) => ({ name: url, id, url }));
    this.draft.fill({ text, site, constructionStage, constructionStageCn, photos });
  }

  tapAddImage = async (): Promise<void> => {
    // The limit doesn't count the photos already here; add stops when the list is full. With 7
    // there and 5 picked, 2 are taken.
    const files = await pickPhotos({ limit: mostPhotos });
    if (!files.length) return;
    const areAllPictures = await loadManager.cover(() => this.photos.add(files));
    if (!areAllPictures) ToastManager.show('圖片無法讀取');
  };

  tapSelectConstructionCase = async (): Promise<void> => {
    const chosen = (await this.push('SelectionCasePage')) as DynamicCaseModel | undefined;
    if (chosen) this.constructionCase = chosen;
  };

  tapSelectConstructionStage = async (): Promise<void> => {
    const config = await this.options.get();
    if (!config) return;
    const stage = await chooseStage(config.construction_stage, this.constructionStageCn);
    if (!stage) return;
    // Id and name change together: the id is sent, the name is shown.
    this.constructionStage = stage.id;
    this.constructionStageCn = stage.value;
  };

  tapIssueDynamic = async (): Promise<void> => {
    const { missing } = this;
    if (missing) return ToastManager.show(missing);
    FirebaseEvent.add('FB_FBDT_ANDJ');
    // The session may end meanwhile, and take the post out of sight.
    if ((await this.uploadImages()) && !this.missing && (await this.sendPost())) this.pop(true);
  };

  /** What is still to be filled in, the first of it. */
  private get missing(): string | undefined {
    // The order is that of the questions to the user. An object without an id counts as no case,
    // because the post is sent with that id.
    if (!this.text) return '請輸入分享內容';
    if (!this.photos.list.length) return '請選擇分享圖片';
    if (!this.constructionCase?.id) return '請選擇施工案場';
    return this.constructionStage ? undefined : '請選擇施工階段';
  }

  /** What has arrived isn't sent again with the next try. */
  private async uploadImages(): Promise<boolean> {
    // Spares a changed post without new photos the upload step.
    if (this.photos.isSent) return true;
    const failed = await send(() => this.photos.send(), { text: '正在上傳...', mayStop: true });
    if (failed?.length) {
      // Places count from 1, so [2, 3] ends the message with '2、3、'.
      ToastManager.show(`圖片上傳失敗，請重試 / ${failed.map((place) => `${place}、`).join('')}`);
    }
    // An empty list means that all have arrived. Undefined, when send brings no result, is no
    // success.
    return failed?.length === 0;
  }

  private async sendPost(): Promise<boolean> {
    // Relies on tapIssueDynamic having just found nothing missing, with all photos uploaded: the
    // case is there and each photo has its address. The images keep the order shown.
    const post: PostParams = {
      content: this.text,
      case_id: this.constructionCase!.id,
      construction_stage: this.constructionStage,
      images: this.photos.list.map(({ url, id }) => ({ image_url: url, image_id: id })),
    };
    const { edited } = this;
    const reply = edited
      ? await send(() => changePost(edited.id, post), { failed: '更新發佈失敗' })
      : await send(() => publishPost(post), { text: '正在發佈...', failed: '發佈失敗' });
    // Draft and photos must outlive a failure, so they are let go only below this line.
    if (!reply) return false;
    this.draft.end();
    this.photos.forget();
    ToastManager.show(edited ? '更新發佈成功' : '發佈成功');
    notificationManager.send('OwnPostsChanged');
    return true;
  }

  /** What has been written or changed would be lost. */
  override async onBackPress(): Promise<boolean> {
    if (!this.draft.isBegun) return true;
    const mayLeave = await askToConfirm('確認退出編輯嗎？退出後會清空內容!');
    // A no leaves draft and stored photos as they were.
    if (mayLeave) {
      this.draft.clear();
      this.photos.forget();
    }
    return mayLeave;
  }
}
