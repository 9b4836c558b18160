/*
 * Adds the skill-choice popup and its opener to `CtrlBag`: the default export carries the values,
 * and the module declaration merges their types into the class.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { BagBattleHorseSkilldingzhi, type SkillChoiceParams } from './skill-choice';

const screens = {
  BagBattleHorseSkilldingzhi,
  openBagBattleHorseSkilldingzhi: (params: SkillChoiceParams) =>
    DI.CtrlMgr.CtrlBag.BagBattleHorseSkilldingzhi.load(params),
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}
