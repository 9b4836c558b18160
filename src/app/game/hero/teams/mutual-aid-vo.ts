import type { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The heroes that friends lend each other were asked for, and are to be shown. */
    [DIEventType.MUTUALAID_FRIEND_INFO]: [aid: MutualAidVO];
    /** One of them has joined the player, or was lent by him. */
    [DIEventType.MUTUALAID_FRIEND_UPDATE]: [aid: MutualAidVO];
    [DIEventType.MUTUALAID_FRIEND_REFRESH]: [];
  }
}

/** The heroes that friends lend each other in one mode. The mode's model keeps it up to date. */
export class MutualAidVO {
  /** How many heroes of friends the player can have at once. */
  maxSupport = 0;
  /** How many of his own heroes he can lend at once. */
  maxDispatch = 0;

  private ofFriends: CmdMonsterVO[] = [];
  private own: CmdMonsterVO[] = [];

  /** The heroes whom friends offer the player. Those who have joined him are `selected`. */
  getFriendSupport(): CmdMonsterVO[] {
    return this.ofFriends;
  }

  setFriendSupport(heroes: CmdMonsterVO[] | null | undefined): void {
    this.ofFriends = heroes ?? [];
  }

  /** The heroes whom the player can lend. Those who are lent are `selected`. */
  getSupportFriend(): CmdMonsterVO[] {
    return this.own;
  }

  setSupportFriend(heroes: CmdMonsterVO[] | null | undefined): void {
    this.own = heroes ?? [];
  }

  /** One of the player's heroes is lent from now on. */
  updateSelectMonster(monsterUniqueId: Int64): void {
    select(this.own.find(hero => hero.monsterUniqueId === monsterUniqueId));
  }

  /** A friend's hero has joined the player. */
  updateFriendSelectMonster(monsterUniqueId: Int64, playerId: Int64): void {
    select(
      this.ofFriends.find(hero => hero.monsterUniqueId === monsterUniqueId && hero.playerId === playerId),
    );
  }
}

function select(hero: CmdMonsterVO | undefined): void {
  if (hero) hero.selected = true;
}
