/*
 * Connects the shared friend-aid logic to the mine's own requests, so that friends can lend heroes
 * for its defence. FriendAid keeps the state, and this class supplies the functions that it calls
 * to list, lend and hire, as well as the limits. The request methods mostly pass through to it;
 * loading the heroes who have already joined also announces them with an event.
 */
import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ServerGroupType } from '#app/enum/server-group';
import { type AidList, FriendAid } from '#app/game/hero/teams/friend-aid';
import type { CmdMonsterVO } from '#app/generated/messages';
import {
  RequestMinePlayerMonster,
  RequestMineSupportDispatch,
  RequestMineSupportList,
  RequestMineSupportSelect,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  // Merges into the event centre's interface, so that senders and listeners of this event are
  // checked for the hero list.
  interface DIEventPayloads {
    /** Friends' heroes who can defend the player's mine have loaded. */
    [DIEventType.MINE_PLAYER_MONSTER_INFO]: [heroes: CmdMonsterVO[]];
  }
}

/** Heroes that friends lend each other to defend their mines. */
export abstract class MineSupport extends ContestModel {
  override readonly serverGroupType = ServerGroupType.mine;

  readonly mutualAidVO = new FriendAid({
    list: type => DI.Net.send(new RequestMineSupportList({ type })),
    lend: monsterUniqueId => sendOnce(new RequestMineSupportDispatch({ monsterUniqueId })),
    hire: (playerId, monsterUniqueId) =>
      sendOnce(new RequestMineSupportSelect({ playerId, monsterUniqueId })),
    // A function rather than a value, because this object is built with the model, when the table
    // may not have loaded yet. Without a row for mine defence both limits are 0.
    limits: () => {
      const battle = DI.Ref.RefMgrfightRef.getRef('type', enumBattleType.mine_Def);
      return {
        maxSupport: battle?.selectMonsterNumber ?? 0,
        maxDispatch: battle?.dispatchMonsterNumber ?? 0,
      };
    },
  });

  /** Requests the friends' heroes who have joined the player. */
  async CmdMinePlayerMonsterReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestMinePlayerMonster());
    // A failed request keeps the heroes known so far and sends no event.
    if (!answer) return;
    // Stored before the event goes out, so that listeners which read mutualAidVO find the new
    // heroes.
    this.mutualAidVO.setFriendSupport(answer.friendSupport);
    DI.DIEvent.dispatchEvent(DIEventType.MINE_PLAYER_MONSTER_INFO, answer.friendSupport);
  }

  /**
   * By default the answer also opens the view; pass false to refresh the list alone.
   */
  CmdMineSupportListReqMsg(showsView = true, type?: AidList): Promise<void> {
    return this.mutualAidVO.ask(showsView, type);
  }

  CmdMineSupportDispatchReqMsg(monsterUniqueId: Int64): Promise<void> {
    return this.mutualAidVO.lend(monsterUniqueId);
  }

  CmdMineSupportSelectReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    return this.mutualAidVO.hire(playerId, monsterUniqueId);
  }
}
