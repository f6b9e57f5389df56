import { clipboard } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { WebViewEntrance } from './web_view_entrance';

declare global {
  interface ImportMetaEnv {
    /** The web site of LINE, where friends are added. */
    readonly VITE_LINE_HOST?: string;
  }
}

const lineHost = import.meta.env.VITE_LINE_HOST || 'https://line.me';

/** Opens where friends are added in LINE, with the id ready to be pasted; some have a link of their own. */
export async function addLineFriend(id: string, link?: string): Promise<void> {
  const copying = clipboard.write(id);
  WebViewEntrance.jump(link || `${lineHost}/R/nv/addFriends`);
  ToastManager.show((await copying) ? '複製成功，趕緊去添加好友吧~' : '複製失敗');
}
