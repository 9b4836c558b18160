import { DI } from '#app/controller/di';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Only its building and jumps lead here: no screen asks whether it is open. */
const altar = 2601;

export default {
  [altar]: () => DI.CtrlMgr.getCtrlTransHero(({ transHeroMain }) => transHeroMain.load()),
} satisfies JumpTargets;
