// The platform tells all times as they are in Taiwan.

const hoursAhead = 8;

const parts = (time: number) => new Date(time + hoursAhead * 3_600_000).toISOString();

/** "2026-03-08" */
export const day = (time: number): string => parts(time).slice(0, 10);

/** "2026-03-08 21:30:00" */
export const dayAndTime = (time: number): string => parts(time).slice(0, 19).replace('T', ' ');
