type Key = { key: string; keyCode: number; nativeEvent: { isComposing: boolean } };

/**
 * Enter, but not where it only chooses a character that is being composed. Safari has ended the composition by then,
 * and gives that key a code of its own.
 */
export const isEnter = ({ key, keyCode, nativeEvent }: Key) =>
  key === 'Enter' && !nativeEvent.isComposing && keyCode !== 229;
