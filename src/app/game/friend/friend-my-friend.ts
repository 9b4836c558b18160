/*
 * Lists the player's friends, with buttons to send points, open a private chat or delete a friend.
 * `show` stores the sorted list, and `showFriends` draws it, filtered by the toggle `tg` if that
 * is selected. `mode` switches the rows between their normal look and the one for deleting. Points
 * are sent through `act` of the base class, while a deletion is confirmed first and then handled
 * in `part`.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdChatChannel, CmdFriendshipPointState, FriendStatus } from '#app/generated/enums';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { isOnline, showPlayer } from './friend-row';
import { FriendTab, FriendTabProxy } from './friend-tab';

enum MyFriendTabState {
  Deleting = 0,
  Normal = 1,
}

/** Tab with the player's friends, who can be sent points and messages, or deleted. */
export class FriendMyFriend extends FriendTabProxy {
  override getUIClass = () => TabFriendMyFriend;
  override getUrl = () => 'ui://好友/组件_好友_我的好友';
}

class TabFriendMyFriend extends FriendTab<CmdPlayerBasicInfoVO> {
  /**
   * The whole sorted list, including friends that the filter hides, so that the toggle can redraw
   * the rows without a new request.
   */
  private friends: readonly CmdPlayerBasicInfoVO[] = [];
  private mode = MyFriendTabState.Normal;

  override init(): void {
    super.init();
    const { com } = this;
    com.tm('btn_add').setClick(() => DI.CtrlMgr.CtrlFriend.FriendChooseApply.load());
    com.tm('btn_one_give_gift').setClick(() => this.give());
    // Both buttons call the same method, so one starts the deleting mode and the other ends it.
    com.tm('btn_del').setClick(this.toggleMode, this);
    com.tm('btn_deleting').setClick(this.toggleMode, this);
    com.tm('tg').setOn('changed', this.showFriends, this);
  }

  override enter(): void {
    super.enter();
    this.watchPoints();
  }

  protected override async request(): Promise<CmdPlayerBasicInfoVO[] | undefined> {
    return (await DI.ModelMgr.ModelFriend.CmdFriendListReqMsg(FriendStatus.Approved))?.basicInfo;
  }

  protected override show(friends: readonly CmdPlayerBasicInfoVO[]): void {
    this.friends = friends.toSorted(DI.ModelMgr.ModelFriend.sortTimeBasic);
    this.showFriends();
  }

  private showFriends(): void {
    const { com, friends } = this;
    const isOnlineOnly = com.tm('tg', Toggle).selected;
    this.showRows(isOnlineOnly ? friends.filter(isOnline) : friends);
    // Looks at all friends and not only at the rows shown, since the request behind this button
    // names no player. With the filter on, a friend who is offline can still keep it active.
    com.tm('btn_one_give_gift').grayed = !friends.some(friend => canGive(friend.friendshipPointState));
    // Counts the hidden friends too: with 30 friends, 4 of them online, the limit is shown for 30.
    this.showLimit(friends.length, 'friendMax');
    com.tm('lb_empty').visible = !friends.length;
  }

  protected override showRow(_index: number, row: Component, friend: CmdPlayerBasicInfoVO): void {
    const { playerId, friendshipPointState } = friend;
    showPlayer(row, this.mode === MyFriendTabState.Normal ? '我的好友' : '删除好友', friend);
    const give = row.tm('btn_give_gift');
    give.visible = canGive(friendshipPointState);
    give.setClick(() => {
      // A second gift would be refused before the list is loaded again.
      give.visible = false;
      this.give(playerId);
    });
    row.tm('btn_private_chat').setClick(() => this.onclickPriveteChat(playerId));
    row.tm('btn_del').setClick(() => this.onclickDel(playerId));
  }

  private toggleMode(): void {
    const { Normal, Deleting } = MyFriendTabState;
    this.mode = this.mode === Normal ? Deleting : Normal;
    this.com.setSelectedPage('删除中', this.mode === Deleting);
    // The rows read `mode` only when they are drawn, so they must be drawn again to change their
    // look.
    this.com.tm('list', List).refreshVirtualList();
  }

  /**
   * Without an id the request names no friend, which is how the button for all uses it.
   */
  private give(playerId?: Int64): void {
    void this.act(DI.ModelMgr.ModelFriend.CmdGiveFriendshipPointReqMsg(playerId));
  }

  private onclickPriveteChat(playerId: Int64): void {
    const { CtrlChatNew } = DI.CtrlMgr;
    this.unload();
    // A chat that is already loaded is told by an event which player to turn to. Otherwise it is
    // opened with the player as a parameter.
    if (CtrlChatNew.ChatMainNew.isLoad) DI.DIEvent.dispatchEvent(DIEventType.CHAT_PRIVATE, playerId);
    else CtrlChatNew.showChat({ CmdChatChannel: CmdChatChannel.Private, privateChatPlayerUid: playerId });
  }

  private onclickDel(playerId: Int64): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W('好友删除后，将清空聊天记录，是否删除好友？'),
      isRich: true,
      isDouble: true,
      // Nothing is deleted until the player confirms, because the deletion also clears the chat
      // with this friend.
      rightCallback: () => this.part(playerId),
    });
  }

  private async part(playerId: Int64): Promise<void> {
    const { ModelChatNew, ModelFriend } = DI.ModelMgr;
    const answer = await ModelFriend.CmdFriendDeleteReqMsg(playerId);
    // Without an answer the friend stays in the list and the chat is kept.
    if (!answer) return;
    // Takes the friend out of the stored list instead of loading it again. The check guards only
    // the view: the chat below is cleared even if the tab has closed in the meantime.
    if (this.isValid) this.show(this.friends.filter(friend => friend.playerId !== answer.playerId));
    await ModelChatNew.CmdChatPrivateDeleteReqMsg([answer.playerId]);
  }
}

/**
 * True for the two states that include giving, so a friend in `ONLY_CAN_RECEIVED` gets no button
 * for a gift. The tab with received gifts uses it too, for sending points back.
 */
export function canGive(state: CmdFriendshipPointState): boolean {
  return (
    state === CmdFriendshipPointState.ONLY_CAN_GIVE || state === CmdFriendshipPointState.CAN_GIVE_OR_RECEIVED
  );
}
