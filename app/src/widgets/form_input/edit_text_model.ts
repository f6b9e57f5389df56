import { clock } from '@atrio/basics';
import { observable } from 'mobx';

const pause = 60;

/** What one input knows besides its text: whether a password is readable, and when the next code may be sent. */
export class EditTextModel {
  @observable accessor isPasswordShown = false;
  /** Until another code may be sent. */
  @observable private accessor seconds = pause;
  private isSending = false;
  private isGone = false;
  private stopCountDown?: () => void;

  /** On the button that sends a code. */
  get buttonText(): string {
    return this.seconds === pause ? '發送' : `${this.seconds} S`;
  }

  get isCounting(): boolean {
    return this.seconds < pause;
  }

  clickAction = () => {
    this.isPasswordShown = !this.isPasswordShown;
  };

  /** Sends a code unless one has just been sent. `send` answers whether it was. */
  async sendCode(send: () => Promise<boolean>): Promise<void> {
    if (this.isSending || this.stopCountDown) return;
    this.isSending = true;
    const isSent = await send();
    this.isSending = false;
    if (isSent && !this.isGone) this.startCountDown();
  }

  private startCountDown() {
    let sentAt = clock.now();
    this.stopCountDown = clock.every(1000, () => {
      // Not by one each time: timers rest while somebody reads the code in another app.
      sentAt = Math.min(sentAt, clock.now()); // the phone's clock may be set back by hours
      const seconds = pause - Math.round((clock.now() - sentAt) / 1000);
      if (seconds >= 0) this.seconds = seconds;
      else this.endCountDown();
    });
  }

  private endCountDown() {
    this.stopCountDown?.();
    this.stopCountDown = undefined;
    this.seconds = pause;
  }

  dispose = () => {
    this.isGone = true;
    this.endCountDown();
  };
}
