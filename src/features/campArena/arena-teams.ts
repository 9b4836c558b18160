import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO, CmdSportsFormation, CmdSportsFormationOrder } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

export const places = [1, 2, 3, 4, 5];

/** The player's three teams while he edits them. The server gets them only when they are saved. */
export class ArenaTeams {
  /** Size of the team that is being edited: 1, 2 or 3 heroes. */
  size = 1;

  private readonly teams: CmdSportsFormation[];

  constructor(saved: readonly CmdSportsFormation[]) {
    this.teams = structuredClone([...saved]);
  }

  get all(): readonly CmdSportsFormation[] {
    return this.teams;
  }

  get isFull(): boolean {
    return this.members.length >= this.size;
  }

  heroAt(place: number): CmdMonsterVO | undefined {
    const member = this.members.find(({ location }) => location === place);
    return member && findHero(member.monsterId);
  }

  /** Heroes of the edited team, in the order of their positions. */
  get heroes(): CmdMonsterVO[] {
    return places.flatMap(place => this.heroAt(place) ?? []);
  }

  /** Size of the team that a hero is in. 0 for none. */
  getOutIndex({ monsterUniqueId }: CmdMonsterVO): number {
    const team = this.teams.find(({ tlFormationOrder: members }) =>
      members.some(({ monsterId }) => monsterId === monsterUniqueId),
    );
    return (team && DI.Ref.RefMgrsportsFormationRef.getRef('id', team.id)?.monsterNum) ?? 0;
  }

  getIsSelect(hero: CmdMonsterVO): boolean {
    return this.members.some(({ monsterId }) => monsterId === hero.monsterUniqueId);
  }

  /** Whether the edited team has a hero of the same kind. */
  checkIsUpSame({ monsterRefId }: CmdMonsterVO): boolean {
    return this.heroes.some(hero => hero.monsterRefId === monsterRefId);
  }

  // ---- Changes

  /** Adds a hero to the edited team, or removes him from it. Returns the reason if that is refused. */
  toggle(hero: CmdMonsterVO): string | undefined {
    if (hero.camp === Camp.hun) return '魂武将请先转换阵营，才能上阵';
    if (this.isElsewhere(hero)) return '该武将已在其他组上阵';
    if (this.getIsSelect(hero)) {
      this.members = this.members.filter(({ monsterId }) => monsterId !== hero.monsterUniqueId);
      return undefined;
    }
    if (this.isFull) return '阵容已满';
    if (this.checkIsUpSame(hero)) return '已上阵同类武将';
    const location = places.find(place => !this.members.some(member => member.location === place))!;
    this.members = [...this.members, { location, monsterId: hero.monsterUniqueId }];
    return undefined;
  }

  /** Fills the edited team again, with the first of these heroes that are allowed in it. */
  fill(heroes: readonly CmdMonsterVO[]): void {
    this.members = [];
    const kinds = new Set<number>();
    for (const hero of heroes) {
      if (this.isFull) return;
      if (hero.camp === Camp.hun || kinds.has(hero.monsterRefId) || this.getOutIndex(hero)) continue;
      kinds.add(hero.monsterRefId);
      this.members = [...this.members, { location: kinds.size, monsterId: hero.monsterUniqueId }];
    }
  }

  /** Swaps two positions. One of them can be empty. */
  swap(from: number, to: number): void {
    const moved: Record<number, number> = { [from]: to, [to]: from };
    this.members = this.members.map(({ location, monsterId }) => ({
      location: moved[location] ?? location,
      monsterId,
    }));
  }

  private isElsewhere(hero: CmdMonsterVO): boolean {
    const size = this.getOutIndex(hero);
    return size > 0 && size !== this.size;
  }

  private get members(): CmdSportsFormationOrder[] {
    return this.teams.find(({ id }) => id === this.teamId)?.tlFormationOrder ?? [];
  }

  private set members(members: CmdSportsFormationOrder[]) {
    const team = this.teams.find(({ id }) => id === this.teamId);
    if (team) team.tlFormationOrder = members;
    else this.teams.push({ id: this.teamId, tlFormationOrder: members });
  }

  private get teamId(): number {
    return DI.Ref.RefMgrsportsFormationRef.getRef('monsterNum', this.size)!.id;
  }
}

/** Returns the player's hero, or the server's copy of a hero that is still in one of his teams. */
function findHero(heroId: Int64): CmdMonsterVO | undefined {
  return DI.CacheMgr.getCmdMonsterVO(heroId) ?? DI.ModelMgr.ModelCampArena.getCmdMonsterVOById(heroId);
}
