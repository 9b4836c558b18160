import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { AnyView } from '#framework/ui/ui-base';

/** Closes the screen of a festival, and says why, when the server tells that it is over. To be called in `enter`. */
export function leaveAtEnd(view: AnyView, type: CmdActivityTypeEnum): void {
  view.listen(DI.CacheMgr.removed, 'CmdActivitySimpleVO', () => {
    // Several may end at once.
    if (DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type) || !view.proxy.isLoad) return;
    DI.showTipFW('活动已结束');
    view.unload();
  });
}
