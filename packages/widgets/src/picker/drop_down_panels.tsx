/*
 * Provides the panels in which items of a menu are ticked: as rows, as groups with rows, or as a
 * grid of tags. They share a frame that adds the buttons and, on leaving, puts back the last
 * confirmed state. Taps change the ticks in the choices object at once, and the observers draw
 * them from there. Confirming stores the ticks first and then passes the items to the caller, who
 * closes the menu.
 */
import { IconCheck } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import type { DropDownChoices, DropDownItem } from './drop_down_choices';
import css from './drop_down_panels.module.css';

type ChoicePanelProps<Data> = {
  choices: DropDownChoices<Data>;
  /** Gets the ticked items; closing the menu is up to it. */
  onConfirm: (items: DropDownItem<Data>[]) => void;
  confirmText?: string;
};

/** A list of items, of which several may be ticked. */
export const DropDownList = observer(<Data,>(props: ChoicePanelProps<Data>) => (
  <ChoicePanel {...props}>
    <div className={css.list}>
      <Rows choices={props.choices} items={props.choices.items} />
    </div>
  </ChoicePanel>
));

type CascadeProps<Data> = ChoicePanelProps<Data> & {
  /** Which groups stand on grey: the open one, or all others, which then show by colour what they hold. */
  greyGroups?: 'open' | 'others';
};

/** Groups on the left, the items of the open group on the right. */
export const DropDownCascadeList = observer(
  <Data,>({ greyGroups = 'open', ...props }: CascadeProps<Data>) => {
    // Taken out for use here, yet left in `props`, since the frame needs it too. If `openGroup`
    // points at no group, as in an empty menu, the right side stays empty.
    const { choices } = props;
    return (
      <ChoicePanel {...props}>
        <div className={css.cascade} data-grey={greyGroups}>
          <div className={css.groups}>
            {choices.groups.map(({ text, items }, i) => (
              <button
                key={text}
                type="button"
                className={css.row}
                aria-expanded={i === choices.openGroup}
                data-has-ticks={items.some((item) => choices.isTicked(item)) || undefined}
                onClick={() => (choices.openGroup = i)}
              >
                <span>{text}</span>
              </button>
            ))}
          </div>
          <div className={css.items}>
            <Rows choices={choices} items={choices.groups[choices.openGroup]?.items ?? []} />
          </div>
        </div>
      </ChoicePanel>
    );
  },
);

type GridProps<Data> = ChoicePanelProps<Data> & { title?: string };

/** A grid of tags. Where only one may be chosen, a tap confirms it; 全部 alone leaves nothing to confirm. */
export const DropDownGrid = observer(<Data,>({ title, ...props }: GridProps<Data>) => {
  const { choices, onConfirm } = props;
  // With a limit of one, a tap always leaves the tapped item ticked, even on a second tap, so it
  // can be confirmed straight away.
  const isSingle = choices.max === 1;
  // False when every item stands alone, for instance with 全部 as the only one; the buttons are then
  // left out.
  const hasChoice = choices.items.some(({ standsAlone }) => !standsAlone);
  return (
    <ChoicePanel {...props} hasButtons={!isSingle && hasChoice}>
      <div className={css.scroller}>
        {title && <h2 className={css.title}>{title}</h2>}
        <TagGrid
          look={title ? 'titled' : 'plain'}
          items={choices.items}
          isTicked={(item) => choices.isTicked(item)}
          onTap={(item) => {
            // The tap has to come first, because `confirm` stores and returns what is ticked at
            // that moment.
            choices.tap(item);
            if (isSingle) onConfirm(choices.confirm());
          }}
        />
      </div>
    </ChoicePanel>
  );
});

type TagGridProps<Data> = {
  look: 'plain' | 'titled' | 'presets';
  items: readonly DropDownItem<Data>[];
  isTicked: (item: DropDownItem<Data>) => boolean;
  onTap: (item: DropDownItem<Data>) => void;
};

/**
 * Knows nothing of where ticks are kept, so the range panel can use it for its presets. `isTicked`
 * is called while this observer renders, which makes MobX redraw the grid when the ticks change.
 * Texts serve as keys and must differ. A coloured item shows its text only as a label for
 * assistive technology, and a check mark when ticked.
 */
export const TagGrid = observer(<Data,>({ look, items, isTicked, onTap }: TagGridProps<Data>) => (
  <div className={css.grid} data-look={look}>
    {items.map((item) => (
      <button
        key={item.text}
        type="button"
        aria-pressed={isTicked(item)}
        aria-label={item.color && item.text}
        data-swatch={item.color && ''}
        style={{ background: item.color }}
        onClick={() => onTap(item)}
      >
        {item.color ? isTicked(item) && <IconCheck /> : item.text}
      </button>
    ))}
  </div>
));

type PanelButtonsProps = { confirmText?: string; onReset: () => void; onConfirm: () => void };

/**
 * Resetting doesn't close anything or confirm the empty state; that takes a tap on the other
 * button.
 */
export const PanelButtons = ({ confirmText = '確認', onReset, onConfirm }: PanelButtonsProps) => (
  <div className={css.buttons}>
    <button type="button" className={css.reset} onClick={onReset}>
      重置
    </button>
    <button type="button" className={css.confirm} onClick={onConfirm}>
      {confirmText}
    </button>
  </div>
);

type ChoicePanelFrameProps<Data> = ChoicePanelProps<Data> & { hasButtons?: boolean; children: ReactNode };

function ChoicePanel<Data>({
  choices,
  onConfirm,
  confirmText,
  hasButtons = true,
  children,
}: ChoicePanelFrameProps<Data>) {
  // The cleanup runs when the panel goes away or gets other choices. After a confirm the stored
  // state equals the current one, so nothing changes; otherwise unconfirmed ticks, a reset and a
  // switch of group are undone.
  useEffect(() => () => choices.restore(), [choices]);
  return (
    <>
      {children}
      {hasButtons && (
        <PanelButtons
          confirmText={confirmText}
          onReset={() => choices.reset()}
          onConfirm={() => onConfirm(choices.confirm())}
        />
      )}
    </>
  );
}

type RowsProps<Data> = { choices: DropDownChoices<Data>; items: readonly DropDownItem<Data>[] };

/**
 * Returns bare buttons without a wrapper, so the caller's element lays them out directly. Tapping
 * only ticks; even with a limit of one, the rows wait for the confirm button.
 */
const Rows = observer(<Data,>({ choices, items }: RowsProps<Data>) =>
  items.map((item) => (
    <button
      key={item.text}
      type="button"
      className={css.row}
      aria-pressed={choices.isTicked(item)}
      onClick={() => choices.tap(item)}
    >
      <span>{item.text}</span>
      {choices.isTicked(item) && <IconCheck />}
    </button>
  )),
);
