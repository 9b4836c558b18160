import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { ownerOfGuests } from '#app/game/hero/hero-order';
import { type AidList, FriendAid } from '#app/game/hero/teams/friend-aid';
import type { CmdEpicMonsterInfo, CmdEpicPlayerMonsterRspMsg, CmdMonsterVO } from '#app/generated/messages';
import {
  RequestEpicSupportDispatch,
  RequestEpicSupportList,
  RequestEpicSupportSelect,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { settingsOf } from '#app/ref/settings';
import type { Int64 } from '#framework/proto/int64';

// Lending heroes has the same limits as in the solo ride.
const setting = settingsOf('expeditionConfigRef');

/**
 * Heroes who are lent or join on the way. The server lists those who join as the player's own, so they are marked here.
 */
class JourneyAid extends FriendAid {
  override setFriendSupport(heroes: CmdMonsterVO[]): void {
    const ownId = DI.CacheMgr.getCmdPlayer()?.playerId;
    for (const hero of heroes) if (hero.playerId === ownId) hero.playerId = ownerOfGuests;
    super.setFriendSupport(heroes);
  }
}

/** Heroes who can fight on the journey, and their remaining HP. */
export class JourneyHeroes extends ModelBehavior {
  override readonly tables = ['epicConfigRef', 'expeditionConfigRef'] as const;

  heroInfos: CmdEpicMonsterInfo[] = [];

  readonly mutualAidVO = new JourneyAid({
    list: type => DI.Net.send(new RequestEpicSupportList({ type })),
    lend: monsterUniqueId => sendOnce(new RequestEpicSupportDispatch({ monsterUniqueId })),
    hire: (playerId, monsterUniqueId) =>
      sendOnce(new RequestEpicSupportSelect({ playerId, monsterUniqueId })),
    limits: () => ({
      maxSupport: setting('expeditionMaxSupport'),
      maxDispatch: setting('expeditionMaxDispatch'),
    }),
  });

  /** Returns a hero's state. The owner matters, since a friend's hero may have the same id as one of the player's. */
  getMapById(heroId: Int64, owner: Int64): CmdEpicMonsterInfo | undefined {
    const playerId = owner === ownerOfGuests ? DI.CacheMgr.getCmdPlayer()?.playerId : owner;
    return this.heroInfos.find(state => state.monsterUniqueId === heroId && state.playerId === playerId);
  }

  keepHeroStates({ info, friendSupport }: CmdEpicPlayerMonsterRspMsg): void {
    if (info.length) this.heroInfos = info;
    this.mutualAidVO.setFriendSupport(friendSupport);
  }

  // ---- Friends

  CmdEpicSupportListReqMsg(showsView = true, type?: AidList): Promise<void> {
    return this.mutualAidVO.ask(showsView, type);
  }

  CmdEpicSupportDispatchReqMsg(monsterUniqueId: Int64): Promise<void> {
    return this.mutualAidVO.lend(monsterUniqueId);
  }

  CmdEpicSupportSelectReqMsg(playerId: Int64, monsterUniqueId: Int64): Promise<void> {
    return this.mutualAidVO.hire(playerId, monsterUniqueId);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.heroInfos = [];
  }
}
