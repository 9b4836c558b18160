import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { FriendStatus } from '#app/generated/enums';
import type {
  CmdFriendAgreeApplyRspMsg,
  CmdFriendApplyRspMsg,
  CmdFriendDeleteRspMsg,
  CmdFriendGiftListRspMsg,
  CmdFriendListRspMsg,
  CmdFriendOnceApplyRspMsg,
  CmdFriendPlayerInfo,
  CmdFriendRecommendListRspMsg,
  CmdFriendRefuseApplyRspMsg,
  CmdFriendRemoveBlackRspMsg,
  CmdFriendSearchPlayerRspMsg,
  CmdPlayerBasicInfoVO,
} from '#app/generated/messages';
import {
  RequestFriendAddBlackList,
  RequestFriendAgreeApply,
  RequestFriendApply,
  RequestFriendDelete,
  RequestFriendGiftList,
  RequestFriendList,
  RequestFriendOnceApply,
  RequestFriendRecommendList,
  RequestFriendRefuseApply,
  RequestFriendRemoveBlack,
  RequestFriendSearchPlayer,
  RequestGiveFriendshipPoint,
  RequestReceiveFriendshipPoint,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has blocked somebody. */
    [DIEventType.FRIEND_TO_BLACKLIST]: [];
  }
}

/** Comparator: online players first, then by the time of their last visit. */
function sortTimeBasic(one: CmdPlayerBasicInfoVO, other: CmdPlayerBasicInfoVO): number {
  return one.secondsFromLastOnline - other.secondsFromLastOnline || other.info.level - one.info.level;
}

/** Requests for friends. Stores no lists: tabs load them whenever they are shown. */
export class ModelFriend extends ModelBehavior {
  declare static readonly instance: ModelFriend;

  // ---- Arrow functions, because lists call them without `this`

  readonly sortTimeBasic = sortTimeBasic;

  /** Comparator: latest gifts first. */
  readonly sortTime = (one: CmdFriendPlayerInfo, other: CmdFriendPlayerInfo): number =>
    other.sendTime - one.sendTime;

  /** Opens a player's details. */
  readonly onlickHeadItem = (row: CmdPlayerBasicInfoVO | CmdFriendPlayerInfo): void => {
    const player = 'playerId' in row ? row : row.basicInfo;
    if (player) void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(player.playerId));
  };

  getFriendShipNum(): number {
    return DI.CacheMgr.getCmdPlayer()?.friendshipPoints ?? 0;
  }

  // ---- Lists

  CmdFriendListReqMsg(status: FriendStatus): Promise<CmdFriendListRspMsg | undefined> {
    return DI.Net.send(new RequestFriendList({ status }));
  }

  CmdFriendGiftListReqMsg(): Promise<CmdFriendGiftListRspMsg | undefined> {
    return DI.Net.send(new RequestFriendGiftList());
  }

  // ---- Friendship points

  /** Claims the points that a player sent on a day. Without parameters claims all. */
  async CmdReceiveFriendshipPointReqMsg(dayStr?: string, senderId?: Int64): Promise<void> {
    const answer = await sendOnce(new RequestReceiveFriendshipPoint({ dayStr, senderId }));
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
  }

  /** Sends points to a friend. Without a parameter sends them to all friends who have got none today. */
  async CmdGiveFriendshipPointReqMsg(targetPlayerId?: Int64): Promise<void> {
    if (await sendOnce(new RequestGiveFriendshipPoint({ targetPlayerId }))) DI.showTipFW('赠送成功');
  }

  // ---- Adding and deleting friends

  async CmdFriendApplyReqMsg(playerId: Int64): Promise<CmdFriendApplyRspMsg | undefined> {
    const answer = await sendOnce(new RequestFriendApply({ playerId }));
    if (answer) DI.showTipFW('申请已发送');
    return answer;
  }

  CmdFriendAgreeApplyReqMsg(playerId: Int64[]): Promise<CmdFriendAgreeApplyRspMsg | undefined> {
    return sendOnce(new RequestFriendAgreeApply({ playerId }));
  }

  CmdFriendRefuseApplyReqMsg(playerId: Int64[]): Promise<CmdFriendRefuseApplyRspMsg | undefined> {
    return sendOnce(new RequestFriendRefuseApply({ playerId }));
  }

  CmdFriendDeleteReqMsg(playerId: Int64): Promise<CmdFriendDeleteRspMsg | undefined> {
    return sendOnce(new RequestFriendDelete({ playerId }));
  }

  // ---- Blocking players

  async CmdFriendAddBlackListReqMsg(playerId: Int64): Promise<void> {
    if (!(await sendOnce(new RequestFriendAddBlackList({ playerId })))) return;
    DI.showTipFW('已加入黑名单');
    DI.DIEvent.dispatchEvent(DIEventType.FRIEND_TO_BLACKLIST);
  }

  CmdFriendRemoveBlackReqMsg(playerId: Int64): Promise<CmdFriendRemoveBlackRspMsg | undefined> {
    return sendOnce(new RequestFriendRemoveBlack({ playerId }));
  }

  // ---- Finding players

  /** @param refresh - returns other players than last time */
  CmdFriendRecommendListReqMsg(refresh = false): Promise<CmdFriendRecommendListRspMsg | undefined> {
    return DI.Net.send(new RequestFriendRecommendList({ refresh }));
  }

  /** Finds players by a part of their name, or by their id. */
  CmdFriendSearchPlayerReqMsg(keyword: string): Promise<CmdFriendSearchPlayerRspMsg | undefined> {
    return DI.Net.send(new RequestFriendSearchPlayer({ keyword }));
  }

  /** Sends a request to all recommended players. */
  async CmdFriendOnceApplyReqMsg(): Promise<CmdFriendOnceApplyRspMsg | undefined> {
    const answer = await sendOnce(new RequestFriendOnceApply());
    if (answer) DI.showTipFW('申请已发送');
    return answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelFriend: ModelFriend;
  }
}
