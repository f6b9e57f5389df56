import { SpManager } from '@atrio/cache';
import { BaseStatusController } from '@atrio/mvc';
import { ToastManager } from '@atrio/toolkit';
import { action, observable, observableRef } from 'mobx';
import { WorksDetailItem } from '../../models/works_detail_item';
import { jsonClient, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { offerScreenshotCard } from '../../widgets/pictures';
import { WorksNeighbours } from './works_neighbours';
import { WorksPictures } from './works_pictures';

/** So many works before either end of those that are there, the next ones are asked for. */
const reserve = 3;
const maskTime = 4500;
/** Pixels beyond an end from which on a pull asks for more. */
const pullThatAsks = 25;

/** Leads from work to work through the list that one of them was opened from. */
export class WorksBrowserMultiController extends BaseStatusController {
  @observableRef accessor works: readonly WorksPictures[] = [];
  @observable accessor index = 0;
  /** Explains, once, that works lie below each other. */
  @observable accessor showMask = false;

  private readonly worksId = this.getArgument('worksId') ?? '';
  private readonly strategyName = this.getArgument('strategyName') ?? '';
  private readonly list = new WorksNeighbours(
    this.getArgument('worksRequestParams') ?? {},
    this.getArgument('worksListViewIndex') ?? 0,
    this.scope.signal,
  );

  private get current(): WorksPictures | undefined {
    return this.works[this.index];
  }

  override onInit(): void {
    const { strategyName } = this;
    offerScreenshotCard(this.scope, { picture: () => this.current?.picture, page: 'AT', strategyName });
  }

  override onReady(): void {
    void this.loadFirstWorks();
    if (!SpManager.getBool('WorkDetailViewGifMask', true)) return;
    SpManager.setBool('WorkDetailViewGifMask', false);
    this.showMask = true;
    this.scope.after(maskTime, this.onMaskTap);
  }

  override onRetry(): void {
    this.toLoading();
    void this.loadFirstWorks();
  }

  /** The list has moved on since the work was opened from it when that isn't where it was: it then comes first. */
  private async loadFirstWorks(): Promise<void> {
    try {
      const works = (await this.list.load('after')) ?? [];
      const isEntry = ({ id }: WorksDetailItem) => `${id}` === this.worksId;
      if (!works.some(isEntry)) works.unshift(this.getArgument('worksData') ?? (await this.loadEntry()));
      this.works = works.map((work) => this.picturesOf(work, isEntry(work)));
      this.index = works.findIndex(isEntry);
      this.toContent();
      this.countLook();
      void this.loadNeighbours();
    } catch {
      if (!this.scope.signal.aborted) this.toError();
    }
  }

  private async loadEntry(): Promise<WorksDetailItem> {
    const params = { workID: this.worksId };
    const bind = this.scope.signal;
    return new WorksDetailItem(
      (await jsonClient.request('GET', 'hyperf/works/:workID', { params, bind })).data,
    );
  }

  private picturesOf(work: WorksDetailItem, isEntry = false): WorksPictures {
    const index = isEntry ? (this.getArgument('worksPageViewIndex') ?? 0) : 0;
    return new WorksPictures(work, index, this.strategyName);
  }

  private async loadNeighbours(): Promise<void> {
    const isNearStart = this.index < reserve && !this.list.hasEnded('before');
    const isNearEnd = this.index >= this.works.length - reserve && !this.list.hasEnded('after');
    if (!isNearStart && !isNearEnd) return;
    try {
      const works = await this.list.load(isNearStart ? 'before' : 'after');
      if (!works) return; // on their way already
      const known = new Set(this.works.map(({ work }) => work.id));
      const others = works.filter(({ id }) => !known.has(id)).map((work) => this.picturesOf(work));
      this.add(others, isNearStart);
      void this.loadNeighbours();
    } catch (failure) {
      tellFailure(failure, '數據載入失敗!');
    }
  }

  @action private add(others: readonly WorksPictures[], inFront: boolean): void {
    this.works = inFront ? [...others, ...this.works] : [...this.works, ...others];
    if (inFront) this.index += others.length;
  }

  private countLook(): void {
    const { work, picture } = this.current!;
    statisticsVisit.workVisit(`${work.id}`, { source: 'switch' });
    if (picture) statisticsVisit.imageVisit(`${picture.id}`);
    this.current!.countLook();
  }

  onPageChanged = (index: number): void => {
    FirebaseEvent.add(index > this.index ? 'AT_TPXH_N' : 'AT_TPSH_N');
    FirebaseEvent.add('AT_TPSXHD_N');
    this.index = index;
    this.countLook();
    void this.loadNeighbours();
  };

  onPull = (distance: number, isLetGo: boolean): void => {
    if (!isLetGo) return;
    if (distance > pullThatAsks && this.list.hasEnded('after')) ToastManager.show('當前是最後一個案例咯');
    if (distance < -pullThatAsks && this.list.hasEnded('before')) ToastManager.show('當前是第一個案例哦');
  };

  onMaskTap = (): void => {
    this.showMask = false;
  };

  onCloseIconTap = (): void => {
    FirebaseEvent.add('AT_HTANDJ_N');
    this.navigationPop();
  };
}
