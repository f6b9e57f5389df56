import { SpManager } from '@atrio/cache';
import { loadManager, occasions, PageScope, routeManager } from '@atrio/toolkit';
import { showConsultDialog } from '../../actions/consult_manager';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { whenPageIsFree } from '../../ui/free_screen';
import { userInfoManager } from '../../user';
import { showDecorationCard } from './chat_decoration_card';
import { showGuideMask } from './chat_guide_mask';

/** Helps a home owner to tell the company about the home: with a profile that is there, or with a new one. */
export class ChatProfiles {
  private readonly scope = PageScope.current;
  private isWriting = false;

  constructor(
    /** The peer are the platform's own editors, who need no profile. */
    private readonly isEditor: boolean,
    private readonly sendProfile: (profile: DecorationItem) => void,
    private readonly didSave: () => void,
  ) {}

  private get isWanted(): boolean {
    return userInfoManager.role !== 'Designer' && !this.isEditor;
  }

  /** When the chat opens; the first time of all, the page is explained before. */
  async offer(): Promise<void> {
    if (SpManager.getBool('ShowImGuide', true)) {
      SpManager.setBool('ShowImGuide', false);
      await this.explain();
    }
    if (!this.isWanted) return;
    routeManager.preload('ConsultDialogPage').catch(() => undefined); // later there may be no network
    await this.choose();
  }

  /** Whoever has no profile yet is asked for one the first time a company mentions the phone number. */
  async offerOnce(ownUid: string): Promise<void> {
    if (!this.isWanted || this.isWriting || (await decorationDataManager.getData())?.length !== 0) return;
    await whenPageIsFree(this.scope, async () => {
      const asked = SpManager.getString('ChatTargetUid').split(',');
      if (asked.includes(ownUid)) return;
      SpManager.setString('ChatTargetUid', [...asked, ownUid].join(','));
      await this.write();
    });
  }

  /** Asked for by a tap: covers the page until the profiles are there. */
  async open(): Promise<void> {
    try {
      await loadManager.cover(() => decorationDataManager.getData(), { mayStop: true });
    } catch {
      return; // called off
    }
    await this.choose();
  }

  /** Lets the home owner send one of the profiles, or write the first. */
  private async choose(): Promise<void> {
    const items = await decorationDataManager.getData();
    if (items) await whenPageIsFree(this.scope, () => (items.length ? this.showCard(items) : this.write()));
  }

  private showCard(items: readonly DecorationItem[]): void {
    const sheet = showDecorationCard({
      items,
      onEdit: async (item) => {
        if (await this.write(item)) sheet.close();
      },
      onSend: (item) => {
        FirebaseEvent.add('SX_JSTX_KPFS');
        sheet.close();
        this.sendProfile(item);
      },
    });
  }

  /** The form, empty or with a profile; what was saved is sent. True when something was. */
  private async write(edited?: DecorationItem): Promise<boolean> {
    const before = decorationDataManager.items.map(({ id }) => id);
    this.isWriting = true;
    const isSaved = await showConsultDialog(edited);
    this.isWriting = false;
    if (!isSaved) return false;
    this.didSave();
    await this.sendSaved(({ id }) => (edited ? id === edited.id : !before.includes(id)));
    void this.explain(); // in case it was never read to its end
    return true;
  }

  /** After an outage, when the profile can't be had at once. */
  private async sendSaved(isSaved: (profile: DecorationItem) => boolean): Promise<void> {
    const items = await decorationDataManager.refresh();
    const profile = items?.find(isSaved);
    if (profile) this.sendProfile(profile);
    else if (!items) this.scope.own(occasions.platformIsBack(() => void this.sendSaved(isSaved)));
  }

  /** Until it has been read to its end once. */
  private async explain(): Promise<void> {
    if (SpManager.getBool('IM_TARGET_INFO_MASK')) return;
    await whenPageIsFree(this.scope, async () => {
      if (await showGuideMask()) SpManager.setBool('IM_TARGET_INFO_MASK', true);
    });
  }
}
