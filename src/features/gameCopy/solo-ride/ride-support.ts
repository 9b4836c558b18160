/*
 * Connects the ride's requests for lending and hiring heroes to a `FriendAid` object, which does
 * the actual work. This class supplies the calls and limits, and forwards its own methods to that
 * object. The friends' heroes come from the ride's progress through `renewMutualAid`.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { type AidList, FriendAid } from '#app/game/hero/teams/friend-aid';
import type { MutualAidVO } from '#app/game/hero/teams/mutual-aid-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import {
  RequestExpeditionSelectSupport,
  RequestExpeditionSupport,
  RequestExpeditionSupportList,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { settingsOf } from '#app/ref/settings';
import type { Int64 } from '#framework/proto/int64';

const setting = settingsOf('expeditionConfigRef');

/** Heroes that friends lend each other for the solo ride. */
export class RideSupport extends ModelBehavior {
  override readonly tables = ['expeditionConfigRef'] as const;

  readonly #aid = new FriendAid({
    list: type => DI.Net.send(new RequestExpeditionSupportList({ type })),
    lend: monsterUniqueId => sendOnce(new RequestExpeditionSupport({ monsterUniqueId })),
    hire: (playerId, monsterUniqueId) =>
      sendOnce(new RequestExpeditionSelectSupport({ playerId, monsterUniqueId })),
    // A function, so that the limits are read when `FriendAid` asks for them and not while this
    // object is being created.
    limits: () => ({
      maxSupport: setting('expeditionMaxSupport'),
      maxDispatch: setting('expeditionMaxDispatch'),
    }),
  });

  /**
   * Gives out the `FriendAid` itself, so callers see later changes to it.
   */
  getMutualAidVO(): MutualAidVO {
    return this.#aid;
  }

  /** Called with each new state of the ride, which includes the heroes of friends. */
  renewMutualAid(heroesOfFriends: CmdMonsterVO[]): void {
    this.#aid.setFriendSupport(heroesOfFriends);
  }

  /**
   * Without a `type` the choice of list is left to `FriendAid`.
   */
  cmdExpeditionMySupportReqMsg(showsView = true, type?: AidList): Promise<void> {
    return this.#aid.ask(showsView, type);
  }

  cmdExpeditionSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    return this.#aid.lend(monsterUniqueId);
  }

  cmdExpeditionSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    return this.#aid.hire(playerId, monsterUniqueId);
  }
}
