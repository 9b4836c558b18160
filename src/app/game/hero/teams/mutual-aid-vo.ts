import type { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The list of lent heroes has arrived for a screen that waits for it. */
    [DIEventType.MUTUALAID_FRIEND_INFO]: [aid: MutualAidVO];
    /** The player has lent or borrowed a hero. */
    [DIEventType.MUTUALAID_FRIEND_UPDATE]: [aid: MutualAidVO];
    [DIEventType.MUTUALAID_FRIEND_REFRESH]: [];
  }
}

/** Heroes that friends lend each other in a game mode. The model of that mode updates them. */
export class MutualAidVO {
  /** Maximum number of heroes that the player can borrow at once. */
  maxSupport = 0;
  /** Maximum number of heroes that the player can lend at once. */
  maxDispatch = 0;

  private ofFriends: CmdMonsterVO[] = [];
  private own: CmdMonsterVO[] = [];

  /** Returns the heroes that friends offer. Borrowed ones are `selected`. */
  getFriendSupport(): CmdMonsterVO[] {
    return this.ofFriends;
  }

  setFriendSupport(heroes: CmdMonsterVO[] | null | undefined): void {
    this.ofFriends = heroes ?? [];
  }

  /** Returns the heroes that the player can lend. Lent ones are `selected`. */
  getSupportFriend(): CmdMonsterVO[] {
    return this.own;
  }

  setSupportFriend(heroes: CmdMonsterVO[] | null | undefined): void {
    this.own = heroes ?? [];
  }

  /** Marks one of the player's heroes as lent. */
  updateSelectMonster(monsterUniqueId: Int64): void {
    select(this.own.find(hero => hero.monsterUniqueId === monsterUniqueId));
  }

  /** Marks a friend's hero as borrowed. */
  updateFriendSelectMonster(monsterUniqueId: Int64, playerId: Int64): void {
    select(
      this.ofFriends.find(hero => hero.monsterUniqueId === monsterUniqueId && hero.playerId === playerId),
    );
  }
}

function select(hero: CmdMonsterVO | undefined): void {
  if (hero) hero.selected = true;
}
