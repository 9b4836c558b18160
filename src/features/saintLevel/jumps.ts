/*
 * Handles the jump to the saints: it first asks the heroes' hub to switch, and loads the hub on
 * that page if `toSaints` returns a falsy result.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Page of the heroes' hub. */
const saintPage = 2;

export default {
  [eCARD_FUNCTION_TYPE.SaintSystem]: () => {
    const { heroMain } = DI.CtrlMgr.CtrlHero;
    if (!heroMain.toSaints()) heroMain.load(saintPage);
  },
} satisfies JumpTargets;
