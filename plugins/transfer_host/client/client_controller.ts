import { random } from '@atrio/basics';
import { deviceName } from '@atrio/toolbox/transfer/device_name';
import { FileMessage, getFileSize, type ShownMessage } from '@atrio/toolbox/transfer/messages';
import { VisitedRoom } from '@atrio/toolbox/transfer/visited_room';
import { observable, observableRef } from 'mobx';

/** A message on the page. */
export class Item {
  /** From 0 to 1 while a file of this device is sent. */
  @observable accessor progress = 1;
  @observable accessor failure = '';
  /** For a file of this device that hasn't arrived. */
  retry = (): void => {};

  constructor(
    readonly message: ShownMessage,
    readonly isOwn: boolean,
  ) {}
}

/** What somebody does who has opened the room's address in a browser. */
export class ClientController {
  @observableRef accessor items: readonly Item[] = [];
  @observable accessor isDragging = false;

  private readonly device = { id: ownId(), name: deviceName(navigator.userAgent) };
  readonly room = new VisitedRoom(this.device, (message) =>
    // After a reload the own ones come back, too.
    this.add(new Item(message, message.deviceId === this.device.id)),
  );

  get roomName(): string {
    return this.room.peers[0]?.name ?? '';
  }

  /** Tries until the room answers. */
  join = async (): Promise<void> => {
    while (!(await this.room.join(location.origin)))
      await new Promise((resolve) => setTimeout(resolve, 1000));
  };

  sendText(text: string): void {
    if (text.trim()) this.add(new Item(this.room.sendText(text), true));
  }

  /** One after another, each with its progress. */
  async sendFiles(files: Iterable<File>): Promise<void> {
    const waiting = Array.from(files, (file) => {
      const facts = { deviceId: this.device.id, fileName: file.name, fileSize: getFileSize(file.size) };
      const message = new FileMessage(facts);
      message.url = URL.createObjectURL(file);
      const item = new Item(message, true);
      item.progress = 0;
      item.retry = () => void this.sendFile(file, item);
      this.add(item);
      return { file, item };
    });
    for (const { file, item } of waiting) await this.sendFile(file, item);
  }

  private async sendFile(file: File, item: Item) {
    item.failure = '';
    item.progress = 0;
    try {
      await this.room.offerFile(file, (share) => {
        item.progress = share;
      });
      item.progress = 1;
    } catch (error) {
      item.failure = (error as Error).message;
    }
  }

  private add(item: Item) {
    this.items = [...this.items, item];
  }
}

/** Kept, so that a reload makes nobody new. */
function ownId(): string {
  const id = localStorage.getItem('deviceId') ?? random.id();
  localStorage.setItem('deviceId', id);
  return id;
}
