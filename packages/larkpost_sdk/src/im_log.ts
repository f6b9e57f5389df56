import { clock } from '@atrio/basics';
import { logBoxE, logBoxN } from '@atrio/log_wrapper';
import { type ApiRequest, type Layer, RequestFailure } from '@atrio/network';

/** Writes down every call, but nothing that people say to each other: of texts only the length. */
export const logLayer: Layer = async (request, next) => {
  const start = clock.now();
  logBoxN(describe(request));
  const end = (status: number, length: number) =>
    `${describe(request)}\n请求时长：${clock.now() - start}ms\n状态码：${status}\n响应长度：${length}`;
  try {
    const response = await next(request);
    logBoxN(end(response.status, lengthOf(response.data)));
    return response;
  } catch (failure) {
    const isKnown = failure instanceof RequestFailure;
    logBoxE(end(isKnown ? failure.status : 0, isKnown ? lengthOf(failure.response?.data) : 0));
    logBoxE(failure);
    throw failure;
  }
};

const lengthOf = (data: unknown) => (JSON.stringify(data) ?? '').length;

const secret = /token|signature/;
const said = ['content'];

/** Exported for its test. */
export function describe({ method, baseUrl, path, query, body }: ApiRequest): string {
  const fields = [
    ...Object.entries(query),
    ...(body instanceof FormData ? body : Object.entries(body ?? {})),
  ];
  const lines = fields.map(([name, value]) => {
    if (secret.test(name)) return `${name}: ***`;
    if (said.includes(name)) return `${name}: 长度 ${String(value).length}`;
    return `${name}: ${value instanceof Blob ? `${value.size} 字节` : value}`;
  });
  return [`请求链接：${baseUrl}${path}`, `请求方式：${method}`, '请求参数：', ...lines].join('\n');
}
