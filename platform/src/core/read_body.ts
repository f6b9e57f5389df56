/*
 * Collects a call's body up to a limit that depends on its content type, then parses JSON,
 * URL-encoded pairs or multipart form data into one object of fields. An empty body gives no
 * fields, whatever its type. What fails to parse is refused with 400, another type with 415.
 */
import type { IncomingMessage } from 'node:http';
import { ApiError } from './api_error';
import { groupPairs, isTooDeep } from './call_fields';

const MB = 1024 * 1024;
const bodyLimit = { upload: 12 * MB, other: MB };

/** The fields in a call's body. */
export async function readBody(request: IncomingMessage): Promise<object> {
  const type = request.headers['content-type'] ?? '';
  const isUpload = type.startsWith('multipart/form-data');
  const bytes = await readBytes(request, isUpload ? bodyLimit.upload : bodyLimit.other);
  if (bytes.length === 0) return {};
  try {
    if (type.startsWith('application/json')) {
      // Object() turns a bare null into {} and boxes other primitives, so the result is an object
      // in each case.
      const value = Object(JSON.parse(bytes.toString()));
      if (!isTooDeep(value)) return value;
      throw new ApiError(400, '請求格式不正確');
    }
    if (type.startsWith('application/x-www-form-urlencoded')) {
      return groupPairs(new URLSearchParams(bytes.toString()));
    }
    if (isUpload) {
      const form = await new Response(new Uint8Array(bytes), {
        headers: { 'content-type': type },
      }).formData();
      return groupPairs(form);
    }
  } catch (error) {
    throw error instanceof ApiError ? error : new ApiError(400, '請求格式不正確');
  }
  throw new ApiError(415, '不支援的請求格式');
}

async function readBytes(request: IncomingMessage, limit: number): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let length = 0;
  // Left early, the request must stay open: the refusal still has to reach the client.
  for await (const chunk of request.iterator({ destroyOnReturn: false })) {
    length += chunk.length;
    // The chunk that crosses the limit is counted but not kept; the length then tells the code
    // below which way the loop ended.
    if (length > limit) break;
    chunks.push(chunk);
  }
  if (length <= limit) return Buffer.concat(chunks);
  // The next call on this connection comes behind the rest.
  request.resume();
  throw new ApiError(413, '上傳的內容太大了');
}
