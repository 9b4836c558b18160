/*
 * Answers the requests that activities have in common: their tables, tasks, packs, shops and
 * rankings. Most handlers pass the request to `eventTable` together with the class of table they
 * expect, and get back that table and a context for its methods. The table decides what a player
 * may have, `player.gain` hands it out, and the reply is read from the table afterwards, so that
 * it shows the new state. Rankings come from `rankingOf` instead.
 */
import { handlers } from '#sandbox/core/rules';
import type { Services } from '#sandbox/core/service';
import type { ActivityType } from '#sandbox/events/activities';
import { EventShop } from '#sandbox/events/event-shop';
import { EventTable } from '#sandbox/events/event-table';
import { EventTasks } from '#sandbox/events/event-tasks';
import { Packs } from '#sandbox/events/packs';
import { rankingOf } from '#sandbox/events/ranking';
import { eventTable, followActivities, openActivity } from '#sandbox/events/running-activities';
import { runOf } from '#sandbox/events/runs';
import { actionsSince } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';

export const afterRequest = followActivities;

export const services: Services = {
  /** Opens an activity for testing: `?type=newYear`. */
  'POST /activity/open': ({ world, parameters: { type } }) => {
    openActivity(world, type as ActivityType);
    return {};
  },
};

export const taskProgress: TaskProgress = {
  // The task's condition is the name of the action to count, turned into a string because
  // conditions needn't be strings. The count starts at `since`.
  eventDraws: (player, { condition }, since) => actionsSince(player, String(condition), since),
};

/** Requests that all activities share. The activity's table answers them, see `Activity` in `events/activities.ts`. */
export default handlers({
  CmdActivityJsonReqMsg({ world }, { activityId, tlJsonName }) {
    // An activity without tables yields an empty reply instead of an error.
    const { tables = {} } = runOf(world, activityId).activity;
    // Names that the activity doesn't have are left out. `Object.hasOwn` also keeps out inherited
    // names such as `toString`, which a plain lookup would find.
    const cmdActivityJson = tlJsonName
      .filter(name => Object.hasOwn(tables, name))
      .map(jsonName => {
        const table = tables[jsonName];
        // An `EventTable` is an object with methods around its rows, and clients need just the
        // rows. Other tables are plain data and are sent as they are.
        return { jsonName, value: JSON.stringify(table instanceof EventTable ? table.rows : table) };
      });
    return { cmdActivityJson };
  },

  // ---- Tasks, and rewards for payments

  CmdActivityTaskInfoReqMsg(player, request) {
    const [table, context] = eventTable(player, request, EventTasks);
    return { task: table.records(context) };
  },

  // Takes `refId` and `highReward` out of the request; what remains tells `eventTable` which table
  // is meant.
  CmdActivityTaskTakeRewardReqMsg(player, { refId, highReward, ...request }) {
    const [table, context] = eventTable(player, request, EventTasks);
    const reward = player.gain(table.take(context, refId, highReward));
    return { task: table.records(context), reward };
  },

  CmdActivityRechargeAccumInfoReqMsg(player, request) {
    const [table, context] = eventTable(player, request, EventTasks);
    return { info: table.paymentProgress(context) };
  },

  // Claims from the same kind of table as the task request above, but without `highReward`, and
  // replies with the progress of payments instead of task records.
  CmdActivityRechargeAccumTakeRewardReqMsg(player, { refId, ...request }) {
    const [table, context] = eventTable(player, request, EventTasks);
    const reward = player.gain(table.take(context, refId));
    return { info: table.paymentProgress(context), reward };
  },

  // ---- Packs

  CmdActivityRechargeInfoReqMsg(player, request) {
    const [table, context] = eventTable(player, request, Packs);
    return { info: table.info(context), extra: table.extra(context) };
  },

  CmdActivityRechargeTakeRewardReqMsg(player, { refId, ...request }) {
    const [table, context] = eventTable(player, request, Packs);
    const reward = player.gain(table.list(context).takeFree(refId));
    return { info: table.info(context), reward };
  },

  CmdActivityRechargeTakeDayRewardReqMsg(player, { refId, day, ...request }) {
    const [table, context] = eventTable(player, request, Packs);
    const reward = player.gain(table.takeDay(context, refId, day));
    return { info: table.info(context), reward };
  },

  // ---- Shops

  CmdActivityShopInfoReqMsg(player, request) {
    const [table, context] = eventTable(player, request, EventShop);
    return { shops: table.info(context) };
  },

  CmdActivityShopPurchaseReqMsg(player, { shopRefId, number, ...request }) {
    const [table, context] = eventTable(player, request, EventShop);
    // A missing number or 0 buys one.
    const count = number || 1;
    player.gain(table.sell(context, shopRefId, count), count);
    return { shops: table.shopItem(context, shopRefId) };
  },

  // ---- Rankings

  CmdActivityRechargeRankInfoReqMsg(player, { activityId, jsonName, pageNum, pageSize }) {
    const ranking = rankingOf(player, activityId, jsonName);
    // Pages start at 1. With 45 entries and 20 per page, page 3 begins at index 40 and holds the
    // last 5, and `totalPageNum` is 3. A page past the end is empty.
    const first = (pageNum - 1) * pageSize;
    const totalPageNum = Math.ceil(ranking.rankInfos.length / pageSize);
    return { ...ranking, rankInfos: ranking.rankInfos.slice(first, first + pageSize), totalPageNum };
  },

  // Sends the whole ranking, without pages, and names no table to `rankingOf`.
  CmdActivityCrossRechargeRankReqMsg: (player, { activityId }) => rankingOf(player, activityId),
});
