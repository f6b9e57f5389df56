/*
 * Loads a list of facts on mount and draws it, empty until the promise resolves. Facts with parts
 * become open, foldable groups, drawn by the same function at each depth.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ConsolePanel } from '../core/console_panel';
import { unknown } from './browser_facts';
import css from './facts_panel.module.css';

/** A label, its value, and what belongs to it. */
export type Fact = readonly [label: string, value: string | number | undefined, parts?: Fact[]];

/** Lists what is found out when it is opened. */
export function FactsPanel({ load }: { load: () => Promise<Fact[]> }) {
  const [facts, setFacts] = useState<Fact[]>([]);
  // `load` must keep its identity between renders: a function made anew each time would load again
  // after every setFacts, without end.
  useEffect(() => void load().then(setFacts), [load]);
  return (
    <ConsolePanel>
      <div className={css.list}>{facts.map(factRow)}</div>
    </ConsolePanel>
  );
}

/**
 * Labels are the keys, so they must differ among siblings. An empty text or 0 also shows the
 * fallback.
 */
function factRow([label, value, parts]: Fact): ReactNode {
  const content = (
    <>
      {label}
      <span className={css.value}>{value || unknown}</span>
    </>
  );
  if (!parts) {
    return (
      <p key={label} className={css.row}>
        {content}
      </p>
    );
  }
  return (
    <details key={label} open>
      <summary className={css.row}>{content}</summary>
      <div className={css.parts}>{parts.map(factRow)}</div>
    </details>
  );
}
