/*
 * Shows the contacts of the player's private chats and lets one be opened or deleted. The
 * partner's id in `ModelChatNew` steers the tab: while it is set, a refresh dispatches
 * `CHAT_PRIVATE` instead of loading anything. Without a partner, a refresh requests the contacts,
 * sorts them and hands them to the virtual list. Opening the tab, an incoming message and a
 * deletion all go through this same refresh.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdChatChannel } from '#app/generated/enums';
import type { CmdChatBC, CmdChatPrivateTabItem } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { RichText } from '#platform/ui/rich-text';
import { parseCmdChatMsgToShow } from './chat-markup';
import { showTitle } from './message-view';

/** List of the player's private chats. */
export class ChatPrivateChooseNew extends GameTabProxy {
  override getUIClass = () => TabChatPrivateChooseNew;
  override getUrl = () => 'ui://聊天/组件_聊天_私聊';

  updateView(): void {
    // Before `init` there is nothing to update, and `init` ends with a refresh of its own.
    if (this.ui?.isInit) void this.ui.refresh();
  }
}

class TabChatPrivateChooseNew extends GameTab<ChatPrivateChooseNew> {
  override readonly tables = ['chatFaceRef', 'ornamentRef'] as const;

  override init(): void {
    this.com.tm('btn_add_chat').setClick(() => DI.CtrlMgr.CtrlFriend.FriendMain.load());
    this.com.tm('list_mid', List).initVirtualList(this, this.showContact, this.choose);
    this.listen(DI.Net, 'CmdChatBC', this.onMessages);
    void this.refresh();
  }

  /** Reloads the list, or opens the current private chat instead. */
  async refresh(): Promise<void> {
    const { ModelChatNew } = DI.ModelMgr;
    if (ModelChatNew.privateChatPlayerUid) {
      this.gotoChat();
      return;
    }
    const answer = await ModelChatNew.CmdChatPrivateTabReqMsg();
    // The tab may have been closed during the request, so its components must not be touched
    // before this check.
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('没有记录', !answer.tab.length);
    this.com.tm('list_mid', List).update(answer.tab.toSorted(unreadFirst));
  }

  /** Reloads the list when a private message arrives, unless a private chat is open. */
  private onMessages(news?: CmdChatBC): void {
    if (DI.ModelMgr.ModelChatNew.privateChatPlayerUid) return;
    // The player's own messages don't count, and without `news` the result is `undefined`, which
    // also skips the reload.
    const isPrivate = news?.chat.some(
      message =>
        message.chatChannel.includes(CmdChatChannel.Private) && !DI.ModelMgr.ModelChatNew.isSendByMe(message),
    );
    if (isPrivate) void this.refresh();
  }

  private showContact(_index: number, row: Component, contact: CmdChatPrivateTabItem): void {
    const { cmdChatPlayer: player, unreadNumber, lastChatContent } = contact;
    if (!player?.info) return;
    const { name, avatarRefId, avatarFrameRefId, level } = player.info;
    void row
      .tm('com_head', ViewNewPlayerHeadItem)
      .updateHead2(avatarRefId, avatarFrameRefId, level, player.gender);
    row.tm('lb_name').text = name;
    const isVipShown = player.vipLevel > 0 && !DI.ModelMgr.ModelPublicData.isTiShenServer;
    // Both cases set a page, because a row of a virtual list may have shown another contact
    // before.
    row.setSelectedPage('vip', isVipShown ? '显示' : '隐藏');
    row.tm('lb_vip').text = String(player.vipLevel);
    const words = row.tm('lb_desc', RichText);
    words.links = [];
    words.text = parseCmdChatMsgToShow(lastChatContent);
    row.setSelectedPage('红点', unreadNumber > 0);
    // Caps the badge at 99, so 150 unread messages show as 99.
    row.tm('lb_redpoint_num').text = String(Math.min(unreadNumber, 99));
    showTitle(row, player);
    row.tm('btn_del').setClick(() => this.askToDelete(contact));
  }

  private askToDelete({ cmdChatPlayer }: CmdChatPrivateTabItem): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W(' 确定要删除该好友的所有聊天记录吗？'),
      isRich: true,
      isDouble: true,
      rightCallback: async () => {
        const answer = await DI.ModelMgr.ModelChatNew.CmdChatPrivateDeleteReqMsg([cmdChatPlayer!.info!.id]);
        // Reloads only after the server has answered, so a failed deletion leaves the contact in
        // the list.
        if (answer && this.isValid) await this.refresh();
      },
    });
  }

  private choose(_index: number, _row: Component, { cmdChatPlayer }: CmdChatPrivateTabItem): void {
    const { id, name } = cmdChatPlayer!.info!;
    // Must come before `gotoChat`, which takes the player id from the model and not from an
    // argument.
    DI.ModelMgr.ModelChatNew.talkTo(id, name);
    this.gotoChat();
  }

  private gotoChat(): void {
    // The id is set here: `refresh` has checked it, and `choose` has just passed it to `talkTo`.
    DI.DIEvent.dispatchEvent(DIEventType.CHAT_PRIVATE, DI.ModelMgr.ModelChatNew.privateChatPlayerUid!);
  }
}

function unreadFirst(one: CmdChatPrivateTabItem, other: CmdChatPrivateTabItem): number {
  // Gives 1 if only `other` has unread messages, -1 if only `one` has, and 0 if they are alike. 0
  // is falsy, so the later chat then goes first.
  const isUnread = Number(other.unreadNumber > 0) - Number(one.unreadNumber > 0);
  return isUnread || other.lastChatTime - one.lastChatTime;
}
