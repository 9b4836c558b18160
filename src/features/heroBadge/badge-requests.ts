/*
 * Sends the badge requests to the server and reduces the answers to what callers need. Putting on
 * and taking off share one request that differs in `operatorType`, and both announce success with
 * `BADGE_TAKE`. Levels, ranks and resets have requests of their own and dispatch no event here.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestBadgeLevel,
  RequestBadgePutOnOrTakeOff,
  RequestBadgeRank,
  RequestBadgeResetting,
} from '#app/generated/requests';
import type { Done } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { BadgeOperation } from './badge-rules';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.BADGE_TAKE]: [];
  }
}

/** Requests that change badges. The server then updates the records. */
export class BadgeRequests extends ModelBehavior {
  /** Puts a badge on a hero. If another hero wears it, that one loses it. */
  reqBadgePutOn(badgeRefId: number, monsterUniqueId: Int64): Promise<Done> {
    return this.#operate({ operatorType: BadgeOperation.putOn, badgeRefId, monsterUniqueId });
  }

  reqBadgeTakeOff(badgeRefId: number, monsterUniqueId: Int64): Promise<Done> {
    return this.#operate({ operatorType: BadgeOperation.takeOff, badgeRefId, monsterUniqueId });
  }

  async reqBadgeLevelUp(badgeRefId: number): Promise<Done> {
    // Turns an answer into `true`, while a missing one stays falsy. Callers such as the badge list
    // close their screen on this value.
    return (await DI.Net.send(new RequestBadgeLevel({ badgeRefId }))) && true;
  }

  async reqBadgeRankUp(badgeRefId: number): Promise<Done> {
    return (await DI.Net.send(new RequestBadgeRank({ badgeRefId }))) && true;
  }

  /** Resets a badge to its initial state. Returns the refund. */
  async reqBadgeReset(badgeRefId: number): Promise<readonly Goods[] | undefined> {
    return (await DI.Net.send(new RequestBadgeResetting({ badgeRefId })))?.rewards?.tlCmdGoods;
  }

  async #operate(operation: ConstructorParameters<typeof RequestBadgePutOnOrTakeOff>[0]): Promise<Done> {
    const answer = await DI.Net.send(new RequestBadgePutOnOrTakeOff(operation));
    // Listeners hear of a change just when the server has answered. The event carries no data, so
    // they have to read the records themselves.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.BADGE_TAKE);
    return answer && true;
  }
}
