import { permissions } from '@atrio/plugins';
import { swallowTaps, watchLifecycle } from '@atrio/toolkit';
import { observable, observableRef, observableShallow } from 'mobx';
import { DownloadNotifier } from './download_notifier';
import { FileMessage, isTooLong, type ShownMessage } from './messages';
import { openRoom } from './open_room';
import { showToast } from './toast_util';
import type { TransferRoom } from './transfer_room';

/** A message in the list. */
export type MessageItem = {
  readonly id: number;
  readonly message: ShownMessage;
  readonly sendByMe: boolean;
  /** What has been sent. */
  readonly file?: File;
  /** Fetches what has been received. */
  readonly download?: DownloadNotifier;
};

type RoomDialogName = 'menu' | 'join' | 'qrcode' | 'scanner' | 'camera';

/** What the transfer room's screen shows, and what its controls do. */
export class ChatNotifier {
  @observableRef accessor room: TransferRoom | undefined;
  /** Why there is no room. */
  @observable accessor failure = '';
  @observableShallow accessor messageItems: MessageItem[] = [];
  /** The file that is on its way to the room we visit, and how much of it is there. */
  @observableRef accessor upload: { fileName: string; share: number } | undefined;

  @observable accessor text = '';
  /** Of the input box. */
  @observable accessor isMenuOpen = false;
  /** Files are held over the room. */
  @observable accessor dragging = false;
  /** The id of the device that is chosen in the rail; none stands for all. */
  @observable accessor selectedDevice = '';
  /** Over the room, the uppermost last. */
  @observableShallow accessor dialogs: RoomDialogName[] = [];

  private isDisposed = false;
  private sending = Promise.resolve();
  private stopWatching = () => {};

  constructor(private readonly open = openRoom) {}

  initNotifier(): void {
    this.stopWatching = watchLifecycle({ resume: () => this.room?.refresh() });
    void this.createChatRoom();
  }

  /** Also after a failure, or when the host has gone; the messages stay. */
  createChatRoom = async (): Promise<void> => {
    this.room?.close();
    this.room = undefined;
    this.failure = '';
    try {
      const room = await this.open((message) => this.add({ message, sendByMe: false }));
      if (this.isDisposed) room.close();
      else this.room = room;
    } catch (error) {
      this.failure = (error as Error).message;
    }
  };

  dispose(): void {
    this.isDisposed = true;
    this.stopWatching();
    this.room?.close();
    for (const { download } of this.messageItems) download?.stop();
  }

  /** Whether others get what is sent now. */
  get connectState(): boolean {
    const { room } = this;
    return Boolean(room?.isOpen && (room.isHost || room.peers.length));
  }

  /** By these others come to the room that this device is in. */
  get links(): string[] {
    if (!this.room) return [];
    const { isHost, addresses, messagePort, peers } = this.room;
    if (isHost) return addresses.map((address) => `http://${address}:${messagePort}`);
    return peers.map(({ address, port }) => `${address}:${port}`);
  }

  sendJoinEvent = async (link: string): Promise<void> => {
    if (!(await this.room?.join(link))) showToast('加入失败，请检查链接和网络');
  };

  onEditTextChanged = (text: string): void => {
    this.text = text;
  };

  sendTextMsg = (): void => {
    if (!this.text) return showToast('发送内容不能为空');
    if (isTooLong(this.text)) return showToast('文字太长，请作为文件发送');
    if (!this.canSend()) return;
    this.add({ message: this.room!.sendText(this.text), sendByMe: true });
    this.text = '';
  };

  onEditBoxIconTap = (): void => {
    if (this.text) this.sendTextMsg();
    else this.isMenuOpen = !this.isMenuOpen;
  };

  /** The system's file picker opens. */
  onMenuChooserSystemFileManager = (): void => {
    this.isMenuOpen = false;
  };

  /** One after another, in the order they were chosen. */
  sendFiles = (files: readonly File[]): void => {
    this.isMenuOpen = false;
    if (!files.length || !this.canSend()) return;
    for (const file of files) this.sending = this.sending.then(() => this.sendFile(file));
  };

  private async sendFile(file: File) {
    try {
      const message = await this.room!.offerFile(file, (share) => {
        this.upload = { fileName: file.name, share };
      });
      this.add({ message, sendByMe: true, file });
    } catch (error) {
      if (!this.isDisposed) showToast(`${file.name}：${(error as Error).message}`);
    }
    this.upload = undefined;
  }

  onDragEntered = (): void => {
    this.dragging = true;
  };

  onDragExited = (): void => {
    this.dragging = false;
  };

  onDragDone = (files: readonly File[]): void => {
    this.dragging = false;
    this.sendFiles(files);
  };

  onLeftNavIconTap = (deviceId: string): void => {
    this.selectedDevice = deviceId;
  };

  show = (dialog: RoomDialogName): void => {
    swallowTaps();
    this.dialogs.push(dialog);
  };

  /** Closes the uppermost dialog. */
  closeDialog = (): void => {
    swallowTaps();
    this.dialogs.pop();
  };

  /** Opens the scanner, unless the camera can't be used. */
  enterQrScanPage = async (): Promise<void> => {
    if (!isSecureContext) return showToast('浏览器只让 https 网页使用相机，请输入链接加入房间');
    const isAllowed = await permissions.request('camera');
    // A second tap may have opened it, or the menu is closed by now.
    if (this.dialogs.at(-1) === 'menu') this.show(isAllowed ? 'scanner' : 'camera');
  };

  onScanned = (link: string): void => {
    this.closeDialog();
    void this.sendJoinEvent(link);
  };

  onScannerFailed = (): void => {
    this.closeDialog();
    showToast('相机打不开，请重试');
  };

  private canSend() {
    if (!this.connectState) showToast('还没有连接到房间');
    return this.connectState;
  }

  private add(item: Omit<MessageItem, 'id' | 'download'>) {
    const { message, sendByMe } = item;
    const download = !sendByMe && message instanceof FileMessage ? new DownloadNotifier(message) : undefined;
    this.messageItems.push({ ...item, id: this.messageItems.length, download });
  }
}
