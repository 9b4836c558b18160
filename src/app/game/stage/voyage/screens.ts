/*
 * Adds the two voyage screens to CtrlStage, with their classes in the default export and their
 * types in the module declaration.
 */
import type { Screens } from '#app/controller/added-screens';
import { StageMeetAuto } from './stage-meet-auto';
import { StageMeeting } from './stage-meeting';

const screens = { _stageMeeting: StageMeeting, _stageMeetAuto: StageMeetAuto };

export default { CtrlStage: screens };

declare module '#app/game/stage/ctrl-stage' {
  interface CtrlStage extends Screens<typeof screens> {}
}
