/*
 * Maps the two horse features to functions that open their screens. The stable needs a hero to
 * open with, so its jump picks one and reports whether it found any.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Opens the stable for the strongest hero with enough stars to ride. */
function openStable(): boolean {
  // Without the setting the limit is 0, so star count excludes nobody.
  const fromStar = DI.Ref.findSetting('battleHorseConfigRef', 'unlockMonsterStar') ?? 0;
  // A hero without a power value counts as 0 and sorts last.
  const power = (hero: { configInfo?: { monsterPower?: unknown } | null }) =>
    Number(hero.configInfo?.monsterPower ?? 0);
  const [hero] = DI.ModelMgr.ModelHero.getAllCmdHero(true)
    .filter(({ star }) => star >= fromStar)
    .sort((one, other) => power(other) - power(one));
  // With a limit of 5, a hero of 4 stars is passed over however strong. If nobody qualifies, a tip
  // names the required stars and the jump returns false.
  if (hero) DI.CtrlMgr.CtrlBattleHorse.BattleHorse.load(hero);
  else DI.showTip(`${fromStar}星武将才能骑乘战马`);
  return !!hero;
}

export default {
  [eCARD_FUNCTION_TYPE.zhanma]: openStable,
  [eCARD_FUNCTION_TYPE.battleHorseCardPool]: () => DI.CtrlMgr.CtrlBattleHorse.BattleHorseCardPool.load(),
} satisfies JumpTargets;
