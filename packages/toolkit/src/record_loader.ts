import { computed, observable, observableRef, runInAction } from 'mobx';
import { occasions } from './occasions';
import { PageScope } from './page_scope';
import { LatestRequest, type Outcome } from './paged_loader';
import { watchPresence } from './presence';

type RecordStatus = 'loading' | 'content' | 'error';

/**
 * One record of the server, the sister of `PagedLoader`. That it could not be had is a status of its own, never
 * "there is none". A page's loader asks again by itself: for what failed when the platform is back and when
 * somebody comes back to the page, and for everything after a sign-in, since it may say "liked by you".
 */
export class RecordLoader<Answer> {
  /** Nothing until the first answer; later ones take its place. */
  @observableRef accessor record: Answer | undefined;
  @observable accessor isLoading = false;
  /** Why the newest request got no answer. */
  @observableRef accessor failure: unknown;

  private readonly latest = new LatestRequest();
  private readonly isOfPage = PageScope.making !== undefined;
  private stopWatching = () => {};

  constructor(
    private readonly load: (signal: AbortSignal) => Promise<Answer>,
    /** Told of each record once it is here. */
    private readonly didLoad?: (record: Answer, isFirst: boolean) => void,
    /** Suggestions, which are others each time: who signs in finds those that were there. */
    { isPicked = false } = {},
  ) {
    const scope = PageScope.making;
    if (!scope) return;
    const retry = () => void this.retry();
    scope.own(() => this.cancel());
    scope.own(occasions.signedIn(() => (isPicked ? retry() : this.hasAsked && void this.refresh())));
    if (scope.layer) scope.own(watchPresence(scope.layer, (isThere) => isThere && retry()));
  }

  @computed get status(): RecordStatus {
    if (this.record !== undefined) return 'content';
    return this.hasFailed ? 'error' : 'loading';
  }

  get hasFailed(): boolean {
    return this.failure !== undefined && !this.isLoading;
  }

  /** Loads the record, unless somebody has asked for it or put it here already. */
  begin(): void {
    if (!this.hasAsked) void this.refresh();
  }

  /** Loads the record, also anew; what is here stays until the answer. */
  async refresh(): Promise<Outcome<Answer>> {
    this.stopWatching();
    this.isLoading = true;
    const outcome = await this.latest.run(this.load);
    if (outcome === 'superseded') return outcome;
    const isFirst = this.record === undefined;
    runInAction(() => {
      this.isLoading = false;
      this.failure = 'error' in outcome ? outcome.error : undefined;
      if ('answer' in outcome) this.record = outcome.answer;
    });
    if ('answer' in outcome) this.didLoad?.(outcome.answer, isFirst);
    // Only now: the platform is asked again and again whether it is there.
    else if (this.isOfPage) this.stopWatching = occasions.platformIsBack(() => void this.retry());
    return outcome;
  }

  /** Asks again for what could not be had, and for nothing else. */
  async retry(): Promise<void> {
    if (this.hasFailed) await this.refresh();
  }

  /** Drops the request on its way; the record stays. */
  cancel(): void {
    this.stopWatching();
    this.latest.cancel();
    this.isLoading = false;
  }

  /** Forgets everything, for a wholly different question. */
  reset(): void {
    this.cancel();
    this.record = this.failure = undefined;
  }

  private get hasAsked(): boolean {
    return this.record !== undefined || this.failure !== undefined || this.isLoading;
  }
}
