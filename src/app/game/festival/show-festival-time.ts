import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows the time until the end of the running festival: "2天03:04:05". */
export function showFestivalTime(view: AnyView, label: UIObject, type: CmdActivityTypeEnum): void {
  showTimeLeft(view, label, DI.ModelMgr.ModelAct.getActEndTime(type), { write: festivalTime });
}

/** Formats a duration in seconds. Always includes the days: "0天00:00:59". */
export function festivalTime(seconds: number): string {
  const days = Math.floor(seconds / TimeUtil.S_DayTime);
  return days + FW.G_W('天') + TimeUtil.timeSec2HMSStr(seconds % TimeUtil.S_DayTime);
}
