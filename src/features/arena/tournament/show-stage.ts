import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { AnyView } from '#framework/ui/ui-base';

/**
 * Shows the tournament's stage and its remaining time, and updates them until the screen closes.
 *
 * @param onChange - called when the stage changes: there are other matches then
 */
export function showStage(view: AnyView, onChange: () => void): void {
  const { com } = view;
  const show = () => {
    const { timeText1, timeText2 } = DI.ModelMgr.ModelArenaJiuZhou;
    com.tm('lb_title').text = timeText1;
    com.tm('lb_time').text = timeText2;
  };
  view.toolSet.addUpdateFrame(show, view);
  view.listen(DI.DIEvent, DIEventType.JIUZHOU_STAGE_CHANGE_BC, onChange);
  show();
}
