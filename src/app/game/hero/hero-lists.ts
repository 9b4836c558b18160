import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { sortHero } from './hero-order';
import { isInTeam } from './teams/team-membership';

/**
 * Heroes as the player sees them everywhere: those who march with him first, and in both groups the strongest. Further
 * copies of a hero that he has not raised come last: a day's draws bring many.
 */
export function mainTeamFirst(heroes: readonly CmdMonsterVO[]): CmdMonsterVO[] {
  const mainTeam = DI.ModelMgr.ModelHero.getBattleInfo(FormationType.main);
  const marches = ({ monsterUniqueId }: CmdMonsterVO) => !!mainTeam && isInTeam(monsterUniqueId, [mainTeam]);
  const sorted = heroes.toSorted(sortHero);
  const inOrder = [...sorted.filter(marches), ...sorted.filter(hero => !marches(hero))];
  const kinds = new Set<number>();
  const copies = new Set<CmdMonsterVO>();
  for (const hero of inOrder) {
    if (kinds.has(hero.monsterRefId) && hero.level === 1 && !marches(hero)) copies.add(hero);
    kinds.add(hero.monsterRefId);
  }
  return [...inOrder.filter(hero => !copies.has(hero)), ...copies];
}

/** Those of one camp, 0 for all. What counts is the camp of a hero's kind. */
export function heroesOfCamp(heroes: readonly CmdMonsterVO[], camp: number): readonly CmdMonsterVO[] {
  const { ModelHero } = DI.ModelMgr;
  return camp ? heroes.filter(({ monsterRefId }) => ModelHero.getCampById(monsterRefId) === camp) : heroes;
}
