import type { Call } from './call';

/** The picker of boards asks for all at once, so many at most. */
const largestPage = 1000;

/** The page that the call asks for. The one after the last is empty, which is how the client sees the end. */
export function pageOf<T, R>({ fields }: Call, items: T[], reply: (item: T) => R, usualSize = 10) {
  const page = Math.max(1, fields.int('page'));
  const asked = fields.int('per_page') || fields.int('perPage') || usualSize;
  const size = Math.min(largestPage, Math.max(1, asked));
  const data = items.slice((page - 1) * size, page * size).map(reply);
  const pagination = {
    total: items.length,
    count: data.length,
    per_page: size,
    current_page: page,
    total_pages: Math.ceil(items.length / size),
  };
  return { data, meta: { pagination } };
}
