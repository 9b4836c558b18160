import { DI } from '../../controller/di';
import type { JumpTargets } from './jump-targets';

// Only jumps lead here: no screen asks whether these functions are open.
const idleIncome = 103;
const lineUp = 1202;

export default {
  [idleIncome]: () => DI.CtrlMgr.CtrlStage.loadRewardPreview(),
  [lineUp]: () => DI.CtrlMgr.CtrlHero.heroFormation.load(),
} satisfies JumpTargets;
