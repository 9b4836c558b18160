import { DI } from '#app/controller/di';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { isSameHero, type ReliefRecord, reliefSlot } from '#app/game/hero/formation/line-up';
import { starsForCamps } from '#app/game/hero/formation/relief-camp';
import { isOwn, powerOf } from '#app/game/hero/hero-order';
import type { CmdMonsterVO, CmdStarsMonster, CmdStarsTeam } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

type Placed = CmdStarsMonster;

const places = [0, 1, 2, 3, 4, reliefSlot];
export const maxOwnHeroes = 2;
const none = -1;

/**
 * Local copy of the team's shared line-up while the player changes it. Other members see the changes when he is ready.
 * Places 0 to 4 are the locations 1 to 5 of the battle; the last place is for the relief.
 */
export class StarLineUp {
  readonly heroes: Placed[];
  private readonly captain: Int64 | undefined;

  constructor(team: CmdStarsTeam | undefined) {
    this.captain = team?.captainPlayerId;
    this.heroes = (team?.members ?? []).flatMap(({ monsters }) => structuredClone(monsters));
  }

  at(place: number): Placed | undefined {
    return this.heroes.find(({ location }) => location === place + 1);
  }

  get fighters(): Placed[] {
    return this.heroes.filter(({ location }) => location <= reliefSlot);
  }

  find(hero: CmdMonsterVO): Placed | undefined {
    return this.heroes.find(placed => isSameHero(placed, hero));
  }

  /** Returns why a hero can't join, or `undefined` if he can. */
  refusalOf({ monsterRefId }: CmdMonsterVO): Refusal {
    if (this.nextSlot === undefined) return '上阵已满';
    const isThere = this.heroes.some(placed => placed.monsterRefId === monsterRefId);
    return isThere ? '无法上阵同类武将' : undefined;
  }

  /** Number of the player's own heroes. */
  private get ownCount(): number {
    return this.heroes.filter(isOwn).length;
  }

  /** Place for the player's next hero. `undefined` if he has used all his heroes or no place is free. */
  get nextSlot(): number | undefined {
    return this.ownCount < maxOwnHeroes ? places.find(place => !this.at(place)) : undefined;
  }

  get power(): number {
    return this.heroes.reduce((sum, { power }) => sum + power, 0);
  }

  /** Camp that the relief counts for; -1 for none. */
  get reliefCamp(): number {
    const relief = this.at(reliefSlot);
    return relief && relief.star >= starsForCamps ? relief.camp : none;
  }

  // ---- Changes

  /** Replaces the hero on a place. Empties the place if `hero` is `undefined`. */
  put(hero: Placed | undefined, place: number): void {
    const before = this.heroes.findIndex(({ location }) => location === place + 1);
    const placed = hero ? [{ ...hero, location: place + 1, ...dutyOf(hero, place) }] : [];
    this.heroes.splice(before < 0 ? this.heroes.length : before, before < 0 ? 0 : 1, ...placed);
  }

  swap(one: number, other: number): void {
    const [first, second] = [this.at(one), this.at(other)];
    this.put(undefined, one);
    this.put(first, other);
    this.put(second, one);
  }

  /** Converts a hero to a record of the line-up. */
  recordOf(hero: CmdMonsterVO, { battle, camp }: Pick<ReliefRecord, 'battle' | 'camp'>): Placed {
    const { playerId, monsterUniqueId, monsterRefId, star, level } = hero;
    const self = playerId === this.captain;
    const power = powerOf(hero);
    return {
      playerId,
      monsterUniqueId,
      monsterRefId,
      star,
      level,
      self,
      power,
      battle,
      camp,
      location: 0,
      type: 0,
    };
  }
}

/** Fighters count for their own camp. A relief counts for the selected one if he has enough stars. */
function dutyOf(
  { monsterUniqueId, monsterRefId, star, camp }: Placed,
  place: number,
): Pick<Placed, 'type' | 'camp'> {
  if (place === reliefSlot) return { type: 1, camp: star < starsForCamps ? 0 : camp };
  const { ModelHero } = DI.ModelMgr;
  return {
    type: 0,
    camp: ModelHero.getInfoByUid(monsterUniqueId)?.camp || ModelHero.getCampById(monsterRefId),
  };
}
