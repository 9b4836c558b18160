import { DI } from '#app/controller/di';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { isSameHero, type ReliefRecord, reliefPlace } from '#app/game/hero/formation/line-up';
import { starsForCamps } from '#app/game/hero/formation/relief-camp';
import { isOwn, powerOf } from '#app/game/hero/hero-order';
import type { CmdMonsterVO, CmdStarsMonster, CmdStarsTeam } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

type Placed = CmdStarsMonster;

const places = [0, 1, 2, 3, 4, reliefPlace];
export const mostOfEach = 2;
const none = -1;

/**
 * The line-up that the members of a star team share, while one of them changes it. Nobody else knows of it until he is
 * ready. Places 0 to 4 are the locations 1 to 5 of the battle; on the last one stands who relieves them.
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
    return this.heroes.filter(({ location }) => location <= reliefPlace);
  }

  find(hero: CmdMonsterVO): Placed | undefined {
    return this.heroes.find(placed => isSameHero(placed, hero));
  }

  /** Why one of the player's heroes can't join the others. */
  refusalOf({ monsterRefId }: CmdMonsterVO): Refusal {
    if (this.nextPlace === undefined) return '上阵已满';
    const isThere = this.heroes.some(placed => placed.monsterRefId === monsterRefId);
    return isThere ? '无法上阵同类武将' : undefined;
  }

  /** How many heroes the player has there. */
  private get ownCount(): number {
    return this.heroes.filter(isOwn).length;
  }

  /** Where the player's next hero goes; nowhere when he has enough there, or all places are taken. */
  get nextPlace(): number | undefined {
    return this.ownCount < mostOfEach ? places.find(place => !this.at(place)) : undefined;
  }

  get power(): number {
    return this.heroes.reduce((sum, { power }) => sum + power, 0);
  }

  /** The camp that the relief counts for; −1 for none. */
  get reliefCamp(): number {
    const relief = this.at(reliefPlace);
    return relief && relief.star >= starsForCamps ? relief.camp : none;
  }

  // ---- Changes

  /** Puts somebody on a place, whoever stood there, or nobody. */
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

  /** A hero as the line-up has him. */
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

/** In a battle a hero counts for his own camp, as a relief for the chosen one if he has stars enough. */
function dutyOf(
  { monsterUniqueId, monsterRefId, star, camp }: Placed,
  place: number,
): Pick<Placed, 'type' | 'camp'> {
  if (place === reliefPlace) return { type: 1, camp: star < starsForCamps ? 0 : camp };
  const { ModelHero } = DI.ModelMgr;
  return {
    type: 0,
    camp: ModelHero.getInfoByUid(monsterUniqueId)?.camp || ModelHero.getCampById(monsterRefId),
  };
}
