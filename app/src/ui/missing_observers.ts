// For development: a component that reads state without being an `observer` goes on showing what was there when it was
// drawn. Neither the compiler nor a test of its controller notices.
import { _allowStateReadsStart as allowReads, configure } from 'mobx';
import { type FunctionComponent, options, type VNode } from 'preact';

type Step = (node: VNode) => void;

/** What Preact calls before it draws a component, when all that is in it is there, and before it takes it away. */
const steps = options as { __r?: Step; diffed?: Step; unmount?: Step };

/** From now on an error that nobody catches names each of them. What an action reads doesn't count. */
export function tellMissingObservers(): void {
  configure({ observableRequiresReaction: true });
  allowReads(true);
  // Effects may read, and run at any of these steps.
  const allowing = (step?: Step) => (node: VNode) => {
    allowReads(true);
    step?.(node);
  };
  const begin = allowing(steps.__r);
  let name = '';
  steps.__r = (node) => {
    begin(node);
    const component = node.type as FunctionComponent;
    name = component.name;
    // Only pages have a name to display. They make their controllers, and leave the reading to their parts.
    allowReads(Boolean(component.displayName));
  };
  steps.diffed = allowing(steps.diffed);
  steps.unmount = allowing(steps.unmount);

  const { warn } = console;
  console.warn = (...words: unknown[]) => {
    const [, state] = /^\[mobx\] Observable '(.+)' being read outside/.exec(String(words[0])) ?? [];
    if (state) reportError(new Error(`${name} has to be an observer: it reads ${state}`));
    else warn(...words);
  };
}
