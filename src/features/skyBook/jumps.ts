/*
 * Opens the heroes' hub at the sky book's page, but loads it only when `toQC` returns a falsy
 * value.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Page of the heroes' hub. */
const skyBookPage = 4;

export default {
  [eCARD_FUNCTION_TYPE.skyBook]: () => {
    const { heroMain } = DI.CtrlMgr.CtrlHero;
    if (!heroMain.toQC()) heroMain.load(skyBookPage);
  },
} satisfies JumpTargets;
