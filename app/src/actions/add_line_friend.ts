import { clipboard } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { openLink } from './open_link';
import { WebViewEntrance } from './web_view_entrance';

declare global {
  interface ImportMetaEnv {
    /** The web site of LINE, where friends are added. */
    readonly VITE_LINE_HOST?: string;
  }
}

const lineHost = import.meta.env.VITE_LINE_HOST || 'https://line.me';

type Way = {
  /** Some have a link of their own. */
  link?: string;
  /** Opens it in LINE itself, not on a page of the app. */
  isOutside?: boolean;
};

/** Opens where friends are added in LINE, with the id ready to be pasted. */
export async function addLineFriend(id: string, { link, isOutside }: Way = {}): Promise<void> {
  const copying = clipboard.write(id);
  const open = isOutside ? openLink : WebViewEntrance.jump;
  open(link || `${lineHost}/R/nv/addFriends`);
  ToastManager.show((await copying) ? '複製成功，趕緊去添加好友吧~' : '複製失敗');
}
