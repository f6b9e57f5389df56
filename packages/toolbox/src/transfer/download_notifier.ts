import { clock } from '@atrio/basics';
import { saveFile } from '@atrio/plugins';
import { observable, runInAction } from 'mobx';
import type { FileMessage } from './messages';
import { showToast } from './toast_util';

/** Milliseconds between two looks at how far it has come. */
const step = 250;

/** Fetches a received file into the browser's downloads, and tells how far it has come. */
export class DownloadNotifier {
  /** From 0 to 1. */
  @observable accessor progress = 0;
  /** What comes in a second. */
  @observable accessor speed = '0';
  /** Bytes that are there. */
  @observable accessor count = 0;
  private running?: AbortController;

  constructor(private readonly message: FileMessage) {}

  /** A second tap doesn't begin a second one. */
  download = async (): Promise<void> => {
    if (this.running) return;
    this.running = new AbortController();
    const { signal } = this.running;
    try {
      saveFile(await this.load(signal), this.message.fileName);
    } catch {
      if (!signal.aborted) showToast('下载失败，请检查网络后重试');
    }
    this.running = undefined;
  };

  stop(): void {
    this.running?.abort();
  }

  private async load(signal: AbortSignal): Promise<Blob> {
    // A sender that can't be reached has no whole address, and the app's own server would answer instead.
    const reply = await fetch(new URL(this.message.link), { signal });
    if (!reply.ok) throw new Error(`No file: ${reply.status}`);
    const size = Number(reply.headers.get('content-length'));
    const reader = reply.body!.getReader();
    // Pieces of a blob don't stay in the page's memory.
    const pieces: Blob[] = [];
    let count = 0;
    let last = { time: clock.now(), count };
    this.tell(0, size, 0);
    for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
      pieces.push(new Blob([piece.value]));
      count += piece.value.length;
      const time = clock.now();
      if (time - last.time < step) continue;
      this.tell(count, size, ((count - last.count) / (time - last.time)) * 1000);
      last = { time, count };
    }
    this.tell(count, count, 0);
    return new Blob(pieces);
  }

  private tell(count: number, size: number, bytesPerSecond: number) {
    runInAction(() => {
      this.count = count;
      this.progress = size ? count / size : 0;
      this.speed = bytesPerSecond ? `${(bytesPerSecond / 2 ** 20).toFixed(1)}MB` : '0';
    });
  }
}
