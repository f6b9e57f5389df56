import { SpManager } from '@atrio/cache';
import { BaseController, RecordLoader, ToastManager } from '@atrio/toolkit';
import { action, observable, observableRef } from 'mobx';
import { loadWork } from '../../models/load_work';
import type { WorksDetailItem } from '../../models/works_detail_item';
import { tellFailure } from '../../network';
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
export class WorksBrowserMultiController extends BaseController<'WorksBrowserMultiPage'> {
  /** The tapped work; after a sign-in the one in view, which may be liked or kept by the user. */
  override readonly waitsFor = new RecordLoader(
    (bind) => loadWork(`${this.current?.work.id ?? this.worksId}`, bind),
    (work) => this.show(work),
  );
  @observableRef accessor works: readonly WorksPictures[] = [];
  @observable accessor index = 0;
  /** Explains, once, that works lie below each other. */
  @observable accessor showMask = false;

  private readonly worksId = this.args.worksId;
  private readonly strategyName = this.args.strategyName ?? '';
  private readonly list = new WorksNeighbours(
    this.args.worksRequestParams ?? {},
    this.args.worksListViewIndex ?? 0,
    this.scope.signal,
  );

  private get current(): WorksPictures | undefined {
    return this.works[this.index];
  }

  override onInit(): void {
    const { strategyName } = this;
    this.waitsFor.record = this.args.worksData;
    offerScreenshotCard(this.scope, { picture: () => this.current?.picture, page: 'AT', strategyName });
  }

  override onReady(): void {
    const work = this.args.worksData;
    if (work) this.show(work);
    if (!SpManager.getBool('WorkDetailViewGifMask', true)) return;
    SpManager.setBool('WorkDetailViewGifMask', false);
    this.showMask = true;
    this.scope.after(maskTime, this.onMaskTap);
  }

  /** The tapped work is there first, its neighbours come around it. */
  private show(work: WorksDetailItem): void {
    const known = this.works.find((pictures) => pictures.work.id === work.id);
    if (known) {
      known.work = work;
      return;
    }
    this.works = [new WorksPictures(work, this.args.worksPageViewIndex ?? 0, this.strategyName)];
    this.countLook();
    void this.loadNeighbours();
  }

  private async loadNeighbours(): Promise<void> {
    const isNearEnd = this.index >= this.works.length - reserve && !this.list.hasEnded('after');
    const isNearStart = this.index < reserve && !this.list.hasEnded('before');
    if (!isNearEnd && !isNearStart) return;
    try {
      const works = await this.list.load(isNearEnd ? 'after' : 'before');
      if (!works) return; // others are on their way
      const place = works.findIndex(({ id }) => `${id}` === this.worksId);
      if (place >= 0) this.add(works.slice(0, place), works.slice(place + 1));
      else if (isNearEnd) this.add([], works);
      else this.add(works, []);
      void this.loadNeighbours();
    } catch (failure) {
      tellFailure(failure, '數據載入失敗!');
    }
  }

  /** The list may have moved on meanwhile: each work is shown once. */
  @action private add(before: readonly WorksDetailItem[], after: readonly WorksDetailItem[]): void {
    const known = new Set(this.works.map(({ work }) => work.id));
    const others = (works: readonly WorksDetailItem[]) =>
      works.filter(({ id }) => !known.has(id)).map((work) => new WorksPictures(work, 0, this.strategyName));
    const inFront = others(before);
    this.works = [...inFront, ...this.works, ...others(after)];
    this.index += inFront.length;
  }

  private countLook(): void {
    const { work, picture } = this.current!;
    // The page from which the pictures were opened has counted its own work.
    if (`${work.id}` !== `${this.args.worksData?.id}`)
      statisticsVisit.workVisit(`${work.id}`, { source: 'switch' });
    if (picture) statisticsVisit.imageVisit(`${picture.id}`);
    this.current!.countLook();
  }

  onPageChanged = (index: number): void => {
    if (index === this.index) return;
    FirebaseEvent.add(index > this.index ? 'AT_TPXH_N' : 'AT_TPSH_N');
    FirebaseEvent.add('AT_TPSXHD_N');
    this.index = index;
    this.countLook();
    void this.loadNeighbours();
  };

  onPull = (distance: number, isLetGo: boolean): void => {
    if (!isLetGo || Math.abs(distance) < pullThatAsks) return;
    const direction = distance > 0 ? 'after' : 'before';
    if (!this.list.hasEnded(direction)) void this.loadNeighbours();
    else ToastManager.show(direction === 'after' ? '當前是最後一個案例咯' : '當前是第一個案例哦');
  };

  onMaskTap = (): void => {
    this.showMask = false;
  };

  onCloseIconTap = (): void => {
    FirebaseEvent.add('AT_HTANDJ_N');
    this.pop();
  };
}
