/*
 * Passes a board's link on and lets its creator settle who may collaborate. `shareBoard` picks
 * either the plain link sheet or the creator's dialog, from which a second sheet with the accounts
 * can be opened. Both of the creator's sheets work on one `BoardSharing`, which holds the typed
 * number and the users and carries out the changes, so the components keep no state of their own.
 */
import { hideKeyboard, type Layer, u, useLayer } from '@atrio/toolkit';
import { showSheet, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { IconSearch } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { ShareManager } from '../../actions/share_ext';
import type { InspirationSetItem } from '../../models/inspiration_set_item';
import { SheetHead } from '../../widgets/boards';
import { CompanyLogo } from '../../widgets/cards/company_logo';
import { ShareDialog } from '../../widgets/share';
import { BoardSharing } from './board_sharing';
import css from './share_board.module.css';

/** Hands a board's link on. Its creator also says who may change it. */
export function shareBoard(board: InspirationSetItem, told: BoardSharing['told']): void {
  // Each opening gets a new `BoardSharing`, so a half-typed number doesn't carry over to the next
  // one.
  if (board.isCreator) showSheet(<InspirationShareDialog sharing={new BoardSharing(board, told)} />);
  else showLink(board);
}

/**
 * Serves those who didn't create the board, and also the creator when notifying an added account.
 */
const showLink = ({ shareUrl }: InspirationSetItem) =>
  showSheet(<ShareDialog model={{ type: 'other', link: shareUrl }} />);

type SharingProps = { sharing: BoardSharing };

/**
 * The numbers are compared with the board's `collaborativeState`. `as const` keeps them as the
 * literals 0 and 1, where they would otherwise widen to `number`.
 */
const states = [
  { state: 0, label: '關閉協作' },
  { state: 1, label: '僅指定帳號可協作' },
] as const;

/**
 * The functions are called later without `ShareManager` in front, so one that is added here must
 * not rely on `this`.
 */
const targets = [
  { icon: 'icon_share_fb', label: 'Facebook', share: ShareManager.shareToFacebook },
  { icon: 'icon_share_line', label: 'Line', share: ShareManager.shareToLine },
  { icon: 'icon_share_link', label: '複製鏈接', share: ShareManager.copyToClipBoard },
];

const InspirationShareDialog = observer(({ sharing }: SharingProps) => {
  const layer = useLayer();
  // The accounts appear only if `openList` succeeds. This dialog's own layer is passed along so
  // that finishing there can close it too.
  const openAccounts = async () => {
    if (await sharing.openList()) showAccounts(sharing, layer);
  };
  return (
    <div className={css.share}>
      <fieldset className={css.states}>
        <legend>協作權限</legend>
        {states.map(({ state, label }) => (
          <div key={state}>
            <label>
              <input
                type="radio"
                name="collaborative_state"
                checked={sharing.board.collaborativeState === state}
                onClick={(event) => {
                  event.preventDefault(); // it follows the platform's answer
                  void sharing.choose(state);
                }}
              />
              {label}
            </label>
            {state === 1 && (
              <button type="button" className="brand" onClick={openAccounts}>
                添加帳號
              </button>
            )}
          </div>
        ))}
      </fieldset>
      <div className={css.targets}>
        {targets.map(({ icon, label, share }) => (
          <button key={icon} type="button" onClick={() => share(sharing.shareModel)}>
            <WrapperImage name={`share/${icon}`} size={u(80)} />
            {label}
          </button>
        ))}
      </div>
      <button type="button" className={css.cancel} onClick={() => layer?.close()}>
        取消
      </button>
    </div>
  );
});

/** Over the sheet from which it was opened, and which it closes when all is done. */
function showAccounts(sharing: BoardSharing, below?: Layer): void {
  // Closes the upper sheet first and then the one beneath, if there is one. `sheet` is declared
  // further down, but is set by the time a tap can call this.
  const finish = () => {
    sheet.close();
    below?.close();
  };
  const sheet = showSheet(<InspirationAccountDialog sharing={sharing} onFinish={finish} />, {
    radius: 20,
    backgroundColor: 'var(--ground)',
  });
}

const InspirationAccountDialog = observer(
  ({ sharing, onFinish }: SharingProps & { onFinish: () => void }) => {
    // Read while rendering, so that the observer follows them. `mobile` is just a copy here, which
    // is why the field below writes to `sharing.mobile`.
    const { board, users, mobile, told } = sharing;
    // Shared by the keyboard's submit and the button. The keyboard is hidden only on success, so a
    // number that was turned down can be corrected at once.
    const invite = async () => {
      if (await sharing.invite()) hideKeyboard();
    };
    // Takes no user: whichever row is tapped, the same link of the board is offered. `onNotice`
    // runs first, and both callers of `shareBoard` count it as a further share.
    const notify = () => {
      told.onNotice();
      showLink(board);
    };
    return (
      <div className={css.accounts}>
        <SheetHead title="添加帳號" onFinish={onFinish} />
        <div className={css.invite}>
          <WrapperTextField
            value={mobile}
            onChanged={(text) => (sharing.mobile = text)}
            onSubmitted={invite}
            placeholder="請輸入行動電話號碼"
            aria-label="行動電話號碼"
            border="underline"
            className="fs14"
            prefixWidget={<IconSearch size={u(36)} stroke={1.5} className="ink3" />}
            suffixWidget={
              <button type="button" className={mobile ? 'fs14 brand' : 'fs14 ink4'} onClick={invite}>
                提交
              </button>
            }
          />
        </div>
        <p className={css.note}>被添加的帳號可以在AtrioApp內參與協作您所公開的靈感集</p>
        <ul className={css.users}>
          {users.map((user) => (
            <li key={user.userId}>
              <CompanyLogo url={user.avatar} size={48} />
              <span className={`${css.contact} line1`}>{user.contact}</span>
              <button type="button" className="danger" onClick={() => void sharing.remove(user)}>
                移除
              </button>
              <button type="button" className={css.notify} onClick={notify}>
                通知Ta
              </button>
            </li>
          ))}
        </ul>
      </div>
    );
  },
);
