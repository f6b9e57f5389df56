import { launcher } from './launcher';

interface ShareModel {
  platform: 'Facebook' | 'Line';
  /** The web forms of both services take a picture from the link in it. */
  text: string;
}

interface ShareAnswer {
  /** 1 when the other app was opened, 0 when it was not. */
  state: number;
  msg?: string;
}

/** Hands something over to Facebook or LINE. What a person then does there stays there. */
export const share = ({ platform, text }: ShareModel): ShareAnswer =>
  launcher.open(addresses[platform](text)) ? { state: 1 } : { state: 0, msg: 'blocked' };

/** Whether this phone hands such files to other apps. */
export const canShareFile = (file: File): boolean => navigator.canShare?.({ files: [file] }) ?? false;

/** Lets a person pick the app that gets the file; `late` when the tap that began it was too long ago. */
export const shareFile = (file: File): Promise<'shared' | 'cancelled' | 'late'> =>
  navigator.share({ files: [file] }).then(
    () => 'shared',
    ({ name }) => (name === 'NotAllowedError' ? 'late' : 'cancelled'),
  );

const addresses: Record<ShareModel['platform'], (text: string) => string> = {
  Facebook(text) {
    const [link = ''] = /https?:\/\/\S+/.exec(text) ?? [];
    return `https://www.facebook.com/sharer/sharer.php?${new URLSearchParams({ u: link, quote: text })}`;
  },
  Line: (text) => `https://line.me/R/share?text=${encodeURIComponent(text)}`,
};
