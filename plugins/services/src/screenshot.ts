/** Tells when the person takes a screenshot. No browser notices; the phone's shell can, and calls `fire`. */
class ScreenshotManager {
  /** For the whole app; hears before the page does. */
  appScreenshotCallback?: () => void;
  private pageCallbacks: (() => void)[] = [];

  /** For a page. Only the page opened last hears; the answer ends it. */
  listen(callback: () => void): () => void {
    this.pageCallbacks.push(callback);
    return () => {
      this.pageCallbacks = this.pageCallbacks.filter((each) => each !== callback);
    };
  }

  fire(): void {
    this.appScreenshotCallback?.();
    this.pageCallbacks.at(-1)?.();
  }
}

export const screenshot = new ScreenshotManager();
