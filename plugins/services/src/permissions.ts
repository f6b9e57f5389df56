type AuthType = 'camera' | 'microphone' | 'notification' | 'phone' | 'photos' | 'storage';

/** In milliseconds; a person takes longer. */
const quickestAnswer = 200;

let tellAllowed = () => {};
const notificationsAllowed = new Promise<void>((resolve) => {
  tellAllowed = resolve;
});

/** Asks for what the phone guards. Pictures, files and phone numbers need no permission in a browser. */
export const permissions = {
  /** Asks the person when nothing has been decided yet. */
  async request(type: AuthType): Promise<boolean> {
    if (type === 'notification') {
      const isAllowed = await askForNotifications();
      if (isAllowed) tellAllowed();
      return isAllowed;
    }
    if (type === 'camera') return canCapture({ video: true });
    if (type === 'microphone') return canCapture({ audio: true });
    return true;
  },

  /** Whether notifications may be shown; asks nobody. */
  check(): boolean {
    const isAllowed = globalThis.Notification?.permission === 'granted';
    if (isAllowed) tellAllowed();
    return isAllowed;
  },

  /** Settles once it is seen that notifications may be shown, however late somebody has allowed them. */
  notificationsAllowed,
};

/** Without a tap some browsers answer at once, and have asked nobody: there the question comes with the next tap. */
async function askForNotifications(): Promise<boolean> {
  if (!globalThis.Notification) return false;
  const isTapped = navigator.userActivation?.isActive;
  const start = performance.now();
  const answer = await Notification.requestPermission();
  const isAsked =
    isTapped || Notification.permission !== 'default' || performance.now() - start > quickestAnswer;
  if (isAsked) return answer === 'granted';
  return new Promise((resolve) => {
    const ask = async () => resolve((await Notification.requestPermission()) === 'granted');
    addEventListener('click', ask, { capture: true, once: true });
  });
}

async function canCapture(kind: MediaStreamConstraints): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(kind);
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch {
    return false;
  }
}
