import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdChatContent } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { ChatProxyBase, TabChatBase } from './tab-chat-base';

/** Page of a private chat with one player. */
export class ChatPrivateNew extends ChatProxyBase {
  override getUIClass = () => TabChatPrivateNew;
}

class TabChatPrivateNew extends TabChatBase {
  override enter(): void {
    super.enter();
    this.com.setSelectedPage('私聊', '是');
    this.com.tm('com_partner.btn_contacts').setClick(() => this.leaveTalk());
    // The event has no player id, but only the partner can be blocked from here.
    this.listen(DI.DIEvent, DIEventType.FRIEND_TO_BLACKLIST, this.leaveTalk);
    void this.showPartner();
  }

  /** Clears the partner, so that the next visit shows the list of chats. */
  override exit(): void {
    super.exit();
    DI.ModelMgr.ModelChatNew.talkTo(undefined);
  }

  /** Resets the page for a new partner, including the unsent text. */
  changePartner(): void {
    this.show([]);
    this.input.text = '';
    this.reload();
    void this.showPartner();
  }

  protected override get partner(): Int64 | undefined {
    return DI.ModelMgr.ModelChatNew.privateChatPlayerUid;
  }

  protected override belongsHere(message: CmdChatContent): boolean {
    const { sender, targetPlayerId } = message;
    const isOwn = DI.ModelMgr.ModelChatNew.isSendByMe(message);
    const other = isOwn ? targetPlayerId : sender?.info?.id;
    return super.belongsHere(message) && other === this.partner;
  }

  private async showPartner(): Promise<void> {
    const { ModelChatNew } = DI.ModelMgr;
    const { partner } = this;
    this.com.tm('com_partner.lb_partner').text = ModelChatNew.privateChatPlayerName ?? '';
    if (ModelChatNew.privateChatPlayerName || !partner) return;
    const answer = await ModelChatNew.CmdPlayerInfoReqMsg(partner);
    if (!this.isValid || partner !== this.partner) return;
    ModelChatNew.privateChatPlayerName = answer?.info?.info.name;
    this.com.tm('com_partner.lb_partner').text = ModelChatNew.privateChatPlayerName ?? '';
  }

  private leaveTalk(): void {
    DI.ModelMgr.ModelChatNew.talkTo(undefined);
    DI.DIEvent.dispatchEvent(DIEventType.CHAT_PRIVATE_CHOOSE);
  }
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Opens a private chat. */
    [DIEventType.CHAT_PRIVATE]: [playerId: Int64];
    /** Opens the list of private chats. */
    [DIEventType.CHAT_PRIVATE_CHOOSE]: [];
  }
}
