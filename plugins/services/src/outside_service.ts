import { clock } from '@atrio/basics';
import { logW } from '@atrio/log_wrapper';

/**
 * A service of others that is told things and answers nothing. Its software is loaded when there is
 * something to tell; while none is connected, the stand-in platform writes down what it would have been told.
 */
export class OutsideService<Sdk> {
  private load?: () => Promise<Sdk>;
  private sdk?: Promise<Sdk>;

  constructor(private readonly name: string) {}

  /** Called at the start, when the settings of the real service are given. */
  connect(load: () => Promise<Sdk>): void {
    this.load = load;
    this.sdk = undefined;
  }

  /** Never fails and never waits: statistics must not disturb the app. */
  tell(event: string, data: unknown, call: (sdk: Sdk) => void): void {
    if (this.load) {
      this.sdk ??= this.loadLater(this.load);
      this.sdk.then(call).catch(() => {});
    } else {
      record({ service: this.name, event, data });
    }
  }

  /** The first screen goes first; what is told in the meantime waits. */
  private async loadLater(load: () => Promise<Sdk>): Promise<Sdk> {
    await clock.wait(1000);
    try {
      return await load();
    } catch (error) {
      logW(`No ${this.name}: ${error}`);
      // It may just be the network; the next thing to tell tries again.
      this.sdk = undefined;
      throw error;
    }
  }
}

interface Note {
  service: string;
  event: string;
  data: unknown;
}

let notes: Note[] = [];
let hasRecorder = true;

function record(note: Note): void {
  if (!hasRecorder || !globalThis.location) return;
  notes.push(note);
  if (notes.length === 1) clock.after(500, () => requestIdleCallback(sendNotes, { timeout: 1000 }));
}

async function sendNotes(): Promise<void> {
  const body = JSON.stringify(notes);
  notes = [];
  const headers = { 'content-type': 'application/json' };
  const reply = await fetch('/_stand_in/record', { method: 'POST', headers, body, keepalive: true }).catch(
    () => {},
  );
  // A real platform keeps no such record; don't ask it again.
  if (reply?.status === 404) hasRecorder = false;
}
