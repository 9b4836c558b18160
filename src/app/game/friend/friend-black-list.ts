/*
 * Lists the blocked players, with a button on each row that lifts the block. `request` fetches
 * them, `show` sorts them and updates the limit and the label for an empty list, and `showRow`
 * fills one row. Lifting a block goes through `decide` of the base class.
 */
import { DI } from '#app/controller/di';
import { FriendStatus } from '#app/generated/enums';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { showPlayer } from './friend-row';
import { FriendTab, FriendTabProxy } from './friend-tab';

/** Tab with the players that the player has blocked. */
export class FriendBlackList extends FriendTabProxy {
  override getUIClass = () => TabFriendBlackList;
  override getUrl = () => 'ui://好友/组件_好友_黑名单';
}

class TabFriendBlackList extends FriendTab<CmdPlayerBasicInfoVO> {
  protected override async request(): Promise<CmdPlayerBasicInfoVO[] | undefined> {
    // A request without an answer gives `undefined`, which stays distinct from an empty list.
    return (await DI.ModelMgr.ModelFriend.CmdFriendListReqMsg(FriendStatus.Blacklist))?.basicInfo;
  }

  protected override show(players: readonly CmdPlayerBasicInfoVO[]): void {
    this.showRows(players.toSorted(DI.ModelMgr.ModelFriend.sortTimeBasic));
    this.showLimit(players.length, 'blckCount');
    this.com.tm('lb_empty').visible = !players.length;
  }

  protected override showRow(_index: number, row: Component, player: CmdPlayerBasicInfoVO): void {
    const { ModelFriend } = DI.ModelMgr;
    showPlayer(row, '黑名单', player);
    row
      .tm('btn_remove_blacklist')
      .setClick(() => this.decide(() => ModelFriend.CmdFriendRemoveBlackReqMsg(player.playerId)));
  }
}
