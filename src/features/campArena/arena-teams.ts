import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO, CmdSportsFormation, CmdSportsFormationOrder } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

export const places = [1, 2, 3, 4, 5];

/** The player's three teams while he lines them up. The server has them only once they are saved. */
export class ArenaTeams {
  /** How many heroes the team has that he is working on. */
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

  /** The heroes of the present team, by their places. */
  get heroes(): CmdMonsterVO[] {
    return places.flatMap(place => this.heroAt(place) ?? []);
  }

  /** The size of the team that a hero is in; 0 for none. */
  getOutIndex({ monsterUniqueId }: CmdMonsterVO): number {
    const team = this.teams.find(({ tlFormationOrder: members }) =>
      members.some(({ monsterId }) => monsterId === monsterUniqueId),
    );
    return (team && DI.Ref.RefMgrsportsFormationRef.getRef('id', team.id)?.monsterNum) ?? 0;
  }

  getIsSelect(hero: CmdMonsterVO): boolean {
    return this.members.some(({ monsterId }) => monsterId === hero.monsterUniqueId);
  }

  /** Whether somebody of the same kind stands in the present team. */
  checkIsUpSame({ monsterRefId }: CmdMonsterVO): boolean {
    return this.heroes.some(hero => hero.monsterRefId === monsterRefId);
  }

  // ---- Changes

  /** Puts a hero into the present team or takes him out of it. Gives what is in the way, if anything. */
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

  /** Lines the present team up anew, with the first of these heroes who can stand there. */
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

  /** Lets whoever stands on two places change them. */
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

/** The player's own hero, or one whom the server still has in his team. */
function findHero(heroId: Int64): CmdMonsterVO | undefined {
  return DI.CacheMgr.getCmdMonsterVO(heroId) ?? DI.ModelMgr.ModelCampArena.getCmdMonsterVOById(heroId);
}
