import { DI } from '#app/controller/di';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** The hub has no name among the functions. */
const hub = 6501;

export default {
  [hub]: () => DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load()),
} satisfies JumpTargets;
