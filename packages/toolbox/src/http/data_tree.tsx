/*
 * Draws a JSON value as a foldable tree, one row per line. The value is parsed into nodes that
 * hold their own open state; linesOf flattens them, and a toggle changes the node itself, so the
 * lines are worked out again. An undefined value leaves just the section title, while null is
 * still drawn.
 */
import { Waterfall } from '@atrio/widgets';
import { IconChevronRight } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type CSSProperties, useState } from 'react';
import css from './data_tree.module.css';
import { FoldingSection } from './folding_section';
import { type JsonLine, linesOf, parseJson } from './json_tree';
import { SearchText } from './search_text';

type DataTreeProps = { title: string; data: unknown; search: string };

/** A JSON value, or nothing. */
export const DataTree = ({ title, data, search }: DataTreeProps) => (
  <FoldingSection title={title}>{data !== undefined && <Tree data={data} search={search} />}</FoldingSection>
);

const Tree = observer(({ data, search }: Omit<DataTreeProps, 'title'>) => {
  // Parsed once per mount, because the nodes remember what is folded; a new parse would lose that.
  const [root] = useState(() => parseJson(data));
  const lines = linesOf(root);
  const longest = lines.reduce((most, line) => Math.max(most, lengthOf(line)), 0);
  return (
    <div className={css.box}>
      <div className={css.tree} style={{ '--longest': `${longest}ch` } as CSSProperties}>
        <Waterfall items={lines} columns={1}>
          {(line) => <TreeLine line={line} search={search} />}
        </Waterfall>
      </div>
    </div>
  );
});

/**
 * An estimate in characters, without quotes, colon or comma: key "tags" with value "[" at level 2
 * gives 4 + 4 + 1 = 9. List elements have no key.
 */
const lengthOf = ({ level, key = '', value }: JsonLine) => 2 * level + key.length + value.length;

const TreeLine = observer(({ line, search }: { line: JsonLine; search: string }) => {
  const { level, key, kind, value, comma, node } = line;
  return (
    <div className={css.line} style={{ paddingLeft: 20 * level }}>
      {node && (
        <button
          type="button"
          aria-label="展开"
          aria-expanded={node.isOpen}
          className={css.toggle}
          onClick={() => {
            // No setState here: the redraw relies on the observer components noticing the change.
            node.isOpen = !node.isOpen;
          }}
        >
          <IconChevronRight size={14} />
        </button>
      )}
      {key !== undefined && (
        <span className={css.key}>
          <SearchText content={`"${key}": `} keyword={search} />
        </span>
      )}
      <span className={css[kind]}>
        <SearchText content={value} keyword={search} />
      </span>
      {node && !node.isOpen && <span className={css.folded}>...</span>}
      {comma}
    </div>
  );
});
