import { useLongPress } from '@atrio/widgets';
import { type PointerEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import css from './draggable_grid_view.module.css';

type DraggableGridViewProps<Item> = {
  dataList: readonly Item[];
  keyOf: (item: Item) => string;
  itemBuilder: (item: Item) => ReactNode;
  crossAxisCount: number;
  /** Width of a cell divided by its height. */
  childAspectRatio: number;
  /** Gets the new order once an item has been dropped on another one's place. */
  onReorder: (items: Item[]) => void;
};

/** The cell that a finger has picked up, where it would land now, and how far the finger has come. */
type Drag = { from: number; to: number; x: number; y: number; startX: number; startY: number };

/** A grid whose cells are picked up by holding them down, and put elsewhere; the others make room. */
export function DraggableGridView<Item>({
  dataList,
  keyOf,
  itemBuilder,
  crossAxisCount,
  childAspectRatio,
  onReorder,
}: DraggableGridViewProps<Item>) {
  const grid = useRef<HTMLDivElement>(null);
  const finger = useRef({ x: 0, y: 0, id: 0 });
  const [drag, setDrag] = useState<Drag>();
  const isDragging = useRef(false);
  isDragging.current = drag !== undefined;

  // A cell that is held follows the finger; until then the same movement scrolls.
  useEffect(() => {
    const keepStill = (event: TouchEvent) => isDragging.current && event.preventDefault();
    const element = grid.current!;
    element.addEventListener('touchmove', keepStill, { passive: false });
    return () => element.removeEventListener('touchmove', keepStill);
  }, []);

  const press = useLongPress((cell) => {
    const { x, y, id } = finger.current;
    const from = [...grid.current!.children].indexOf(cell);
    grid.current!.setPointerCapture(id);
    setDrag({ from, to: from, x: 0, y: 0, startX: x, startY: y });
  });

  /** The place under the finger; beside the grid there is none. */
  const placeAt = ({ clientX, clientY }: PointerEvent) => {
    const places = [...grid.current!.children].map((cell) => cell as HTMLElement);
    const { left, top } = grid.current!.getBoundingClientRect();
    const [x, y] = [clientX - left, clientY - top + grid.current!.scrollTop];
    return places.findIndex(
      ({ offsetLeft, offsetTop, offsetWidth, offsetHeight }) =>
        x >= offsetLeft && x < offsetLeft + offsetWidth && y >= offsetTop && y < offsetTop + offsetHeight,
    );
  };

  const follow = (event: PointerEvent) => {
    if (!drag) return;
    const place = placeAt(event);
    const [x, y] = [event.clientX - drag.startX, event.clientY - drag.startY];
    setDrag({ ...drag, x, y, to: place < 0 ? drag.from : place });
  };

  const drop = () => {
    if (drag && drag.to !== drag.from) onReorder(moved(dataList, drag));
    setDrag(undefined);
  };

  /** How far a cell has gone from its own place. */
  const wayOf = (index: number) => {
    if (!drag) return undefined;
    if (index === drag.from) return `${drag.x}px ${drag.y}px`;
    const place = placeBeside(index, drag);
    const columns = (place % crossAxisCount) - (index % crossAxisCount);
    const rows = Math.floor(place / crossAxisCount) - Math.floor(index / crossAxisCount);
    return `${columns * 100}% ${rows * 100}%`;
  };

  return (
    // biome-ignore lint/a11y: the fingers on its cells
    <div
      ref={grid}
      className={css.grid}
      style={{ gridTemplateColumns: `repeat(${crossAxisCount}, minmax(0, 1fr))` }}
      data-dragging={drag ? true : undefined}
      onPointerMove={follow}
      onPointerUp={drop}
      onPointerCancel={() => setDrag(undefined)}
      onContextMenu={(event) => event.preventDefault()}
    >
      {dataList.map((item, index) => (
        <div
          key={keyOf(item)}
          className={css.cell}
          style={{ aspectRatio: childAspectRatio, translate: wayOf(index) }}
          data-held={index === drag?.from || undefined}
          {...press}
          onPointerDown={(event) => {
            finger.current = { x: event.clientX, y: event.clientY, id: event.pointerId };
            press.onPointerDown(event);
          }}
        >
          {itemBuilder(item)}
        </div>
      ))}
    </div>
  );
}

type Move = Pick<Drag, 'from' | 'to'>;

function moved<Item>(items: readonly Item[], { from, to }: Move): Item[] {
  const others = items.toSpliced(from, 1);
  return others.toSpliced(to, 0, items[from]);
}

/** Where the cell at `index` stands while another one is on its way. */
function placeBeside(index: number, { from, to }: Move): number {
  if (index > from && index <= to) return index - 1;
  return index < from && index >= to ? index + 1 : index;
}
