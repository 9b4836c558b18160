/*
 * Adds the three palace screens to `CtrlStage` and derives its type from the same object, so both
 * agree on the keys.
 */
import type { Screens } from '#app/controller/added-screens';
import { StageMJ } from './stage-mj';
import { StageMJReward } from './stage-mj-reward';
import { StageMJSuper } from './stage-mj-super';

const screens = { _stageMJ: StageMJ, _stageMJReward: StageMJReward, _superPw: StageMJSuper };

export default { CtrlStage: screens };

declare module '#app/game/stage/ctrl-stage' {
  interface CtrlStage extends Screens<typeof screens> {}
}
