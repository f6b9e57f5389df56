/** Tasks of one kind run one after another, in the order in which they came. */
export class Turns {
  private readonly last = new Map<string, Promise<void>>();

  /** Settles when the task is done. A task mustn't fail. */
  take(kind: string, task: () => Promise<void>): Promise<void> {
    const turn = (this.last.get(kind) ?? Promise.resolve()).then(task).finally(() => {
      if (this.last.get(kind) === turn) this.last.delete(kind);
    });
    this.last.set(kind, turn);
    return turn;
  }
}
