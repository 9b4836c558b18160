/*
 * Shows MainUILeft on top of the usual home setup, with the endless trial's `NowFightStageIds`
 * emptied after prepareHome has run.
 */
import { DI } from '#app/controller/di';
import { MainUILeft } from '#app/game/main-ui/main-ui-left';
import { screenExample } from '#design/example';
import { prepareHome } from './example-home';

/** Sets up all hints at once. */
function prepare(): void {
  prepareHome();
  DI.ModelMgr.ModelGameCopyEndlessTrial.NowFightStageIds = [];
}

export default screenExample(MainUILeft, { prepare, typical: undefined });
