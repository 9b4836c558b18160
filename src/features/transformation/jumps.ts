/*
 * Lets two functions jump to the same altar: its controller is requested first, then its main
 * screen is loaded.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

const openAltar = () => DI.CtrlMgr.getCtrlTransHero(({ transHeroMain }) => transHeroMain.load());

export default {
  [eCARD_FUNCTION_TYPE.transformation]: openAltar,
  [eCARD_FUNCTION_TYPE.transformGod]: openAltar,
} satisfies JumpTargets;
