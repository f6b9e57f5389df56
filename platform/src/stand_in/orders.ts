import { FileReply, pathMatcher } from '../core/endpoint';
import { perRun, type Run } from '../core/run';

/** A test's order for the next answers to a path: late, failing, cut off or nonsense. */
export type Order = {
  /** Without "/" at the start; ":id" stands for any segment, "*" at the end for anything. */
  path: string;
  /** Any, when it isn't given. */
  method?: string;
  /** How many answers it holds for; "always" until the next reset. */
  times?: number | 'always';
  /** Milliseconds. The call itself is carried out at once. */
  delay?: number;
  /** With a status or a body the call isn't carried out. A text is sent as it stands. */
  status?: number;
  body?: unknown;
  /** The connection breaks in the middle of the answer. */
  isCut?: boolean;
  /** It breaks before the answer. */
  isLost?: boolean;
};

type Standing = { order: Order; left: number; matches: (path: string) => unknown };

const standing = perRun((): Standing[] => []);

export function addOrder(run: Run, order: Order): void {
  const { path, times = 1 } = order;
  const left = times === 'always' ? Number.POSITIVE_INFINITY : times;
  standing(run).push({ order, left, matches: pathMatcher(path.replace(/^\//, '')) });
}

/** The oldest order for this call, which is used up by it. */
export function takeOrder(run: Run, method: string, path: string): Order | undefined {
  const orders = standing(run);
  const index = orders.findIndex(
    ({ order, matches }) => (order.method ?? method) === method && matches(path) !== undefined,
  );
  if (index < 0) return undefined;
  const found = orders[index];
  found.left--;
  if (found.left <= 0) orders.splice(index, 1);
  return found.order;
}

/** The orders that still wait for their calls. */
export function openOrders(run: Run): Order[] {
  return standing(run).map(({ order }) => order);
}

export function dropOrders(run: Run): void {
  standing(run).length = 0;
}

export function isWholeAnswer(order: Order): boolean {
  return order.status !== undefined || order.body !== undefined;
}

export function orderedReply({ body }: Order): unknown {
  if (typeof body !== 'string') return body;
  return new FileReply(body.startsWith('<') ? 'text/html' : 'application/json', body);
}
