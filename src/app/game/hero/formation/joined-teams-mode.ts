import { DI } from '#app/controller/di';
import type { CmdFormationVO, CmdMonsterVO } from '#app/generated/messages';
import { FormationMode } from './formation-mode';
import { isSameHero } from './line-up';

/** Formation mode for several teams that march at the same time. Each hero can join only one of them. */
export class JoinedTeamsMode extends FormationMode {
  override get listedTeams(): readonly number[] {
    return (this.constructor as typeof FormationMode).teams;
  }

  /** Saved records of all these teams. */
  protected get savedTeams(): CmdFormationVO[] {
    return this.listedTeams.flatMap(team => DI.ModelMgr.ModelHero.getBattleInfo(team) ?? []);
  }

  /** Returns the team to which a hero belongs, also as its relief: a `refId` of `teamRef`. */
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
