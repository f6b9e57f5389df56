import { formatDate } from '@atrio/basics';
import { type HttpRecord, maskMembers, maskSecrets, urlOf } from '@atrio/network';
import { observable } from 'mobx';

/** An exchange as the inspector shows it: without secrets, so that none is copied, either. */
export class HttpEntry {
  @observable accessor isExpand = false;

  readonly method: string;
  /** 0 without an answer. */
  readonly status: number;
  /** Such as 9:05:07. */
  readonly startTime: string;
  /** In milliseconds. */
  readonly duration: number;

  private readonly address: string;
  private readonly details: HttpDetails;

  /** Keeps what is shown, and nothing else of the call: neither its page nor the files of an upload. */
  constructor(
    readonly id: number,
    { request, response, startTime, endTime }: HttpRecord,
  ) {
    this.method = request.method;
    this.status = response?.status ?? 0;
    this.startTime = formatDate(new Date(startTime), 'HH:mm:ss').replace(/^0/, '');
    this.duration = endTime - startTime;
    this.address = urlOf(request);
    this.details = {
      requestData: request.body instanceof FormData ? fieldsOf(request.body) : request.body,
      requestHeaders: Object.fromEntries(request.headers),
      responseData: response?.data,
      responseHeaders: Object.fromEntries(response?.headers ?? []),
    };
  }

  /** As people read it. What is encoded may hide a secret, and what is decoded may show one. */
  get uri(): string {
    const masked = maskSecrets(this.address);
    try {
      return maskSecrets(decodeURIComponent(masked));
    } catch {
      return masked;
    }
  }

  /** Long answers take their time: for one that is opened, not for each that arrives. */
  readDetails(): HttpDetails {
    return maskMembers(this.details) as HttpDetails;
  }
}

type HttpDetails = {
  requestData?: unknown;
  requestHeaders: Record<string, string>;
  responseData?: unknown;
  responseHeaders: Record<string, string>;
};

/** Of files their names. */
const fieldsOf = (form: FormData) =>
  Object.fromEntries([...form].map(([name, value]) => [name, value instanceof File ? value.name : value]));
