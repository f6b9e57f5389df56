// Pictures that users sent, by id.

import { newId } from './new_id';
import { perRun, type Run } from './run';

type Upload = { type: string; bytes: Uint8Array; uploadedBy: number; width: number; height: number };

/** So many are kept; the oldest go first. */
const capacity = 300;

export const uploads = perRun(() => new Map<number, Upload>());

export function keepUpload(run: Run, upload: Upload): number {
  const kept = uploads(run);
  const id = newId(run);
  kept.set(id, upload);
  if (kept.size > capacity) kept.delete(kept.keys().next().value!);
  return id;
}

export function dropUploadsOf(run: Run, userID: number): void {
  for (const [id, { uploadedBy }] of uploads(run)) if (uploadedBy === userID) uploads(run).delete(id);
}
