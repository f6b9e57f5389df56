import { clock } from '@atrio/basics';
import { logD } from '@atrio/log_wrapper';
import { ImBaseModel } from './im_frame';
import { type IMOptions, wssUrl } from './im_options';

/**
 * - `connectedError`: the service has sent this device away
 * - `disconnecting`: cut off; a new try is coming
 * - `externalClose`: the owner closed it, and nothing follows
 */
export type IMConnectStatus =
  'none' | 'connecting' | 'connected' | 'connectedError' | 'disconnecting' | 'externalClose';

type StatusCallback = (status: IMConnectStatus, frame?: ImBaseModel) => void;
type MessageCallback = (frame: ImBaseModel) => void;

/** Keeps one WebSocket to the chat service open, and comes back by itself when it breaks. */
export class IMClient {
  options?: IMOptions;
  status: IMConnectStatus = 'none';
  /** The wait before the next try. */
  retrySeconds = 0;

  private channel?: WebSocket;
  private statusCallback?: StatusCallback;
  private messageCallback?: MessageCallback;
  private stopHeartbeat = () => {};
  private stopWaiting = () => {};

  constructor(private readonly openChannel = (url: string) => new WebSocket(url)) {}

  eventListen(statusCallback: StatusCallback, messageCallback: MessageCallback): void {
    this.statusCallback = statusCallback;
    this.messageCallback = messageCallback;
  }

  /** Connects with these options, in place of an earlier connection. */
  config(options: IMOptions): void {
    this.disconnect();
    this.options = options;
    this.connect();
  }

  /** Connects at once, also when a later try is planned. */
  connect(): void {
    const { options, status } = this;
    if (!options || status === 'connected' || status === 'connecting') return;
    this.setStatus('connecting');
    this.closeChannel();
    this.open(wssUrl(options), options.connectTimeout);
  }

  /** Gives up a connection that may be dead without knowing it, as after a change of the network. */
  reconnect(): void {
    if (this.status === 'none' || this.status === 'externalClose') return;
    this.closeChannel();
    this.setStatus('disconnecting');
    this.connect();
  }

  disconnect(): void {
    if (this.status === 'none') return;
    this.status = 'externalClose';
    this.retrySeconds = 0;
    this.stopHeartbeat();
    this.closeChannel();
  }

  private open(url: string, timeout: number): void {
    const channel = this.openChannel(url);
    this.channel = channel;
    const stopTimer = clock.after(timeout * 1000, () => {
      this.log('连接超时');
      this.onDone(channel);
    });
    channel.onopen = stopTimer;
    channel.onmessage = ({ data }) => this.channel === channel && this.receive(String(data));
    channel.onerror = () => this.log('Socket错误'); // its end follows
    channel.onclose = () => {
      stopTimer();
      this.onDone(channel);
    };
  }

  private closeChannel(): void {
    const { channel } = this;
    this.channel = undefined;
    this.stopWaiting();
    channel?.close();
  }

  private receive(text: string): void {
    const frame = new ImBaseModel(text);
    this.log(`接收到消息：${frame.type}，长度：${text.length}`);
    // Who hears of a new connection asks for what was missed: that comes before anything new.
    if (frame.type === 'Sys:Connect') this.setStatus('connected', frame);
    else if (frame.type === 'Sys:Disconnect') this.setStatus('connectedError', frame);
    else this.setStatus('connected');
    this.messageCallback?.(frame);
  }

  /** The connection broke, or never came about. */
  private onDone(channel: WebSocket): void {
    if (this.channel !== channel) return;
    this.closeChannel();
    this.setStatus('disconnecting');
    const seconds = this.retrySeconds;
    this.log(`已断线，等待${seconds}秒后重连`);
    this.retrySeconds = nextWait(seconds);
    this.stopWaiting = clock.after(seconds * 1000, () => this.connect());
  }

  private setStatus(status: IMConnectStatus, frame?: ImBaseModel): void {
    if (status === this.status) return;
    this.log(`连接状态： ==> ${status}`);
    this.status = status;
    this.stopHeartbeat();
    if (status === 'connected') {
      // The waits grow while nobody answers; a line that merely breaks often is taken up again soon.
      this.retrySeconds = Math.min(this.retrySeconds, 1);
      this.startHeartbeat();
    }
    this.statusCallback?.(status, frame);
  }

  private startHeartbeat(): void {
    this.stopHeartbeat = clock.every(this.options!.heartbeatInterval * 1000, () => {
      const { channel } = this;
      // What was sent so long ago and is still here will never arrive.
      if (channel?.bufferedAmount) this.reconnect();
      else channel?.send('heartbeat');
    });
  }

  private log(text: string): void {
    if (this.options?.enableLog) logD(`-----im---- ${text}`);
  }
}

/** 0, 1, 2, 3, 4, 5, 7, 9 … 29 seconds, then from 10 again. */
function nextWait(seconds: number): number {
  const next = seconds + (seconds < 5 ? 1 : 2);
  return next > 30 ? 10 : next;
}
