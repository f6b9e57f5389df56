/*
 * Edits one field, chosen by `userEditType`, and closes with the change as request parameters, or
 * with nothing when cancelled. Nickname and signature share `text`, which a `FormDraft` is tied
 * to, while the address has its own id and a flag. The caller posts the result as it comes, so the
 * keys given to `pop` must be the platform's names.
 */
import { RegexManager } from '@atrio/basics';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { FormDraft, fieldsOf } from '../../cache/form_draft';
import type { PersonalField } from '../../models/personal_data';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';

/**
 * `typing` is optional because the address is picked from a list and has no such event.
 */
type Kind = { title: string; done: EventType; cancel: EventType; typing?: EventType };

const kinds: Record<PersonalField, Kind> = {
  nickname: {
    title: '設置暱稱',
    typing: 'GZ_XGNC_SRZF',
    done: 'GZ_XGNC_WCDJ',
    cancel: 'GZ_XGNC_QXDJ',
  },
  address: { title: '設置地區', done: 'GZ_XGDQ_WCDJ', cancel: 'GZ_XGDQ_QXDJ' },
  signature: {
    title: '設置個性簽名',
    typing: 'GZ_XGQM_SRZF',
    done: 'GZ_XGQM_WCDJ',
    cancel: 'GZ_XGQM_QXDJ',
  },
};

/** Changes one of the user's data. The page closes with what the platform is to be told. */
export class InfoEditController extends BaseController<'InfoEditPage'> {
  /**
   * Initialisers run from top to bottom: `kind` and the draft's name need `field` to be set before
   * them.
   */
  readonly field = this.args.userEditType;
  readonly kind = kinds[this.field];
  readonly regions = this.args.userEditAddress;
  @observable accessor regionId = this.args.userEditCurrentAddress;
  /**
   * Tells a tap on a region from the one that was handed in, which `regionId` alone can't.
   */
  private hasChosen = false;
  /** Of the nickname or the signature. */
  @observable accessor text = '';
  /**
   * The field is part of the name, so a nickname's draft and a signature's are kept apart.
   */
  private readonly draft = new FormDraft(`InfoEditPage ${this.field}`, {
    isChange: true,
    ...fieldsOf(this, 'text'),
  });

  override onInit(): void {
    const { userEditCurrentNickname, userEditCurrentSignature } = this.args;
    this.draft.fill({
      text: this.field === 'signature' ? userEditCurrentSignature : userEditCurrentNickname,
    });
  }

  get isDone(): boolean {
    return this.field !== 'address' && this.text !== '';
  }

  inputChange = (text: string): void => {
    if (this.kind.typing) FirebaseEvent.add(this.kind.typing);
    this.text = text;
  };

  addressSelect = (id: string): void => {
    this.regionId = id;
    this.hasChosen = true;
  };

  saveSelect = (): void => {
    FirebaseEvent.add(this.kind.done);
    const { field, regionId } = this;
    // A text of spaces alone becomes empty here, and then the page stays open and nothing is
    // returned.
    const text = this.text.trim(); // keyboards put a space after a name that they suggest
    if (field === 'address') {
      // Without a tap on a region the page stays open; choosing the current one again does count.
      if (this.hasChosen) this.pop({ region_id: regionId });
    } else if (text) {
      // Only nicknames are held to these characters; a signature may contain others. The check
      // sees the trimmed text, so a trailing space does no harm.
      if (field === 'nickname' && !RegexManager.isChineseAndEnglishOrNumber(text)) {
        return ToastManager.show('暱稱不能為特殊字符');
      }
      // The field's name becomes the key: `{ nickname: '小明' }`.
      this.pop({ [field]: text });
    }
  };

  cancelSelect = (): void => {
    FirebaseEvent.add(this.kind.cancel);
    // Closes without a value, which the caller takes as no change.
    this.pop();
  };
}
