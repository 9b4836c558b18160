import { DI } from '#app/controller/di';
import type { Entries, Entry } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** What waits on each day, and at 0 the chests. */
const places = [1, 2, 3, 4, 5, 6, 7, 0];

/** The buttons go when these events are over, but only their screens tell when that is. */
const time: Pick<Entry, 'end' | 'text'> = { end: ({ endTime }) => endTime, text: () => '' };

export default {
  SEVEN_DAY_GOAL: {
    ...time,
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivitySevenDayGoal()),
    badges: ['RDSevenDayGoalAll'],
  },
  serverManeuver: {
    ...time,
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivitysevenManeuver()),
    badges: ['RDSevenManeuverAll'],
  },
} satisfies Entries;

export const badges = {
  RDSevenDayGoalAll: perKey(
    () => places,
    'RDSevenDayGoal',
    place => fromServer(CmdRedPointType.seven_day_goal, place),
  ),
  RDSevenManeuverAll: perKey(
    () => places,
    'RDSevenManeuver',
    place => fromServer(CmdRedPointType.seven_day_maneuver, place),
  ),
} satisfies BadgeRules;
