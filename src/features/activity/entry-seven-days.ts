/*
 * Gives two entries a badge each, built from one badge per day. Both use the same days but
 * different server red-point types, so their states stay apart.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/**
 * Counted from 1, because each number is passed to `fromServer` unchanged.
 */
const days = [1, 2, 3, 4, 5, 6, 7];

export default {
  SEVEN_DAY_GOAL: { badges: ['RDSevenDayGoalAll'] },
  serverManeuver: { badges: ['RDSevenManeuverAll'] },
} satisfies Entries;

export const badges = {
  RDSevenDayGoalAll: perKey(
    () => days,
    'RDSevenDayGoal',
    day => fromServer(CmdRedPointType.seven_day_goal, day),
  ),
  RDSevenManeuverAll: perKey(
    () => days,
    'RDSevenManeuver',
    day => fromServer(CmdRedPointType.seven_day_maneuver, day),
  ),
} satisfies BadgeRules;
