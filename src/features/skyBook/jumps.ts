import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** What the hub of heroes is opened with to show the page that the sky book begins with. */
const skyBookPage = 4;

export default {
  [eCARD_FUNCTION_TYPE.skyBook]: () => {
    const { heroMain } = DI.CtrlMgr.CtrlHero;
    if (!heroMain.toQC()) heroMain.load(skyBookPage);
  },
} satisfies JumpTargets;
