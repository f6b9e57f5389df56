import { onSignOut } from '../user';

const batchSize = 80;

/**
 * What the platform is to be told when there is enough of it, or when the app leaves the screen. It goes out
 * oldest first, one batch after the other, and stays here until the platform has it.
 */
export class SendQueue<Item> {
  private items: Item[] = [];
  private isSending = false;
  private hasFailed = false;
  /** So many may stay behind. */
  private rest = batchSize;

  /** `post` answers whether the batch has arrived. */
  constructor(private readonly post: (batch: Item[]) => Promise<boolean>) {
    // What one user did is never told as the next one's.
    onSignOut(() => {
      this.items = [];
      this.hasFailed = false;
    });
  }

  add(item: Item): void {
    this.items.push(item);
    if (!this.hasFailed) void this.send();
  }

  /** Sends all there is; also the next try after a failure. */
  flush(): Promise<void> {
    this.rest = 0;
    this.hasFailed = false;
    return this.send();
  }

  private async send(): Promise<void> {
    if (this.isSending) return;
    this.isSending = true;
    while (this.items.length > this.rest && !this.hasFailed) {
      const { items } = this;
      const batch = items.slice(0, batchSize);
      if (await this.post(batch)) items.splice(0, batch.length);
      else if (items === this.items) this.hasFailed = true;
    }
    this.isSending = false;
    this.rest = batchSize;
  }
}
