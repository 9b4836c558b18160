import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { AnyView } from '#framework/ui/ui-base';

/** Closes a festival's screen with a tip when the festival ends. Call it in `enter`. */
export function leaveAtEnd(view: AnyView, type: CmdActivityTypeEnum): void {
  view.listen(DI.CacheMgr.removed, 'CmdActivitySimpleVO', () => {
    // The removed record may belong to another event.
    if (DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type) || !view.proxy.isLoad) return;
    DI.showTipFW('活动已结束');
    view.unload();
  });
}
