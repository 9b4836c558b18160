/*
 * Lists the friendship points that others have sent, to be taken singly or together, and lets the
 * player send points back. `canTake` decides which gifts are still due, and the count, the button
 * for all and the button on each row follow from it. The clicks pass their requests to `act` of
 * the base class.
 */
import { DI } from '#app/controller/di';
import { CmdFriendshipPointState } from '#app/generated/enums';
import type { CmdFriendPlayerInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { canGive } from './friend-my-friend';
import { showPlayer } from './friend-row';
import { FriendTab, FriendTabProxy } from './friend-tab';

/** Tab with the friendship points that others have sent. */
export class FriendGetGift extends FriendTabProxy {
  override getUIClass = () => TabFriendGetGift;
  override getUrl = () => 'ui://好友/组件_好友_领取礼物';
}

class TabFriendGetGift extends FriendTab<CmdFriendPlayerInfo> {
  override init(): void {
    super.init();
    const { ModelFriend } = DI.ModelMgr;
    // Sent without a day or a player, so it is not tied to one gift as the requests of the rows
    // are.
    this.com.tm('btn_one_get').setClick(() => this.act(ModelFriend.CmdReceiveFriendshipPointReqMsg()));
  }

  override enter(): void {
    super.enter();
    this.watchPoints();
  }

  protected override async request(): Promise<CmdFriendPlayerInfo[] | undefined> {
    return (await DI.ModelMgr.ModelFriend.CmdFriendGiftListReqMsg())?.info;
  }

  protected override show(gifts: readonly CmdFriendPlayerInfo[]): void {
    this.showRows(gifts.toSorted(DI.ModelMgr.ModelFriend.sortTime));
    // A gift that cannot be taken keeps its row but is not counted: five gifts, two of them like
    // this, show "3".
    const due = gifts.filter(canTake).length;
    this.com.tm('lb_gift_num').text = String(due);
    this.com.tm('btn_one_get').grayed = !due;
    this.com.setSelectedPage('状态', gifts.length ? '有赠礼' : '无赠礼');
  }

  protected override showRow(_index: number, row: Component, gift: CmdFriendPlayerInfo): void {
    const { basicInfo: sender, dayStr } = gift;
    if (!sender) return;
    const { ModelFriend } = DI.ModelMgr;
    const { playerId, friendshipPointState } = sender;
    showPlayer(row, '领取礼物', sender);
    row.tm('btn_get_gift').visible = canTake(gift);
    // The day goes along with the player's id, so that the request names one gift and not just its
    // sender.
    row
      .tm('btn_get_gift')
      .setClick(() => this.act(ModelFriend.CmdReceiveFriendshipPointReqMsg(dayStr, playerId)));
    const giveBack = row.tm('btn_return_gift');
    giveBack.enabled = canGive(friendshipPointState);
    giveBack.setClick(() => {
      // A second gift would be refused before the list is loaded again.
      giveBack.enabled = false;
      void this.act(ModelFriend.CmdGiveFriendshipPointReqMsg(playerId));
    });
  }
}

/**
 * Accepts both states that include receiving. In `CAN_GIVE_OR_RECEIVED` the row offers both
 * buttons, since `canGive` accepts that state as well.
 */
function canTake({ basicInfo }: CmdFriendPlayerInfo): boolean {
  const { ONLY_CAN_RECEIVED, CAN_GIVE_OR_RECEIVED } = CmdFriendshipPointState;
  return [ONLY_CAN_RECEIVED, CAN_GIVE_OR_RECEIVED].includes(basicInfo?.friendshipPointState ?? 0);
}
