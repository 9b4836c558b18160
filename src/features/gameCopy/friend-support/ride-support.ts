import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MutualAidVO } from '#app/game/hero/mutual-aid-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import {
  RequestExpeditionSelectSupport,
  RequestExpeditionSupport,
  RequestExpeditionSupportList,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

/** Heroes of friends, as a list of heroes is asked for. */
const ofFriends = 1;

const setting = (key: string): number => DI.Ref.RefMgrexpeditionConfigRef.getRef('key', key)?.value ?? 0;

/** The heroes whom friends lend each other for the solo ride. */
export class RideSupport extends ModelBehavior {
  static override __cname = 'RideSupport';

  override readonly tables = ['expeditionConfigRef'] as const;

  #aid = new MutualAidVO();

  getMutualAidVO(): MutualAidVO {
    return this.#aid;
  }

  /** The ride has begun or gone on: what is known of lent heroes holds no more. */
  renewMutualAid(ofFriendsNow: CmdMonsterVO[]): void {
    this.#aid = new MutualAidVO();
    this.#aid.setFriendSupport(ofFriendsNow);
    this.#aid.maxSupport = setting('expeditionMaxSupport');
    this.#aid.maxDispatch = setting('expeditionMaxDispatch');
  }

  /**
   * @param showsView - a screen waits for the list
   * @param type - 1 for the heroes of friends, another one for the player's own, nothing for both
   */
  async cmdExpeditionMySupportReqMsg(showsView = true, type?: number): Promise<void> {
    const answer = await DI.Net.send(new RequestExpeditionSupportList({ type }));
    if (!answer) return;
    if (!type || type === ofFriends) this.#aid.setFriendSupport(answer.friendSupport);
    if (type !== ofFriends) this.#aid.setSupportFriend(answer.supportFriend);
    if (showsView) DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_INFO, this.#aid);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
  }

  /** The player lends one of his heroes to his friends. */
  async cmdExpeditionSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestExpeditionSupport({ monsterUniqueId }));
    if (!answer) return;
    this.#aid.updateSelectMonster(answer.monsterUniqueId);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_UPDATE, this.#aid);
    DI.DIEvent.dispatchEvent(DIEventType.MUTUALAID_FRIEND_REFRESH);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  /** A friend's hero joins the player. The answer holds only those who have, so the whole list is asked for again. */
  async cmdExpeditionSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestExpeditionSelectSupport({ playerId, monsterUniqueId }));
    if (answer) await this.cmdExpeditionMySupportReqMsg(true, ofFriends);
  }
}
