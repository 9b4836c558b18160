import { DI } from '#app/controller/di';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import { FormationMode } from './formation-mode';
import { isSameHero } from './line-up';

/** The mode of teams that march at the same time: a hero stands in only one of them. They are listed by themselves. */
export class JoinedTeamsMode extends FormationMode {
  override get listedTeams(): readonly number[] {
    return (this.constructor as typeof FormationMode).teams;
  }

  /** All these teams as they are saved. */
  protected get savedTeams(): CmdFormationVO[] {
    return this.listedTeams.flatMap(team => DI.ModelMgr.ModelHero.getBattleInfo(team) ?? []);
  }

  /** The team in which a hero stands, also as its relief: a `refId` of `teamRef`. */
  protected teamOf(hero: CmdMonsterVO): number | undefined {
    const isIn = ({ monsters, relief }: CmdFormationVO): boolean =>
      [...monsters, relief?.monster].some(place => isSameHero(hero, place ?? undefined));
    return this.savedTeams.find(isIn)?.teamRefId;
  }

  override isElsewhere(hero: CmdMonsterVO): boolean {
    const team = this.teamOf(hero);
    return team !== undefined && team !== this.teamRefId;
  }

  override get takenBeasts(): readonly number[] {
    return this.savedTeams
      .filter(({ teamRefId, magicCubeRefId }) => teamRefId !== this.teamRefId && magicCubeRefId)
      .map(({ magicCubeRefId }) => magicCubeRefId);
  }
}
