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

/** Slots 0 to 4 are the battle's locations 1 to 5. The last slot holds the relief. */
export const battleSlots: readonly number[] = [0, 1, 2, 3, 4];
export const reliefSlot = 5;
export const allSlots: readonly number[] = [...battleSlots, reliefSlot];

/** Identifies a hero. The owner is needed, as the ids of lent heroes may equal those of own ones. */
export type HeroKey = Pick<CmdMonsterVO, 'monsterUniqueId' | 'playerId'>;

type SlotRecord = HeroKey & Pick<CmdMonsterFormation, 'location' | 'self'>;

/** The relief as stored by the server. */
export interface ReliefRecord extends ReliefTerms {
  monster: SlotRecord;
}

/** Whether the relief fights, and the camp for which he counts. */
type ReliefTerms = Pick<CmdMonsterFormationRelief, 'battle' | 'camp'>;

export function isSameHero(one: HeroKey | undefined, other: HeroKey | undefined): boolean {
  return !!one && one.monsterUniqueId === other?.monsterUniqueId && one.playerId === other.playerId;
}

/**
 * A team that is being edited: its heroes and companions. Changes are local until the team is saved.
 *
 * ```ts
 * const lineUp = new LineUp(saved, saved.monsters, place => ModelHero.getInfoByUid(place.monsterUniqueId));
 * lineUp.swap(0, 3);
 * await ModelHero.saveTeam(lineUp.toRecord(), lineUp.power);
 * ```
 */
export class LineUp {
  /** Id of the beast; 0 for none. */
  magicCubeRefId: number;
  /** Id of the beauty; 0 for none. */
  maidRefId: number;

  private readonly heroes: (CmdMonsterVO | undefined)[];
  private reliefTerms: ReliefTerms | undefined;
  private readonly newSwitches = new Map<string, number>();

  /**
   * @param saved - the team's record in the cache
   * @param places - initial positions. Slots whose heroes aren't found stay empty
   */
  constructor(
    private readonly saved: CmdFormationVO,
    places: readonly SlotRecord[],
    findHero: (place: HeroKey) => CmdMonsterVO | undefined,
  ) {
    const { relief, magicCubeRefId, maid } = saved;
    this.magicCubeRefId = magicCubeRefId;
    this.maidRefId = maid?.maidRefId ?? 0;
    this.heroes = battleSlots.map(place => {
      const standing = places.find(({ location }) => location === place + 1);
      return standing && findHero(standing);
    });
    const reliever = relief?.monster && findHero(relief.monster);
    if (reliever) this.setRelief(reliever, relief);
  }

  // ---- Heroes

  heroAt(place: number): CmdMonsterVO | undefined {
    return this.heroes[place];
  }

  get teamLawRefId(): number {
    return this.saved.teamLawRefId;
  }

  /** Heroes who start the battle, without the relief. */
  get fighters(): CmdMonsterVO[] {
    return battleSlots.map(place => this.heroes[place]).filter(hero => !!hero);
  }

  /** Returns the hero's slot, or −1 if he isn't in the team. */
  slotOf(hero: HeroKey): number {
    return this.heroes.findIndex(other => isSameHero(other, hero));
  }

  /** Returns whether the team has a hero of the same kind. A team can't have two of them. */
  hasKindOf(
    { monsterRefId }: CmdMonsterVO,
    heroes: readonly (CmdMonsterVO | undefined)[] = this.heroes,
  ): boolean {
    return heroes.some(hero => hero?.monsterRefId === monsterRefId);
  }

  /** Number of lent heroes in the team. */
  get lentCount(): number {
    return this.heroes.filter(hero => hero && isLent(hero)).length;
  }

  /** Total power of the player's own heroes. */
  get power(): number {
    return this.heroes.reduce((sum, hero) => sum + (hero && isOwn(hero) ? powerOf(hero) : 0), 0);
  }

  // ---- Changes

  put(hero: CmdMonsterVO | undefined, place: number): void {
    if (place === reliefSlot) this.reliefTerms = hero && this.termsFor(hero);
    this.heroes[place] = hero;
  }

  swap(one: number, other: number): void {
    const [first, second] = [this.heroes[one], this.heroes[other]];
    this.put(second, one);
    this.put(first, other);
  }

  /** Fills the slots with the first heroes of the list. Skips duplicates, and lent heroes beyond the limit. */
  fill(heroes: readonly CmdMonsterVO[], withRelief: boolean, maxLent: number): void {
    for (const place of allSlots) this.put(undefined, place);
    const places = withRelief ? [...allSlots] : [...battleSlots];
    for (const hero of heroes) {
      if (!places.length) return;
      const isTooMany = isLent(hero) && this.lentCount >= maxLent;
      if (!isTooMany && !this.hasKindOf(hero)) this.put(hero, places.shift()!);
    }
  }

  // ---- Relief

  get relief(): ReliefRecord | undefined {
    const hero = this.heroes[reliefSlot];
    return hero && this.reliefTerms && { ...this.reliefTerms, monster: slotRecord(hero, 0) };
  }

  setRelief(hero: CmdMonsterVO, { battle, camp }: ReliefTerms): void {
    this.heroes[reliefSlot] = hero;
    this.reliefTerms = { battle, camp: camp || campOfRelief(hero, 0) };
  }

  /** Returns the terms for a new relief: those of the last one as far as they apply to him. */
  private termsFor(hero: CmdMonsterVO): ReliefTerms {
    const { battle = true, camp = 0 } = this.reliefTerms ?? {};
    return { battle, camp: campOfRelief(hero, camp) };
  }

  // ---- Saving

  /** Sets a value that is saved with the team. */
  setSwitch(key: string, value: number): void {
    this.newSwitches.set(key, value);
  }

  /** Returns the record to save, including the values of other features. */
  toRecord(): Body<CmdFormationVO> {
    const switches = new Map([
      ...this.saved.param.map(({ key, value }) => [key, value] as const),
      ...this.newSwitches,
    ]);
    return {
      ...this.saved,
      monsters: battleSlots.flatMap(place => {
        const hero = this.heroes[place];
        return hero ? [slotRecord(hero, place + 1)] : [];
      }),
      relief: this.relief,
      magicCubeRefId: this.magicCubeRefId,
      maid: this.maidRefId ? { maidRefId: this.maidRefId } : undefined,
      param: [...switches].map(([key, value]) => ({ key, value })),
    };
  }
}

export function slotRecord(hero: CmdMonsterVO, location: number): SlotRecord {
  const { monsterUniqueId, playerId: owner } = hero;
  const playerId = owner === ownerOfGuests ? (DI.CacheMgr.getCmdPlayer()?.playerId ?? owner) : owner;
  return { monsterUniqueId, playerId, location, self: isOwn(hero) };
}
