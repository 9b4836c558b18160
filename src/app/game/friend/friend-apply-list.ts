/*
 * Lists the received friend requests, which can be accepted or refused one at a time or all
 * together. `request` fetches them, and `show` fills the tab and keeps the ids for the two buttons
 * that act on all. Single and joint clicks end in the same `agree` and `refuse`, which take a list
 * of ids and leave the sending to `decide` of the base class.
 */
import { DI } from '#app/controller/di';
import { FriendStatus } from '#app/generated/enums';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { showPlayer } from './friend-row';
import { FriendTab, FriendTabProxy } from './friend-tab';

/** Tab with the friend requests that the player has received. */
export class FriendApplyList extends FriendTabProxy {
  override getUIClass = () => TabFriendApplyList;
  override getUrl = () => 'ui://好友/组件_好友_申请列表';
}

class TabFriendApplyList extends FriendTab<CmdPlayerBasicInfoVO> {
  private applicants: readonly Int64[] = [];

  override init(): void {
    super.init();
    // Reads the field at the click, so the button acts on the list shown last and not on the empty
    // one from before the first answer.
    this.com.tm('btn_one_agree').setClick(() => this.agree(this.applicants));
    this.com.tm('btn_one_reject').setClick(() => this.refuse(this.applicants));
  }

  protected override async request(): Promise<CmdPlayerBasicInfoVO[] | undefined> {
    return (await DI.ModelMgr.ModelFriend.CmdFriendListReqMsg(FriendStatus.Applied))?.basicInfo;
  }

  protected override show(applicants: readonly CmdPlayerBasicInfoVO[]): void {
    this.applicants = applicants.map(({ playerId }) => playerId);
    this.showRows(applicants.toSorted(DI.ModelMgr.ModelFriend.sortTimeBasic));
    this.showLimit(applicants.length, 'friendApply');
    for (const key of ['btn_one_agree', 'btn_one_reject']) this.com.tm(key).enabled = applicants.length > 0;
    this.com.setSelectedPage('状态', applicants.length ? '有申请' : '无申请');
  }

  protected override showRow(_index: number, row: Component, applicant: CmdPlayerBasicInfoVO): void {
    showPlayer(row, '申请列表', applicant);
    row.tm('btn_agree').setClick(() => this.agree([applicant.playerId]));
    row.tm('btn_reject').setClick(() => this.refuse([applicant.playerId]));
  }

  private agree(ids: readonly Int64[]): void {
    const { ModelFriend } = DI.ModelMgr;
    // An empty list sends nothing. The request is wrapped in a function, so it is not sent until
    // `decide` calls it.
    if (ids.length) void this.decide(() => ModelFriend.CmdFriendAgreeApplyReqMsg([...ids]));
  }

  private refuse(ids: readonly Int64[]): void {
    const { ModelFriend } = DI.ModelMgr;
    if (ids.length) void this.decide(() => ModelFriend.CmdFriendRefuseApplyReqMsg([...ids]));
  }
}
