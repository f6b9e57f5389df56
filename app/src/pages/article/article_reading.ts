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

const secondsSince = (time: number) => Math.trunc((clock.now() - time) / 1000);

/** How long an article is read, whether to its end, and what its reader then does. */
export class ArticleReading {
  /** The end of the text has come into view. */
  isReadComplete = false;
  private stayStartTime = clock.now();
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

  /** The reader is back in the app. */
  resume(): void {
    this.stayStartTime = clock.now();
  }

  /** Something has covered the article. */
  interrupt(): void {
    this.viewEvent.timestamps = clock.now();
  }

  /** The reader leaves the app: nobody knows whether they come back. */
  report(): void {
    const time = secondsSince(this.stayStartTime);
    this.logAd({ STAY_TIME: time });
    this.viewEvent.event_value = time;
    esEvent.saveBehavior(this.viewEvent);
    void esEvent.sendBehaviors();
    const params = { article_id: this.articleId, time, complete: this.isReadComplete };
    void quietly(jsonClient.post('api/app/v1/article/readCompleteRate', { params }));
  }

  sendAdEvent = (CONVERSION: AdUserAction): void => {
    this.logAd({ CONVERSION, STAY_TIME: secondsSince(this.viewEvent.timestamps) });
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
