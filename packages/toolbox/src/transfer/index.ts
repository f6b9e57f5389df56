/*
 * Describes the file transfer panel; its screen is loaded only when `panel` is called.
 */
import { IconTransfer } from '@tabler/icons-react';
import type { Pluggable } from '../core/pluggable';

export const transferPanel: Pluggable = {
  name: 'File transfer',
  displayName: '文件传输',
  icon: IconTransfer,
  keepState: false,
  panel: async () => (await import('./chat_room')).ChatRoom,
};
