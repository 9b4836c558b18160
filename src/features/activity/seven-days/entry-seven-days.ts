import { DI } from '#app/controller/di';
import type { Entries, Entry } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** Keys of the badges: one for each day, and 0 for the chests. */
const badgeKeys = [1, 2, 3, 4, 5, 6, 7, 0];

/** The buttons disappear at the end of the event, but show no countdown. */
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
    () => badgeKeys,
    'RDSevenDayGoal',
    place => fromServer(CmdRedPointType.seven_day_goal, place),
  ),
  RDSevenManeuverAll: perKey(
    () => badgeKeys,
    'RDSevenManeuver',
    place => fromServer(CmdRedPointType.seven_day_maneuver, place),
  ),
} satisfies BadgeRules;
