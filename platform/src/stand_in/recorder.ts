import { perRun, type Run } from '../core/run';

/** What an outside service (analytics, crash reports, performance, push) or the statistics were told. */
type Note = { service: string; event: string; data: unknown; at: number };

const capacity = 5000;
const notes = perRun((): Note[] => []);

export function addNote(run: Run, service: string, event: string, data: unknown): void {
  const all = notes(run);
  all.push({ service, event, data, at: run.now() });
  if (all.length > capacity) all.splice(0, capacity / 10);
}

/** Oldest first. */
export function notesOf(run: Run, service: string): Note[] {
  return notes(run).filter((note) => !service || note.service === service);
}

export function dropNotes(run: Run): void {
  notes(run).length = 0;
}
