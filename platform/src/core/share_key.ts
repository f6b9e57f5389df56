import { createHmac, randomBytes } from 'node:crypto';
import { perRun, type Run } from './run';

const secret = perRun(() => randomBytes(32));

/** Stands in the link to something that only whoever has the link may see: nobody can guess it. */
export const shareKey = (run: Run, shared: string): string =>
  createHmac('sha256', secret(run)).update(shared).digest('hex').slice(0, 32);
