// Sheets in which one value is picked. Each answers what stood there at "確認"; nothing when it was closed otherwise,
// or when there was nothing to pick.
import { useLayer } from '@atrio/toolkit';
import { type ReactNode, useState } from 'react';
import { showSheet } from '../dialogs';
import css from './picker_sheets.module.css';
import { type Wheel, WheelPicker } from './wheel_picker';

type Option = { readonly value: string };
const names = (options: readonly Option[]) => options.map(({ value }) => value);

type SheetLook = {
  title?: string;
  /** A higher sheet, which neither a pull nor a tap beside it closes. */
  isFirm?: boolean;
};
/**
 * `onConfirm` has to close the layer itself, as only the sheet around it knows the answer.
 */
type BasePickerSheetProps = SheetLook & { onConfirm: () => void; children: ReactNode };

function BasePickerSheet({ title, isFirm, onConfirm, children }: BasePickerSheetProps) {
  const layer = useLayer();
  // `undefined` leaves the attribute out, whereas React would write `false` as the text "false".
  return (
    <div className={css.sheet} data-firm={isFirm || undefined}>
      <header className={css.bar}>
        <button type="button" onClick={() => layer?.close()}>
          取消
        </button>
        <h2>{title}</h2>
        <button type="button" onClick={onConfirm}>
          確認
        </button>
      </header>
      <div className={css.body}>{children}</div>
    </div>
  );
}

/**
 * `onChanged` is left out because the sheet supplies its own to record the places.
 */
type PickedWheel = Omit<Wheel, 'onChanged'>;
type WheelSheetProps = SheetLook & { wheels: readonly PickedWheel[] };

function WheelSheet({ wheels, ...look }: WheelSheetProps) {
  const layer = useLayer();
  // One array for the sheet's whole life, built on the first render and changed in place
  // afterwards. A place of -1, for nothing chosen yet, becomes 0, so an untouched wheel answers
  // its first item.
  const [indexes] = useState(() => wheels.map(({ index }) => Math.max(0, index)));
  // One wheel without items is enough to make the sheet answer `undefined`, because 0 is not below
  // its length of 0.
  const isComplete = wheels.every(({ items }, i) => indexes[i] < items.length);
  return (
    <BasePickerSheet {...look} onConfirm={() => layer?.close(isComplete ? indexes : undefined)}>
      <WheelPicker
        wheels={wheels.map((wheel, i) => ({
          ...wheel,
          index: indexes[i],
          onChanged: (index) => {
            // Writes without a new render; confirming later hands over this same array, so it
            // holds the latest place of each wheel.
            indexes[i] = index;
          },
        }))}
      />
    </BasePickerSheet>
  );
}

/**
 * `isFirm` acts twice: here it stops the sheet from being dismissed, and in the sheet it sets the
 * attribute for the styles.
 */
const showWheels = (sheet: WheelSheetProps): Promise<number[] | undefined> =>
  showSheet<number[]>(<WheelSheet {...sheet} />, { radius: 16, isDismissible: !sheet.isFirm }).closed;

/** Picks one of these; answers its place. */
export async function showOptionPicker(
  options: readonly Option[],
  index: number,
  look: SheetLook = {},
): Promise<number | undefined> {
  const wheel = { label: look.title ?? '選項', items: names(options), index };
  // A sheet closed without an answer gives `undefined`, which the optional access passes on.
  return (await showWheels({ ...look, wheels: [wheel] }))?.[0];
}

export const showRegionPicker = (regions: readonly Option[], index: number, title = '城市') =>
  showOptionPicker(regions, index, { title });

/**
 * The order of these keys is the order of the wheels, whatever the order of the caller's lists.
 */
const patternWheels = {
  room: { label: '房', flex: 2 },
  hall: { label: '廳', flex: 2 },
  bath: { label: '衛', flex: 2 },
  kind: { label: '屋況', flex: 3 },
};

type PatternPart = keyof typeof patternWheels;

/** Picks the rooms of a home and, where there is a list for it, its kind. */
export async function showPatternPicker<Part extends PatternPart>(
  options: Readonly<Record<Part, readonly Option[]>>,
  indexes: Readonly<Record<Part, number>>,
): Promise<Record<Part, number> | undefined> {
  // A part counts as soon as its key is present. An empty list therefore still gets a wheel and
  // leaves the sheet without an answer, so a part that isn't wanted must be left out.
  const parts = (Object.keys(patternWheels) as Part[]).filter((part) => part in options);
  const wheels = parts.map((part): PickedWheel => {
    const { label, flex } = patternWheels[part];
    return { label, flex, items: names(options[part]), index: indexes[part] };
  });
  const picked = await showWheels({ title: '屋況格局', wheels });
  // Pairs places with names by position: [1, 1, 0] becomes room 1, hall 1, bath 0. This holds
  // because the wheels were built from the same `parts`.
  return picked && (Object.fromEntries(parts.map((part, i) => [part, picked[i]])) as Record<Part, number>);
}

/** Picks a month; answers the places of the year and the month. */
export const showPlanTimePicker = (
  years: readonly string[],
  months: readonly string[],
  [year, month]: readonly number[],
): Promise<number[] | undefined> =>
  showWheels({
    wheels: [
      { label: '年', items: years, index: year },
      { label: '月', items: months, index: month },
    ],
  });

/** Ticks any number of times of day; answers them all. */
export const showCallTimePicker = (
  slots: readonly string[],
  ticks: readonly boolean[],
): Promise<boolean[] | undefined> =>
  showSheet<boolean[]>(<CallTimeSheet slots={slots} ticks={ticks} />, { radius: 16 }).closed;

function CallTimeSheet({ slots, ticks }: { slots: readonly string[]; ticks: readonly boolean[] }) {
  const layer = useLayer();
  // Starts with the caller's own array. `with` makes a changed copy at each tick, so the caller's
  // stays as it was; without a tick, that very array is handed to `close`. It needs an entry for
  // each slot, as `with` throws for a place beyond the end.
  const [ticked, setTicked] = useState(ticks);
  return (
    <BasePickerSheet onConfirm={() => layer?.close(ticked)}>
      {slots.map((slot, place) => (
        <label key={slot} className={css.slot}>
          <input
            type="checkbox"
            checked={ticked[place]}
            onChange={() => setTicked(ticked.with(place, !ticked[place]))}
          />
          {slot}
        </label>
      ))}
    </BasePickerSheet>
  );
}
