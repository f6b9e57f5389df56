/*
 * Builds one page that edits a single profile field, picked by the controller's `field`. The
 * controller holds the draft: the two text editors show `text` and report typing through
 * `inputChange`, while the region list hands the tapped id to `addressSelect`. The button in the
 * bar, Enter in the nickname field and the hint below that field lead to the same `saveSelect`.
 */
import { BasePage, u } from '@atrio/toolkit';
import { NavBar, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { InfoEditController } from './info_edit_controller';
import css from './info_edit_page.module.css';

const nicknameRule = '暱稱可以是中英文、數字的任何組合';
/**
 * Given to the text fields as `maxLength`. The signature's limit also feeds its counter, so a
 * change here keeps the two in step.
 */
const longest = { nickname: 10, signature: 30 };

/** Edits the nickname, the region or the signature. */
export const InfoEditPage = BasePage({
  name: 'InfoEditPage',
  binding: () => new InfoEditController(),
  appBar: (page) => (
    <NavBar
      title={page.kind.title}
      onBackTap={page.cancelSelect}
      actions={
        <button
          type="button"
          className={css.done}
          data-ready={page.isDone || undefined}
          onClick={page.saveSelect}
        >
          完成
        </button>
      }
    />
  ),
  body: (page) => {
    switch (page.field) {
      case 'nickname':
        return <Nickname page={page} />;
      case 'address':
        return <Regions page={page} />;
      case 'signature':
        return <Signature page={page} />;
    }
  },
});

type EditProps = { page: InfoEditController };

const Nickname = observer(({ page }: EditProps) => (
  <>
    <WrapperTextField
      className={css.nickname}
      aria-label="暱稱"
      placeholder={nicknameRule}
      value={page.text}
      onChanged={page.inputChange}
      maxLength={longest.nickname}
      hasCounter={false}
      onSubmitted={page.saveSelect}
      autoFocus
    />
    <button type="button" className={css.rule} onClick={page.saveSelect}>
      {nicknameRule}
    </button>
  </>
));

/**
 * The row whose id equals `regionId` is marked as pressed and gets the tick. If no id matches, no
 * row is marked.
 */
const Regions = observer(({ page }: EditProps) => (
  <ul className={css.regions}>
    {page.regions.map(({ id, name }) => (
      <li key={id}>
        <button type="button" aria-pressed={id === page.regionId} onClick={() => page.addressSelect(id)}>
          {name}
          {id === page.regionId && <WrapperImage name="user_info_select" size={u(36)} />}
        </button>
      </li>
    ))}
  </ul>
));

/**
 * Shows how many characters are left: 12 typed ones give 30 - 12 = 18. A text that is already
 * longer than 30 shows 0, not a negative number. Enter isn't tied to saving here, so this editor
 * is saved from the bar.
 */
const Signature = observer(({ page }: EditProps) => (
  <div className={css.signature}>
    <WrapperTextField
      aria-label="個性簽名"
      placeholder="享受設計，尋找家的靈感！"
      value={page.text}
      onChanged={page.inputChange}
      maxLength={longest.signature}
      hasCounter={false}
      maxLines={4}
      autoFocus
    />
    <span>{Math.max(0, longest.signature - page.text.length)}</span>
  </div>
));
