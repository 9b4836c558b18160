/*
 * Connects the shared logic for lending and hiring heroes to the requests of the endless trial.
 * One FriendAid holds that logic and receives the trial's own requests and limits as functions;
 * the public methods for support just pass their arguments on to it. The list of monsters is
 * separate: it is requested directly and announced by an event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type AidList, FriendAid } from '#app/game/hero/teams/friend-aid';
import type { MutualAidVO } from '#app/game/hero/teams/mutual-aid-vo';
import type { CmdEndlessTrialMonsterListRspMsg } from '#app/generated/messages';
import {
  RequestEndlessTrialMonsterList,
  RequestEndlessTrialSelectSupport,
  RequestEndlessTrialSupport,
  RequestEndlessTrialSupportList,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { settingsOf } from '#app/ref/settings';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ENDLESS_TRIAL_MONSTER_LIST]: [answer: CmdEndlessTrialMonsterListRspMsg];
  }
}

const setting = settingsOf('endlessTrialConfigRef');

/** Heroes who can fight in the endless trial: the player's own with their remaining HP, and those of friends. */
export class TrialSupport extends ModelBehavior {
  /**
   * The three requests differ by mode, while FriendAid decides when to send them.
   */
  readonly #aid = new FriendAid({
    list: type => DI.Net.send(new RequestEndlessTrialSupportList({ type })),
    lend: monsterUniqueId => sendOnce(new RequestEndlessTrialSupport({ monsterUniqueId })),
    hire: (playerId, monsterUniqueId) =>
      sendOnce(new RequestEndlessTrialSelectSupport({ playerId, monsterUniqueId })),
    // A function, so the limits are read from the config table when they are needed and not while
    // this model is being constructed.
    limits: () => ({
      maxSupport: setting('endlessMaxSupport'),
      maxDispatch: setting('endlessMaxDispatch'),
    }),
  });

  getMutualAidVO(): MutualAidVO {
    // Hands out the same object that the methods below use, so callers share its state.
    return this.#aid;
  }

  async CmdEndlessTrialMonsterListReqMsg(
    type: number,
  ): Promise<CmdEndlessTrialMonsterListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestEndlessTrialMonsterList({ type }));
    // Listeners hear of an answer before the caller does. If there is none, no event is raised and
    // the caller gets undefined.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_TRIAL_MONSTER_LIST, answer);
    return answer;
  }

  cmdEndlessTrialSupportListReqMsg(showsView = false, type?: AidList): Promise<void> {
    return this.#aid.ask(showsView, type);
  }

  cmdEndlessTrialSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    return this.#aid.hire(playerId, monsterUniqueId);
  }

  cmdEndlessTrialSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    return this.#aid.lend(monsterUniqueId);
  }

  // ---- Aliases: these names are shared by all modes

  cmdSelectSupportReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    // Does the same as cmdEndlessTrialSelectSupportReqMsg, so a change to one must be made to
    // both.
    return this.#aid.hire(playerId, monsterUniqueId);
  }

  cmdSupportReqMsg(monsterUniqueId: Int64): Promise<void> {
    // Likewise the twin of cmdEndlessTrialSupportReqMsg.
    return this.#aid.lend(monsterUniqueId);
  }
}
