import { clock, formatDate } from '@atrio/basics';
import { logBoxE, logBoxN } from '@atrio/log_wrapper';
import {
  type ApiRequest,
  type ApiResponse,
  type HttpRecord,
  type Layer,
  maskSecrets,
  RequestFailure,
  urlOf,
} from '@atrio/network';
import { EnvConfig } from '../settings/env_config';
import { httpInspector } from './log_layer';

/** Writes one try of a call to the log and hands it to the inspector. */
export const logExchange: Layer = async (request, next) => {
  const { netWorkLog, localLog } = EnvConfig;
  const startTime = clock.now();
  const finish = (sent: ApiRequest, response?: ApiResponse): HttpRecord => {
    const record = { ...withoutPrivate(sent, response), startTime, endTime: clock.now() };
    httpInspector.add?.(record);
    return record;
  };
  // A text that nobody reads isn't written: a long answer takes its time.
  if (netWorkLog) logBoxN(getRequestLog(withoutPrivate(request).request));
  try {
    const response = await next(request);
    const record = finish(response.request, response);
    if (netWorkLog) logBoxN(getResponseLog(record));
    return response;
  } catch (failure) {
    const isKnown = failure instanceof RequestFailure;
    const record = isKnown ? finish(failure.request, failure.received) : finish(request);
    if (localLog) {
      logBoxE(getResponseLog(record));
      logBoxE(failure);
    }
    throw failure;
  }
};

/** What people write to each other, and what they tell companies of themselves: of these only the length is told. */
const privatePaths =
  /im\/send\/message|profileMessage|newUserProfiles|clues\/(consult|last_message|messages\/list$)/;

function withoutPrivate(
  request: ApiRequest,
  response?: ApiResponse,
): Pick<HttpRecord, 'request' | 'response'> {
  if (!privatePaths.test(request.path)) return { request, response };
  return {
    request: { ...request, body: request.body && { 长度: lengthOf(request.body) } },
    response: response && { ...response, data: `长度 ${lengthOf(response.data)}` },
  };
}

const lengthOf = (data: unknown) => (JSON.stringify(data) ?? '').length;

/** A request as text, its secrets masked. */
const getRequestLog = (request: ApiRequest): string =>
  maskSecrets(`请求链接：${urlOf(request)}\n请求方式：${request.method}\n${describeRequest(request)}`);

/** An exchange as text, its secrets masked. */
export function getResponseLog({ request, response, startTime, endTime }: HttpRecord): string {
  return maskSecrets(
    [
      `请求时间：${formatDate(new Date(startTime), 'yyyy-MM-dd HH:mm:ss.SSS')}`,
      `请求链接：${urlOf(request)}`,
      `请求方式：${request.method}`,
      `请求时长：${endTime - startTime}ms`,
      `状态码：${response?.status ?? 0}\n`,
      describeRequest(request),
      response && section('响应头部', headerLines(response.headers)),
      response?.data !== undefined && section('响应内容', textOf(response.data)),
    ]
      .filter(Boolean)
      .join('\n'),
  );
}

function describeRequest({ headers, body }: ApiRequest): string {
  const fields = body instanceof FormData ? fieldLines(body) : body && textOf(body);
  return section('请求头部', headerLines(headers)) + section('请求参数', fields ?? '');
}

const section = (title: string, text: string) => text && `${title}：\n${text}\n`;

const headerLines = (headers: Headers) => [...headers].map(([name, value]) => `${name}: ${value}`).join('\n');

/** The texts of an upload, not its files. */
const fieldLines = (form: FormData) =>
  [...form]
    .filter(([, value]) => typeof value === 'string')
    .map(([name, value]) => `${name}: ${value}`)
    .join('\n');

const textOf = (data: unknown) => (typeof data === 'string' ? data : JSON.stringify(data, null, 2));
