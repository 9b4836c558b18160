import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MutualAidVO } from '#app/game/hero/mutual-aid-vo';
import type { CmdEndlessTrialMonsterListRspMsg } from '#app/generated/messages';
import {
  RequestEndlessTrialMonsterList,
  RequestEndlessTrialSelectSupport,
  RequestEndlessTrialSupport,
  RequestEndlessTrialSupportList,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ENDLESS_TRIAL_MONSTER_LIST]: [answer: CmdEndlessTrialMonsterListRspMsg];
  }
}

/** Heroes of friends, as a list of heroes is asked for. */
const ofFriends = 1;

const setting = (key: string): number => DI.Ref.RefMgrendlessTrialConfigRef.getRef('key', key)?.value ?? 0;

/** Who can fight in the endless trial: the player's heroes as they are, and those of friends. */
export class TrialSupport extends ModelBehavior {
  static override __cname = 'TrialSupport';

  #aid: MutualAidVO | undefined;

  /** Nothing before the heroes of friends were asked for. */
  getMutualAidVO(): MutualAidVO | undefined {
    return this.#aid;
  }

  async CmdEndlessTrialMonsterListReqMsg(
    type: number,
  ): Promise<CmdEndlessTrialMonsterListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestEndlessTrialMonsterList({ type }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_TRIAL_MONSTER_LIST, answer);
    return answer;
  }

  /** @param showsView - a screen waits for the list */
  async cmdEndlessTrialSupportListReqMsg(showsView = false, type?: number): Promise<void> {
    const answer = await DI.Net.send(new RequestEndlessTrialSupportList({ type }));
    if (!answer) return;
    const aid = new MutualAidVO();
    aid.setFriendSupport(answer.friendSupport);
    aid.setSupportFriend(answer.supportFriend);
    aid.maxSupport = setting('endlessMaxSupport');
    aid.maxDispatch = setting('endlessMaxDispatch');
    this.#aid = aid;
    if (showsView) DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_INFO, aid);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
  }

  /** A friend's hero joins the player. */
  async cmdEndlessTrialSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestEndlessTrialSelectSupport({ playerId, monsterUniqueId }));
    if (!answer) return;
    this.#aid?.updateFriendSelectMonster(answer.monsterUniqueId, answer.playerId);
    await this.cmdEndlessTrialSupportListReqMsg(true, ofFriends);
  }

  /** The player lends one of his heroes to his friends. */
  async cmdEndlessTrialSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestEndlessTrialSupport({ monsterUniqueId }));
    if (!answer) return;
    if (this.#aid) {
      this.#aid.updateSelectMonster(answer.monsterUniqueId);
      DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.#aid);
    }
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  // ---- The same under the names that all modes share

  cmdSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    return this.cmdEndlessTrialSelectSupportReqMsg(playerId, monsterUniqueId);
  }

  cmdSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    return this.cmdEndlessTrialSupportReqMsg(monsterUniqueId);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.#aid = undefined;
  }
}
