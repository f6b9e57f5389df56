/*
 * Draws the sheet for choosing a board and passes what the user does on to the controller, which
 * holds the list, the pick and the typed name. Being observers, the dialog and its rows redraw
 * when those change. Making a board leaves the sheet open with the new row at the top; finishing
 * puts the items in a board and closes the layer with true, the value showSelectDialog waits for.
 */
import { hideKeyboard, u, useLayer, useRetry } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { IconPlus } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type MouseEvent, useRef } from 'react';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import type { InspirationSelectController } from './inspiration_select_controller';
import css from './inspiration_select_dialog.module.css';
import { SheetHead } from './sheet_head';

type InspirationSelectDialogProps = { controller: InspirationSelectController };

/** The sheet in which a board is picked or made; closes with true when the items are in it. */
export const InspirationSelectDialog = observer(({ controller }: InspirationSelectDialogProps) => {
  const layer = useLayer();
  const { inspirationList, hasFailed, selectedItem, name } = controller;
  const finish = async () => {
    // After a false the sheet stays open. If a new board was made but adding to it failed, the
    // controller has cleared the name and selected that board, so a second tap adds to it and
    // doesn't make another.
    if (await controller.addToInspirationSet()) layer?.close(true);
  };
  const list = useRef<HTMLDivElement>(null);
  const create = async () => {
    hideKeyboard();
    // It stands at the top, far from where its name was typed.
    if (await controller.createInspirationSet()) list.current?.scrollTo({ top: 0, behavior: 'smooth' });
  };
  // The search climbs from the element tapped, so an icon inside a row counts as its row. Labels
  // are left out so that a tap into the name field doesn't submit it. With no name typed, create
  // only hides the keyboard.
  const tapBeside = ({ target }: MouseEvent) => {
    if (!(target as Element).closest('button, label')) void create();
  };
  return (
    // biome-ignore lint/a11y: a tap beside the rows does what the keyboard's done key does
    <div className={css.sheet} onClick={tapBeside}>
      <SheetHead title="加入到靈感集" onFinish={finish} />
      <div ref={list} className={css.list}>
        {hasFailed && <FailedBoards onRetry={() => void controller.load()} />}
        {inspirationList.map((board) => (
          <BoardRow
            key={board.id}
            board={board}
            isPicked={board.id === selectedItem?.id}
            onTap={() => controller.select(board)}
          />
        ))}
        <label className={css.row} htmlFor="new_board">
          <span className={css.plus}>
            <IconPlus size="100%" stroke={1.5} />
          </span>
          <WrapperTextField
            id="new_board"
            value={name}
            placeholder="新建靈感集"
            aria-label="新建靈感集"
            className={`${css.name} fs14`}
            onChanged={(text) => controller.typeName(text)}
            onSubmitted={create}
          />
        </label>
      </div>
    </div>
  );
});

/**
 * A component by itself because hooks can't be called conditionally: useRetry is in force just
 * while hasFailed keeps this row mounted.
 */
function FailedBoards({ onRetry }: { onRetry: () => void }) {
  useRetry(onRetry);
  return (
    <button type="button" className={`${css.row} ${css.failed} fs14`} onClick={onRetry}>
      請求錯誤，請重試
    </button>
  );
}

type BoardRowProps = { board: InspirationSetItem; isPicked: boolean; onTap: () => void };

/**
 * A board that already holds the item is ticked like the picked one, but select refuses it. The
 * undefined removes data-kept altogether, where React would write out false as "false".
 */
const BoardRow = observer(({ board, isPicked, onTap }: BoardRowProps) => (
  <button
    type="button"
    className={css.row}
    aria-pressed={isPicked || board.isCollect}
    data-kept={board.isCollect || undefined}
    onClick={onTap}
  >
    <DesignImageNetwork src={board.latestImages[0]?.url} className={css.cover} background="var(--line)" />
    <span className={`${css.name} fs14 line1`}>{board.name}</span>
    {(isPicked || board.isCollect) && <WrapperImage name="box_selected" size={u(32)} />}
  </button>
));
