import { launcher } from './launcher';

interface ShareModel {
  platform: 'Facebook' | 'Line';
  text: string;
  /** The address of a picture; the web forms of both services take their own from the link. */
  image: string;
}

interface ShareAnswer {
  /** 1 when the other app was opened, 0 when it was not. */
  state: number;
  msg?: string;
}

/** Hands something over to Facebook or LINE. What a person then does there stays there. */
export const share = ({ platform, text }: ShareModel): ShareAnswer =>
  launcher.open(addresses[platform](text)) ? { state: 1 } : { state: 0, msg: 'blocked' };

const addresses: Record<ShareModel['platform'], (text: string) => string> = {
  Facebook(text) {
    const [link = ''] = /https?:\/\/\S+/.exec(text) ?? [];
    return `https://www.facebook.com/sharer/sharer.php?${new URLSearchParams({ u: link, quote: text })}`;
  },
  Line: (text) => `https://line.me/R/share?text=${encodeURIComponent(text)}`,
};
