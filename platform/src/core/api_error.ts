/** A refusal that the client's user may read. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** 422: the call is well-formed, but what it asks for can't be done. */
export function refuse(message: string): never {
  throw new ApiError(422, message);
}

export function notFound(message = '找不到這項內容'): never {
  throw new ApiError(404, message);
}
