import { handlers } from '#sandbox/core/rules';
import type { Services } from '#sandbox/core/service';
import type { ActivityType } from '#sandbox/events/activities';
import { Aims } from '#sandbox/events/aims';
import { EventTable } from '#sandbox/events/event-table';
import { Packs } from '#sandbox/events/packs';
import { rankingOf } from '#sandbox/events/ranking';
import { runOf } from '#sandbox/events/runs';
import { followActivities, openActivity, visit } from '#sandbox/events/visits';
import { Wares } from '#sandbox/events/wares';
import { actionsSince } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';

export const afterRequest = followActivities;

export const services: Services = {
  /** Opens an activity for whoever wants to look at it: `?type=newYear`. */
  'POST /activity/open': ({ world, parameters: { type } }) => {
    openActivity(world, type as ActivityType);
    return {};
  },
};

export const taskProgress: TaskProgress = {
  eventDraws: (player, { condition }, since) => actionsSince(player, String(condition), since),
};

/** What all activities are asked for. Each answers as its table is: see `Activity` in `events/activities.ts`. */
export default handlers({
  CmdActivityJsonReqMsg({ world }, { activityId, tlJsonName }) {
    const { tables = {} } = runOf(world, activityId).activity;
    const cmdActivityJson = tlJsonName
      .filter(name => Object.hasOwn(tables, name))
      .map(jsonName => {
        const table = tables[jsonName];
        return { jsonName, value: JSON.stringify(table instanceof EventTable ? table.rows : table) };
      });
    return { cmdActivityJson };
  },

  // ---- Tasks, and rewards for what was paid

  CmdActivityTaskInfoReqMsg(player, request) {
    const [table, at] = visit(player, request, Aims);
    return { task: table.records(at) };
  },

  CmdActivityTaskTakeRewardReqMsg(player, { refId, highReward, ...request }) {
    const [table, at] = visit(player, request, Aims);
    const reward = player.gain(table.take(at, refId, highReward));
    return { task: table.records(at), reward };
  },

  CmdActivityRechargeAccumInfoReqMsg(player, request) {
    const [table, at] = visit(player, request, Aims);
    return { info: table.ladder(at) };
  },

  CmdActivityRechargeAccumTakeRewardReqMsg(player, { refId, ...request }) {
    const [table, at] = visit(player, request, Aims);
    const reward = player.gain(table.take(at, refId));
    return { info: table.ladder(at), reward };
  },

  // ---- Packs

  CmdActivityRechargeInfoReqMsg(player, request) {
    const [table, at] = visit(player, request, Packs);
    return { info: table.info(at), extra: table.extra(at) };
  },

  CmdActivityRechargeTakeRewardReqMsg(player, { refId, ...request }) {
    const [table, at] = visit(player, request, Packs);
    const reward = player.gain(table.list(at).takeFree(refId));
    return { info: table.info(at), reward };
  },

  CmdActivityRechargeTakeDayRewardReqMsg(player, { refId, day, ...request }) {
    const [table, at] = visit(player, request, Packs);
    const reward = player.gain(table.takeDay(at, refId, day));
    return { info: table.info(at), reward };
  },

  // ---- Wares

  CmdActivityShopInfoReqMsg(player, request) {
    const [table, at] = visit(player, request, Wares);
    return { shops: table.info(at) };
  },

  CmdActivityShopPurchaseReqMsg(player, { shopRefId, number, ...request }) {
    const [table, at] = visit(player, request, Wares);
    const count = number || 1;
    player.gain(table.sell(at, shopRefId, count), count);
    return { shops: table.ware(at, shopRefId) };
  },

  // ---- Who pays most

  CmdActivityRechargeRankInfoReqMsg(player, { activityId, jsonName, pageNum, pageSize }) {
    const ranking = rankingOf(player, activityId, jsonName);
    const first = (pageNum - 1) * pageSize;
    const totalPageNum = Math.ceil(ranking.rankInfos.length / pageSize);
    return { ...ranking, rankInfos: ranking.rankInfos.slice(first, first + pageSize), totalPageNum };
  },

  CmdActivityCrossRechargeRankReqMsg: (player, { activityId }) => rankingOf(player, activityId),
});
