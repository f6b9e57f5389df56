import { SpManager } from '@atrio/cache';

declare module '@atrio/cache' {
  interface Preferences {
    /** The device's id at the platform. */
    designUUID: 'text';
    /** The device's id in the chat. */
    appDesignUUID: 'text';
  }
}

type SecureName = 'designUUID' | 'appDesignUUID';

SpManager.keepSecret('designUUID', 'appDesignUUID');

/** Small texts that are kept sealed; '' for what is missing or can't be opened. */
export const secureStore = {
  read: (name: SecureName): string => SpManager.getString(name),
  write: (name: SecureName, text: string): void => SpManager.setString(name, text),
};
