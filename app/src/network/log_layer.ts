import { clock, formatDate } from '@atrio/basics';
import { logBoxE, logBoxN } from '@atrio/log_wrapper';
import {
  type ApiRequest,
  type ApiResponse,
  type Layer,
  maskSecrets,
  RequestFailure,
  urlOf,
} from '@atrio/network';
import { EnvConfig } from '../settings/env_config';

/** One exchange with the platform; without a response it failed. */
export interface HttpRecord {
  request: ApiRequest;
  response?: ApiResponse;
  startTime: number;
  endTime: number;
}

/** The developer toolbox puts its inspector here when it opens. */
export const httpInspector: { add?: (record: HttpRecord) => void } = {};

/** Writes each try of a call to the network log and hands it to the inspector. */
export const logLayer: Layer = async (request, next) => {
  const { netWorkLog, localLog } = EnvConfig;
  if (!netWorkLog && !localLog && !httpInspector.add) return next(request);

  const startTime = clock.now();
  const finish = (record: Pick<HttpRecord, 'request' | 'response'>) => {
    const finished = { ...record, startTime, endTime: clock.now() };
    httpInspector.add?.(finished);
    return getResponseLog(finished);
  };
  logBoxN(getRequestLog(request));
  try {
    const response = await next(request);
    logBoxN(finish({ request: response.request, response }));
    return response;
  } catch (failure) {
    const sent = failure instanceof RequestFailure ? failure.request : request;
    logBoxE(finish({ request: sent }));
    logBoxE(failure);
    throw failure;
  }
};

/** A request as text, its secrets masked. */
export const getRequestLog = (request: ApiRequest): string =>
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
      response?.data !== undefined && section('响应内容', textOf(request, response.data)),
    ]
      .filter(Boolean)
      .join('\n'),
  );
}

function describeRequest(request: ApiRequest): string {
  const { headers, body } = request;
  const fields = body instanceof FormData ? fieldLines(body) : body && textOf(request, body);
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

/** What people say to each other, and their phone numbers: of these only the length is told. */
const isPrivate = ({ path }: ApiRequest) => /im\/send\/message|profileMessage/.test(path);

function textOf(request: ApiRequest, data: unknown): string {
  const text = typeof data === 'string' ? data : JSON.stringify(data, null, 2);
  return isPrivate(request) ? `长度 ${text.length}` : text;
}
