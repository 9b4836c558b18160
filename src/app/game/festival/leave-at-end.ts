import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import type { AnyView } from '#framework/ui/ui-base';

/** The open pages of all festivals. */
const pages = new Map<AnyView, CmdActivityTypeEnum>();

/** Closes a festival's pages with a single tip when the festival ends. Call it in `enter` of each. */
export function leaveAtEnd(view: AnyView, type: CmdActivityTypeEnum): void {
  const { ModelAct } = DI.ModelMgr;
  const end = ModelAct.getActEndTime(type);
  const leave = (): void => {
    const isRunning = ModelAct.getCmdActivitySimpleVO(type) && TimeUtil.nowSec() < end;
    if (isRunning || !view.proxy.isLoad) return;
    DI.showTipFW('活动已结束');
    for (const [page, festival] of pages) if (festival === type && page.proxy.isLoad) page.unload();
  };
  pages.set(view, type);
  view.onClose(() => pages.delete(view));
  view.listen(DI.CacheMgr.removed, 'CmdActivitySimpleVO', leave);
  // The server removes the record only with its next answer.
  view.toolSet.addTimer(1000, leave, view);
}
