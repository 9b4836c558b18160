import { CmdActivityDragonBoatEventType } from '#app/generated/enums';
import type { CmdActivityDragonBoatEventInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { BoatRow, IncidentRow } from './table-names';

/** Id of the incident that moves a boat forwards or back. Its log line names direction and distance. */
const whirlpool = 5;

const { BOAT_START_EVENT, BOAT_REACH_EVENT } = CmdActivityDragonBoatEventType;

/**
 * Returns the log line of a race event, such as "20:01 青龙开始出发了", or `undefined` if boat or incident are in no table.
 */
export function lineOf(
  event: CmdActivityDragonBoatEventInfo,
  boats: readonly BoatRow[],
  incidents: readonly IncidentRow[],
): string | undefined {
  const boat = boats.find(({ refId }) => refId === event.boatRefId);
  const words = boat && incidentText(event, incidents);
  if (!words) return undefined;
  const drift = event.extraPram ?? 0;
  const way = FW.G_W(drift > 0 ? '前进' : '后退');
  return `${TimeUtil.timeStringHourMin(event.triggerTime * 1000)} ${StringUtil.format(FW.G_W(words), FW.G_W(boat.name), way, Math.abs(drift))}`;
}

function incidentText(
  { eventType, eventRefId }: CmdActivityDragonBoatEventInfo,
  incidents: readonly IncidentRow[],
): string | undefined {
  if (eventType === BOAT_START_EVENT) return '{0}开始出发了';
  if (eventType === BOAT_REACH_EVENT) return '{0}到达终点了';
  if (eventRefId === whirlpool) return '{0}遭遇神秘旋涡，{1}了{2}米';
  return incidents.find(({ refId }) => refId === eventRefId)?.desc;
}
