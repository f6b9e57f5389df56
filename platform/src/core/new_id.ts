import { perRun, type Run } from './run';

/** Above all ids that a world starts with. */
const lastIds = perRun(() => ({ last: 100_000 }));

/** The id of something new, of whatever kind. None is given twice, also not after a deletion. */
export const newId = (run: Run): number => ++lastIds(run).last;
