import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { sortHero } from './hero-order';
import { isInTeam } from './teams/team-membership';

/** Sorts heroes by the standard order: the main team, then the others, both by stars and power. */
export function mainTeamFirst(heroes: readonly CmdMonsterVO[]): CmdMonsterVO[] {
  const mainTeam = DI.ModelMgr.ModelHero.getBattleInfo(FormationType.main);
  const marches = ({ monsterUniqueId }: CmdMonsterVO) => !!mainTeam && isInTeam(monsterUniqueId, [mainTeam]);
  const sorted = heroes.toSorted(sortHero);
  return [...sorted.filter(marches), ...sorted.filter(hero => !marches(hero))];
}

/** Filters heroes by their original camp; 0 returns all. */
export function heroesOfCamp(heroes: readonly CmdMonsterVO[], camp: number): readonly CmdMonsterVO[] {
  const { ModelHero } = DI.ModelMgr;
  return camp ? heroes.filter(({ monsterRefId }) => ModelHero.getCampById(monsterRefId) === camp) : heroes;
}
