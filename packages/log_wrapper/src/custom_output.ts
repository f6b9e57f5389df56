import { clock } from '@atrio/basics';
import { type Level, withoutColors } from './levels';
import type { LogOutput } from './log_wrapper';

/** Adds a text to the end of the file at `path`, which it makes when it is missing. */
type AppendToFile = (path: string, text: string) => Promise<void>;

/**
 * Writes the records to the file of the day on which the app was started, without colours.
 * What comes within a second is written in one go, in order; nothing is opened before there is something to write.
 */
export class CustomOutput implements LogOutput {
  private readonly path = dayFile(clock.date());
  private waiting: string[] = [];
  private isWriting = false;

  constructor(private readonly append: AppendToFile = appendToPrivateFile) {}

  output({ lines }: { level: Level; lines: string[] }): void {
    this.waiting.push(...lines);
    if (!this.isWriting) void this.write();
  }

  private async write(): Promise<void> {
    this.isWriting = true;
    while (this.waiting.length) {
      await clock.wait(1000);
      const text = this.waiting.splice(0).map(withoutColors).join('\n');
      // A log that cannot be written must not become an error that is logged.
      await this.append(this.path, `${text}\n`).catch(() => {});
    }
    this.isWriting = false;
  }
}

const dayFile = (date: Date) => `log/${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}.txt`;

/** Appends in the app's own folder, which the browser keeps for it. */
async function appendToPrivateFile(path: string, text: string): Promise<void> {
  const folders = path.split('/');
  const name = folders.pop()!;
  let folder = await navigator.storage.getDirectory();
  for (const each of folders) folder = await folder.getDirectoryHandle(each, { create: true });
  const file = await folder.getFileHandle(name, { create: true });
  const writer = await file.createWritable({ keepExistingData: true });
  await writer.write({ type: 'write', position: (await file.getFile()).size, data: text });
  await writer.close();
}
