/*
 * Maps function ids to the actions that bring the player there. The campaign and the palace
 * uncover the home view and raise an event that the marching system answers, while the other
 * entries open their screen through a controller.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { uncoverHome } from '#app/utils/opened-screens';

function toMarch(): void {
  uncoverHome();
  DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
}

/** The home view closes the campaign's screens before it shows the palace. */
function toPalace(): void {
  uncoverHome();
  DI.CtrlMgr.CtrlStage.unloadStageUI();
  DI.DIEvent.dispatchEvent(DIEventType.MAP_CHANGE_TO_MOJIN);
}

export default {
  [eCARD_FUNCTION_TYPE.ZHENGZHAN]: toMarch,
  [eCARD_FUNCTION_TYPE.DG]: toPalace,
  // The arrow functions look up the controller at the time of the jump, not when this module
  // loads.
  [eCARD_FUNCTION_TYPE.XUNBAORENWU]: () => DI.CtrlMgr.CtrlStage.showStageMeeting(),
  [eCARD_FUNCTION_TYPE.KUAISUZHANDOU]: () => DI.CtrlMgr.CtrlStage.showStageQuickFight(),
  [eCARD_FUNCTION_TYPE.idleIncome]: () => DI.CtrlMgr.CtrlStage.loadRewardPreview(),
  [eCARD_FUNCTION_TYPE.lineUp]: () => DI.CtrlMgr.CtrlHero.heroFormation.load(),
} satisfies JumpTargets;
