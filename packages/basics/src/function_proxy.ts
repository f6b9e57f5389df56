import { clock } from './clock';

/** Runs its target once things have been quiet for half a second. */
export class FunctionProxy {
  private pending = () => {};

  constructor(private readonly target: () => void) {}

  debounce(): void {
    this.pending();
    this.pending = clock.after(500, this.target);
  }

  cancel(): void {
    this.pending();
  }
}
