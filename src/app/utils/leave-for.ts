import { DI } from '#app/controller/di';
import { closeAboveFullScreens } from './close-above-full-screens';

/** Leads the player out of a dialog to somewhere else, if the way is open to him. */
export function leaveFor(way: number, parameter?: unknown): void {
  const { ModelTask } = DI.ModelMgr;
  if (!ModelTask.canJump(way)) return;
  closeAboveFullScreens();
  void ModelTask.openFuncByJumpId(way, parameter);
}
