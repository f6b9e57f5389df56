import { clock } from '@atrio/basics';
import { ESEventModel } from '../../models/es_event_model';
import { jsonClient, quietly } from '../../network';
import { AdEvent, type AdEventParams, type AdUserAction } from '../../statistics/ad_event';
import { esEvent } from '../../statistics/es_event';
import { ArticleDetailBean } from './article_detail_bean';

const articlePage = '405';

/** What happened on the page of an article, for the behaviour log. */
export const articleEvent = (articleId: string, event: Partial<ESEventModel>): ESEventModel =>
  new ESEventModel({ page_type: articlePage, page_id: articleId, ...event });

/** How long an article is read, whether to its end, and what its reader then does. */
export class ArticleReading {
  /** The end of the text has come into view. */
  isReadComplete = false;
  /** In milliseconds, until the reader last turned to something else. */
  private earlier = 0;
  private since: number | undefined = clock.now();
  private readonly viewEvent: ESEventModel;

  constructor(
    private readonly articleId: string,
    /** Nothing before it has been loaded. */
    private readonly article: () => ArticleDetailBean | undefined,
  ) {
    this.viewEvent = articleEvent(articleId, {
      source_type: articlePage,
      source_id: articleId,
      event_category: 'article',
      event_action: 'view',
    });
  }

  private get seconds(): number {
    return Math.trunc((this.earlier + (this.since === undefined ? 0 : clock.now() - this.since)) / 1000);
  }

  /** The article is in front, or something else is. */
  readonly follow = (isThere: boolean): void => {
    if (!isThere && this.since !== undefined) this.earlier += clock.now() - this.since;
    this.since = isThere ? clock.now() : undefined;
  };

  /** The reader leaves the app: nobody knows whether they come back. */
  report(): void {
    const { seconds: time, since } = this;
    this.earlier = 0;
    this.since = undefined;
    if (since === undefined && !time) return; // another page was in front all the while
    this.logAd({ STAY_TIME: time });
    this.viewEvent.event_value = time;
    esEvent.saveBehavior(this.viewEvent);
    void esEvent.sendBehaviors();
    const params = { article_id: this.articleId, time, complete: this.isReadComplete };
    void quietly(jsonClient.post('api/app/v1/article/readCompleteRate', { params }));
  }

  sendAdEvent = (CONVERSION: AdUserAction): void => {
    this.logAd({ CONVERSION, STAY_TIME: this.seconds });
  };

  private logAd(event: AdEventParams): void {
    const { company, houseInfo, labels } = this.article() ?? new ArticleDetailBean();
    AdEvent.logEvent('VIEW_ARTICLE', {
      COMPANY: company.name,
      KIND: houseInfo.kindCn,
      PATTERN: houseInfo.patternCn,
      ACREAGE: houseInfo.sizeCn,
      LABEL: `[${labels.join(', ')}]`,
      ...event,
    });
  }
}
