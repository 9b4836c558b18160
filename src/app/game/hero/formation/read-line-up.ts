import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdFormationVO } from '#app/generated/messages';
import type { FormationMode } from './formation-mode';
import { LineUp } from './line-up';

/**
 * Reads a saved team, without heroes who can't fight. A team that was never saved starts as a copy of the main team;
 * `isCopy` is true then.
 */
export function readLineUp(teamRefId: number, mode: FormationMode): { lineUp: LineUp; isCopy: boolean } {
  const { ModelHero } = DI.ModelMgr;
  const saved = ModelHero.getBattleInfo(teamRefId) ?? newTeam(teamRefId);
  const main = ModelHero.getBattleInfosByType(FormationType.main);
  const isUnset = !saved.saveTimes && !saved.monsters.length;
  const isCopy = !mode.onlyCamp && isUnset && main.length > 0 && mode.copiesMainTeam;
  const lineUp = new LineUp(saved, isCopy ? main : saved.monsters, place => {
    const hero = mode.findHero(place);
    return hero && mode.canMarch(hero) ? hero : undefined;
  });
  return { lineUp, isCopy };
}

function newTeam(teamRefId: number): CmdFormationVO {
  return {
    teamRefId,
    monsters: [],
    teamLawRefId: 0,
    magicCubeRefId: 0,
    param: [],
    saveTimes: 0,
    relief: null,
    maid: null,
    tacticalRefId: 0,
  };
}
