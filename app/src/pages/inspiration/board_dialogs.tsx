// The small dialogs that make, rename and delete a board. Each answers when the platform has done it, or when it
// was closed.
import { ToastManager } from '@atrio/toolkit';
import { ask, CustomAlertDialog, showDialog, WrapperTextField } from '@atrio/widgets';
import { useState } from 'react';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send, untilGone } from '../../network';
import { makeBoard } from '../../widgets/boards';
import css from './board_dialogs.module.css';

/**
 * The promise is that of the dialog, so it settles on closing and not on a failed attempt. It
 * carries the new board when `create` closed the dialog with one.
 */
export function createBoard(): Promise<InspirationSetItem | undefined> {
  const create = async (name: string) => {
    // An empty name, or a board that couldn't be made, returns without closing, so the user can
    // try again with the text still there.
    if (!name) return void ToastManager.show('請輸入靈感集名稱');
    const board = await makeBoard(name);
    if (board) dialog.close(board);
  };
  // `create` uses `dialog` before this line declares it. That works because `create` first runs on
  // a confirmation, when the constant has long been set.
  const dialog = showDialog<InspirationSetItem>(<NameDialog title="新建靈感集" onConfirm={create} />);
  return dialog.closed;
}

export function renameBoard(board: InspirationSetItem): void {
  const rename = async (name: string) => {
    // An unchanged name sends no request and just closes the dialog.
    if (name !== board.name) {
      const params = { albumsId: board.id, name };
      const reply = await send(() => formClient.put('/v1/new_albums/:albumsId', { params }), {
        failed: '修改失敗',
      });
      // After a failure the dialog stays open and the record keeps its old name.
      if (!reply) return;
      ToastManager.show('修改成功');
      // Written into the caller's own record once the platform has agreed, so whoever shares that
      // record has the new name without loading again.
      board.name = name;
    }
    dialog.close();
  };
  const dialog = showDialog(<NameDialog title="重新命名" name={board.name} onConfirm={rename} />);
}

/** True once the board is gone. */
export async function deleteBoard(board: InspirationSetItem): Promise<boolean> {
  // Runs as part of the confirmation, and its answer tells whether the board is gone. `send` may
  // answer with something other than a boolean, hence the conversion.
  const act = async () => {
    const params = { albumsId: board.id };
    const isGone = await send(() => untilGone(formClient.delete('/v1/new_albums/:albumsId', { params })), {
      failed: '刪除失敗',
    });
    if (isGone) ToastManager.show('刪除成功');
    return Boolean(isGone);
  };
  const answer = await ask({
    content: <p className="ink2">確認是否刪除靈感集</p>,
    contentPadding: '32px 24px',
    insetPadding: '24px 60px',
    yes: '確定',
    yesColor: 'var(--danger)',
    no: '取消',
    noColor: 'var(--ink3)',
    isYesFirst: true,
    isDismissible: true,
    act,
  });
  // Compared with `true` itself, so that a refusal, a dismissal or any other answer counts as not
  // deleted.
  return answer === true;
}

type NameDialogProps = { title: string; name?: string; onConfirm: (name: string) => void };

/**
 * Holds the draft itself and starts it from `name`, which is empty for a new board. Enter and the
 * confirm button hand over the same current text.
 */
function NameDialog({ title, name = '', onConfirm }: NameDialogProps) {
  const [text, setText] = useState(name);
  return (
    <CustomAlertDialog
      title={title}
      content={
        <WrapperTextField
          value={text}
          onChanged={setText}
          onSubmitted={() => onConfirm(text)}
          placeholder="請輸入靈感集名稱"
          aria-label="靈感集名稱"
          border="outline"
          autoFocus
          className={css.name}
        />
      }
      cancelText="取消"
      confirmText="確認"
      confirmCallback={() => onConfirm(text)}
      insetPadding="24px 40px"
    />
  );
}
