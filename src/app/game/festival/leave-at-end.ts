import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import type { AnyView } from '#framework/ui/ui-base';

/** Closes a festival's screen with a tip when the festival ends. Call it in `enter`. */
export function leaveAtEnd(view: AnyView, type: CmdActivityTypeEnum): void {
  const { ModelAct } = DI.ModelMgr;
  const end = ModelAct.getActEndTime(type);
  const leave = (): void => {
    const isRunning = ModelAct.getCmdActivitySimpleVO(type) && TimeUtil.nowSec() < end;
    if (isRunning || !view.proxy.isLoad) return;
    DI.showTipFW('活动已结束');
    view.unload();
  };
  view.listen(DI.CacheMgr.removed, 'CmdActivitySimpleVO', leave);
  // The server removes the record only with its next answer.
  view.toolSet.addTimer(1000, leave, view);
}
