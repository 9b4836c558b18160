import { DI } from '#app/controller/di';
import type {
  CmdFormationVO,
  CmdMonsterFormation,
  CmdMonsterFormationRelief,
  CmdMonsterVO,
} from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { isLent, isOwn, ownerOfGuests, powerOf } from '../hero-order';
import { campOfRelief } from './relief-camp';

/** Places 0 to 4 are the locations 1 to 5 of the battle. On the last one stands who relieves them. */
export const battlePlaces: readonly number[] = [0, 1, 2, 3, 4];
export const reliefPlace = 5;
export const allPlaces: readonly number[] = [...battlePlaces, reliefPlace];

/** Whose hero it is counts, too: friends lend heroes whose ids may be those of own ones. */
export type HeroKey = Pick<CmdMonsterVO, 'monsterUniqueId' | 'playerId'>;

type PlaceRecord = HeroKey & Pick<CmdMonsterFormation, 'location' | 'self'>;

/** The relief as the server keeps him. */
export interface ReliefRecord extends ReliefTerms {
  monster: PlaceRecord;
}

/** Whether he fights, and which camp he counts for. */
type ReliefTerms = Pick<CmdMonsterFormationRelief, 'battle' | 'camp'>;

export function isSameHero(one: HeroKey | undefined, other: HeroKey | undefined): boolean {
  return !!one && one.monsterUniqueId === other?.monsterUniqueId && one.playerId === other.playerId;
}

/**
 * A team while the player changes it: who stands where, and who stands behind them. Nobody else knows of it until it
 * is saved.
 *
 * ```ts
 * const lineUp = new LineUp(saved, saved.monsters, place => ModelHero.getInfoByUid(place.monsterUniqueId));
 * lineUp.swap(0, 3);
 * await ModelHero.saveTeam(lineUp.toRecord(), lineUp.power);
 * ```
 */
export class LineUp {
  /** The divine beast, 0 for none. */
  magicCubeRefId: number;
  /** The beauty, 0 for none. */
  maidRefId: number;

  private readonly heroes: (CmdMonsterVO | undefined)[];
  private reliefTerms: ReliefTerms | undefined;
  private readonly newSwitches = new Map<string, number>();

  /**
   * @param saved - the team's record, which the server keeps up to date
   * @param places - who begins the battle where; places whose heroes are not found are empty
   */
  constructor(
    private readonly saved: CmdFormationVO,
    places: readonly PlaceRecord[],
    findHero: (place: HeroKey) => CmdMonsterVO | undefined,
  ) {
    const { relief, magicCubeRefId, maid } = saved;
    this.magicCubeRefId = magicCubeRefId;
    this.maidRefId = maid?.maidRefId ?? 0;
    this.heroes = battlePlaces.map(place => {
      const standing = places.find(({ location }) => location === place + 1);
      return standing && findHero(standing);
    });
    const reliever = relief?.monster && findHero(relief.monster);
    if (reliever) this.setRelief(reliever, relief);
  }

  // ---- Who stands where

  heroAt(place: number): CmdMonsterVO | undefined {
    return this.heroes[place];
  }

  get teamLawRefId(): number {
    return this.saved.teamLawRefId;
  }

  /** Those who begin the battle. */
  get fighters(): CmdMonsterVO[] {
    return battlePlaces.map(place => this.heroes[place]).filter(hero => !!hero);
  }

  /** −1 for a hero who is not in the team. */
  placeOf(hero: HeroKey): number {
    return this.heroes.findIndex(other => isSameHero(other, hero));
  }

  /** Whether a hero of the same kind is there: two of them never march together. */
  hasKindOf(
    { monsterRefId }: CmdMonsterVO,
    heroes: readonly (CmdMonsterVO | undefined)[] = this.heroes,
  ): boolean {
    return heroes.some(hero => hero?.monsterRefId === monsterRefId);
  }

  /** How many heroes of friends are there. */
  get lentCount(): number {
    return this.heroes.filter(hero => hero && isLent(hero)).length;
  }

  /** The power of the player's own heroes. */
  get power(): number {
    return this.heroes.reduce((sum, hero) => sum + (hero && isOwn(hero) ? powerOf(hero) : 0), 0);
  }

  // ---- Changes

  put(hero: CmdMonsterVO | undefined, place: number): void {
    if (place === reliefPlace) this.reliefTerms = hero && this.termsFor(hero);
    this.heroes[place] = hero;
  }

  swap(one: number, other: number): void {
    const [first, second] = [this.heroes[one], this.heroes[other]];
    this.put(second, one);
    this.put(first, other);
  }

  /** Lets the first of each kind take the places, in their order, and no more heroes of friends than may stand there. */
  fill(heroes: readonly CmdMonsterVO[], withRelief: boolean, maxLent: number): void {
    for (const place of allPlaces) this.put(undefined, place);
    const places = withRelief ? [...allPlaces] : [...battlePlaces];
    for (const hero of heroes) {
      if (!places.length) return;
      const isTooMany = isLent(hero) && this.lentCount >= maxLent;
      if (!isTooMany && !this.hasKindOf(hero)) this.put(hero, places.shift()!);
    }
  }

  // ---- The relief

  get relief(): ReliefRecord | undefined {
    const hero = this.heroes[reliefPlace];
    return hero && this.reliefTerms && { ...this.reliefTerms, monster: placeRecord(hero, 0) };
  }

  setRelief(hero: CmdMonsterVO, { battle, camp }: ReliefTerms): void {
    this.heroes[reliefPlace] = hero;
    this.reliefTerms = { battle, camp: camp || campOfRelief(hero, 0) };
  }

  /** A new relief comes in as the last one did, so far as he can. */
  private termsFor(hero: CmdMonsterVO): ReliefTerms {
    const { battle = true, camp = 0 } = this.reliefTerms ?? {};
    return { battle, camp: campOfRelief(hero, camp) };
  }

  // ---- Saving

  /** Changes something that is kept with the team under a key. */
  setSwitch(key: string, value: number): void {
    this.newSwitches.set(key, value);
  }

  /** The whole team as it is to be saved, with all that others keep in it. */
  toRecord(): Body<CmdFormationVO> {
    const switches = new Map([
      ...this.saved.param.map(({ key, value }) => [key, value] as const),
      ...this.newSwitches,
    ]);
    return {
      ...this.saved,
      monsters: battlePlaces.flatMap(place => {
        const hero = this.heroes[place];
        return hero ? [placeRecord(hero, place + 1)] : [];
      }),
      relief: this.relief,
      magicCubeRefId: this.magicCubeRefId,
      maid: this.maidRefId ? { maidRefId: this.maidRefId } : undefined,
      param: [...switches].map(([key, value]) => ({ key, value })),
    };
  }
}

export function placeRecord(hero: CmdMonsterVO, location: number): PlaceRecord {
  const { monsterUniqueId, playerId: owner } = hero;
  const playerId = owner === ownerOfGuests ? (DI.CacheMgr.getCmdPlayer()?.playerId ?? owner) : owner;
  return { monsterUniqueId, playerId, location, self: isOwn(hero) };
}
