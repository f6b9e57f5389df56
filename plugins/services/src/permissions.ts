export type AuthType = 'camera' | 'microphone' | 'notification' | 'phone' | 'photos' | 'storage';

/** Asks for what the phone guards. Pictures, files and phone numbers need no permission in a browser. */
export const permissions = {
  /** Asks the person when nothing has been decided yet. */
  async request(type: AuthType): Promise<boolean> {
    if (type === 'notification') return (await globalThis.Notification?.requestPermission()) === 'granted';
    if (type === 'camera') return canCapture({ video: true });
    if (type === 'microphone') return canCapture({ audio: true });
    return true;
  },

  /** Whether notifications may be shown; asks nobody. */
  check: () => globalThis.Notification?.permission === 'granted',
};

async function canCapture(kind: MediaStreamConstraints): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(kind);
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch {
    return false;
  }
}
