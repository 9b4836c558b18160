import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Only its building and jumps lead here: no screen asks whether it is open. */
const altar = 2601;
const openAltar = () => DI.CtrlMgr.getCtrlTransHero(({ transHeroMain }) => transHeroMain.load());

export default {
  [altar]: openAltar,
  [eCARD_FUNCTION_TYPE.transformGod]: openAltar,
} satisfies JumpTargets;
