import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ServerGroupType } from '#app/enum/server-group';
import { MutualAidVO } from '#app/game/hero/mutual-aid-vo';
import type { CmdGoodsList, CmdMineSupportSelectRspMsg, CmdMonsterVO } from '#app/generated/messages';
import {
  RequestMinePlayerMonster,
  RequestMineSupportDispatch,
  RequestMineSupportList,
  RequestMineSupportSelect,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Who of the friends' heroes can defend the player's mine. */
    [DIEventType.MINE_PLAYER_MONSTER_INFO]: [heroes: CmdMonsterVO[]];
  }
}

/** Heroes of friends, as a list of heroes is asked for. */
const ofFriends = 1;

/** The heroes whom friends lend each other to defend their mines. */
export abstract class MineSupport extends ContestModel {
  static override __cname = 'MineSupport';

  override readonly serverGroupType = ServerGroupType.mine;

  /** Whether a screen waits for the next list. */
  _showView = true;

  #aid: MutualAidVO | undefined;

  get mutualAidVO(): MutualAidVO {
    this.#aid ??= new MutualAidVO();
    return this.#aid;
  }

  /** Asks who of them has joined the player. */
  async CmdMinePlayerMonsterReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestMinePlayerMonster());
    if (!answer) return;
    const { selectMonsterNumber = 0, dispatchMonsterNumber = 0 } =
      DI.Ref.RefMgrfightRef.getRef('type', enumBattleType.mine_Def) ?? {};
    this.mutualAidVO.setFriendSupport(answer.friendSupport);
    this.mutualAidVO.maxSupport = selectMonsterNumber;
    this.mutualAidVO.maxDispatch = dispatchMonsterNumber;
    DI.DIEvent.dispatchEvent(DIEventType.MINE_PLAYER_MONSTER_INFO, answer.friendSupport);
  }

  /** @param type - 1 for the heroes of friends, another one for the player's own, nothing for both */
  async CmdMineSupportListReqMsg(showView = true, type?: number): Promise<void> {
    this._showView = showView;
    const answer = await DI.Net.send(new RequestMineSupportList({ type }));
    if (answer) this.cmdExpeditionSupportListRspMsg(answer.friendSupport, answer.supportFriend, type);
  }

  cmdExpeditionSupportListRspMsg(friends: CmdMonsterVO[], own: CmdMonsterVO[], type?: number): void {
    if (!type || type === ofFriends) this.mutualAidVO.setFriendSupport(friends);
    if (type !== ofFriends) this.mutualAidVO.setSupportFriend(own);
    if (this._showView) DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_INFO, this.mutualAidVO);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
  }

  /** The player lends one of his heroes to his friends. */
  async CmdMineSupportDispatchReqMsg(monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestMineSupportDispatch({ monsterUniqueId }));
    if (answer) this.cmdExpeditionSupportRspMsg(answer.monsterUniqueId, answer.reward);
  }

  cmdExpeditionSupportRspMsg(monsterUniqueId: Int64, reward?: CmdGoodsList | null): void {
    this.mutualAidVO.updateSelectMonster(monsterUniqueId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.mutualAidVO);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
  }

  /** A friend's hero joins the player. The answer holds only those who have, so the whole list is asked for again. */
  async CmdMineSupportSelectReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestMineSupportSelect({ playerId, monsterUniqueId }));
    if (!answer) return;
    this.cmdExpeditionSelectSupportRspMsg(answer);
    await this.CmdMineSupportListReqMsg(this._showView, ofFriends);
  }

  cmdExpeditionSelectSupportRspMsg({
    friendSupport,
  }: Pick<CmdMineSupportSelectRspMsg, 'friendSupport'>): void {
    for (const hero of friendSupport) hero.selected = true;
    this.mutualAidVO.setFriendSupport(friendSupport);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.mutualAidVO);
  }
}
