/*
 * Runs two events of a player's first weeks on one class, `SevenDays`, each instance with its own
 * tasks, gifts, chests and dates. The request handlers pass the player and the ids from the
 * message to the matching instance, which checks and answers them. After a request both instances
 * update their badges and, at the end, mail what is left.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { goalGift, goalTask, maneuverGift, maneuverTask } from '#features/activity/seven-days/rows';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import type { TaskLists } from '#sandbox/task/progress';
import { SevenDays } from './seven-days';

/** The goals can still be completed on an eighth day. The maneuver follows after them. */
const goals = new SevenDays({
  name: '七日目标',
  days: 8,
  button: 'SEVEN_DAY_GOAL',
  badge: CmdRedPointType.seven_day_goal,
  tasks: rows('sevenDayGoalTaskRef').rows.map(goalTask),
  gifts: rows('sevenDayGoalShopRef').rows.map(goalGift),
  chests: rows('sevenDayGoalPointRef').rows,
});

/**
 * Starts when the goals close: they take days 0 to 7 counted from the player's first day, and
 * `from: 8` makes the maneuver take days 8 to 14.
 */
const maneuver = new SevenDays({
  name: '七日演武',
  from: 8,
  days: 7,
  button: 'serverManeuver',
  badge: CmdRedPointType.seven_day_maneuver,
  tasks: rows('taskRef_36').rows.map(maneuverTask),
  gifts: rows('sevenDayManeuverShopRef').rows.map(maneuverGift),
  chests: rows('sevenDayManeuverPointRef').rows,
});

/** Closes the regular task list, because `SevenDays` handles the maneuver's tasks. */
export const taskLists: TaskLists = { 36: { isOpen: () => false } };

/**
 * The keys must equal the `button` of each event, because `update` refreshes the display by that
 * name.
 */
export const displays: Displays = {
  SEVEN_DAY_GOAL: player => goals.display(player),
  serverManeuver: player => maneuver.display(player),
};

export default handlers({
  CmdSevenDayGoalInfoReqMsg: (player, { dayRefId }) => goals.info(player, dayRefId),
  CmdSevenDayGoalFinishTaskReqMsg: (player, { taskRefId }) => goals.finishTask(player, taskRefId),
  CmdSevenDayGoalPayReqMsg: (player, { dayRefId, goodsRefId }) => goals.buy(player, dayRefId, goodsRefId),
  CmdSevenDayGoalPointTakeRewardReqMsg: (player, { refId }) => goals.openChest(player, refId),

  CmdSevenDayManeuverInfoReqMsg: (player, { dayRefId }) => maneuver.info(player, dayRefId),
  CmdSevenDayManeuverFinishTaskReqMsg: (player, { taskRefId }) => maneuver.finishTask(player, taskRefId),
  CmdSevenDayManeuverPayReqMsg: (player, { dayRefId, goodsRefId }) =>
    maneuver.buy(player, dayRefId, goodsRefId),
  CmdSevenDayManeuverPointTakeRewardReqMsg: (player, { refId }) => maneuver.openChest(player, refId),
});

/**
 * Both are updated whatever the request was, since the passing of time alone can unlock a day or
 * end an event.
 */
export function afterRequest(player: Player): void {
  goals.update(player);
  maneuver.update(player);
}
