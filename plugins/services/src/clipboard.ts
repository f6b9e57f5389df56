/** None fails when the browser refuses: the answer is false, or an empty text. */
export const clipboard = {
  /** Nothing is no text to copy: what is there stays. */
  async write(text: string): Promise<boolean> {
    if (!text) return false;
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copySelection(text);
    }
  },

  async read(): Promise<string> {
    try {
      return await navigator.clipboard.readText();
    } catch {
      return '';
    }
  },

  /** Reads only where nobody has to be asked for permission. */
  async peek(): Promise<string> {
    const name = 'clipboard-read' as PermissionName;
    const permission = await globalThis.navigator?.permissions?.query({ name }).catch(() => undefined);
    return permission?.state === 'granted' ? clipboard.read() : '';
  },
};

/** The older way, which also works where the page was not loaded securely. */
function copySelection(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.position = 'fixed';
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}
