import { SpManager } from '@atrio/cache';
import { type Layer, layers, loadManager } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { when } from 'mobx';
import { showConsultDialog } from '../../actions/consult_manager';
import { type DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { whenScreenIsFree } from '../../ui/free_screen';
import { ChatDecorationCard } from './chat_decoration_card';
import type { ChatDetailController } from './chat_detail_controller';
import { ChatGuideMask } from './chat_guide_mask';

/** Helps a home owner to tell the company about the home: with a profile that is there, or with a new one. */
export class ChatProfiles {
  private isWriting = false;

  constructor(private readonly chat: ChatDetailController) {}

  private get isWanted(): boolean {
    return !this.chat.isDesigner && !this.chat.model.isEditor;
  }

  /** When the chat opens; the first time of all, the page is explained before. */
  async offer(): Promise<void> {
    if (SpManager.getBool('ShowImGuide', true)) {
      SpManager.setBool('ShowImGuide', false);
      await this.showGuideMask();
    }
    if (this.isWanted && !this.chat.inAdvanceMsg) await this.choose();
  }

  /** Whoever has no profile yet is asked for one the first time a company mentions the phone number. */
  async offerOnce(ownUid: string): Promise<void> {
    if (!this.isWanted || this.isWriting || (await decorationDataManager.getData()).length) return;
    await this.whenInFront(async () => {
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
    await this.whenInFront(() => (items.length ? this.showCard(items) : this.write()));
  }

  private showCard(items: readonly DecorationItem[]): void {
    const sheet: Layer<void> = showSheet(
      <ChatDecorationCard
        items={items}
        onEdit={async (item) => {
          if (await this.write(item)) sheet.close();
        }}
        onSend={(item) => {
          FirebaseEvent.add('SX_JSTX_KPFS');
          sheet.close();
          this.chat.writing.sendProfile(item);
        }}
      />,
      { name: 'ChatDecorationCard', radius: 20 },
    );
  }

  /** The form, empty or with a profile; what was saved is sent. True when something was. */
  private async write(edited?: DecorationItem): Promise<boolean> {
    const before = decorationDataManager.items.map(({ id }) => id);
    this.isWriting = true;
    const isSaved = await showConsultDialog(edited);
    this.isWriting = false;
    if (!isSaved) return false;
    const { chatFromType, companyID } = this.chat.model;
    if (chatFromType === 202) FirebaseEventV2.worksDetailEffect(`聯絡_${companyID}`);
    const items = await decorationDataManager.refresh();
    const saved = items.find(({ id }) => (edited ? id === edited.id : !before.includes(id)));
    if (saved) this.chat.writing.sendProfile(saved);
    void this.showGuideMask(); // in case it was never read to its end
    return true;
  }

  private async showGuideMask(): Promise<void> {
    if (SpManager.getBool('IM_TARGET_INFO_MASK')) return;
    await this.whenInFront(async () => {
      const mask: Layer<void> = layers.show(
        () => (
          <ChatGuideMask
            isDesigner={this.chat.isDesigner}
            onDone={() => {
              SpManager.setBool('IM_TARGET_INFO_MASK', true);
              mask.close();
            }}
          />
        ),
        { kind: 'dialog', transition: 'fade', isDismissible: false, barrierColor: 'rgb(0 0 0 / 30%)' },
      );
      mask.guards.push(() => false);
      await mask.closed;
    });
  }

  /** Shows nothing over another page that was opened meanwhile, nor after the chat has been closed. */
  private async whenInFront(show: () => unknown): Promise<void> {
    const { layer, signal } = this.chat.scope;
    const isInFront = () => signal.aborted || layers.top === layer;
    while (!(await whenScreenIsFree(isInFront))) await when(isInFront);
    if (!signal.aborted) await show();
  }
}
