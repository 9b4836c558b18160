/*
 * Runs the caravans of the silk road for players: showing the roads, upgrading and sending an own
 * caravan, robbing others, and picking up what robbed ones lost. Caravans are in a list shared by
 * the world, while grades, walks, pickups and notes belong to each trader, and earnings to the
 * season. Bots are simulated when players make requests, so the road catches up before it is
 * shown. Handlers that change something check their conditions first and then build the answer
 * from the changed state.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdSilkMyCamel, CmdSilkPlayer } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Body } from '#framework/proto/messages';
import { extension } from '#sandbox/battle/challenge';
import type { Contests } from '#sandbox/contests/contest';
import { rankingOf } from '#sandbox/contests/scores';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { payForTime } from '#sandbox/economy/prices';
import { systemEffect } from '#sandbox/economy/privileges';
import type { CrossRankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import { simulateRoad } from './bots';
import { gradeOf, isProtected, lootFrom, rob, sendCaravan, targetsOf } from './caravans';
import { caravanInfo } from './messages';
import { type Caravan, road, roadSetting } from './road';
import { eveningAt, silk } from './season';
import {
  addToLog,
  isLucky,
  RoadEvent,
  robberiesLeft,
  spendWalk,
  tradeOf,
  traderOf,
  walksLeft,
} from './traders';

export const contests: Contests = { silk };

/**
 * Both rankings read the current season, so they start empty with each new one.
 */
export const crossRankings: CrossRankings = {
  SilkReward: (player, { topRank }) => rankingOf(player, silk.at(player.world).season.transported, topRank),
  SilkIntercept: (player, { topRank }) => rankingOf(player, silk.at(player.world).season.robbed, topRank),
};

const bestGrade = 6;
const maxTargets = 10;
/** Number of caravans with owners of similar power, from which targets are picked at random. */
const nearest = 15;
/** `status` of the answer if the caravan is gone. */
const caravanGone = 1;

/**
 * Sets the badges after the simulation, so that they include whatever it changed for this player,
 * such as new notes.
 */
export function afterRequest(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.silkroad)) return;
  simulateRoad(player.world, silk.at(player.world).season);
  setBadge(player, CmdRedPointType.silk_walk, walksLeft(player));
  setBadge(player, CmdRedPointType.silk_record, traderOf(player).unread);
}

export default handlers({
  CmdSilkInfoCSReqMsg(player, request) {
    const { world } = player;
    checkOpen(player);
    // Must come before the caravans are read, or the answer would show the road as it was at the
    // last simulation.
    simulateRoad(world, silk.at(world).season);
    const { caravans } = road(world);
    const count = roadSetting('sceneNumber');
    // Keeps the road within 1 and `count`: with 4 roads, a request for 0 shows road 1 and one for
    // 9 shows road 4. The answer tells the client which one it got.
    const scene = Math.min(Math.max(request.scene, 1), count);
    const on = (number: number) => caravans.filter(caravan => caravan.scene === number);
    return {
      scene,
      camel: on(scene).map(caravan => caravanInfo(player, caravan)),
      myCamel: ownOf(player).map(caravan => caravanInfo(player, caravan)),
      sc: Array.from({ length: count }, (_scene, at) => ({ number: on(at + 1).length })),
      total: caravans.length,
      ...eveningAt(world.now),
    };
  },

  CmdSilkInfoReqMsg: player => ({ info: traderInfo(player) }),

  // ---- Transports

  CmdSilkCamelInfoReqMsg: player => ({ camel: nextCamel(player) }),

  CmdSilkCamelLevelUpReqMsg(player) {
    checkOpen(player);
    const trader = traderOf(player);
    if (walksLeft(player) <= 0) refuse('运输剩余次数不足，请等待恢复');
    if (trader.level >= bestGrade) refuse('已达最高品质');
    // Upgrades are free up to the grade that the privilege gives. With an effect of 2, leaving
    // grades 1 and 2 costs nothing, and leaving grade 3 is paid.
    const isFree = trader.level <= systemEffect(player, 'silkWalkLevel');
    // The price is that of the next grade, even if luck then adds a second step.
    if (!isFree) player.pay(gradeOf(trader.level + 1).consume);
    const [{ number }] = roadSetting('luckEffect');
    // `number` is a chance in thousandths: 300 would give two steps in 30% of the upgrades, but
    // only while luck is on.
    const steps = isLucky(player.world) && player.world.random.below(1000) < number ? 2 : 1;
    // Two steps from grade 5 would lead to 7, so the result is capped at the best grade.
    trader.level = Math.min(trader.level + steps, bestGrade);
    return { camel: nextCamel(player) };
  },

  CmdSilkCamelWalkCSReqMsg(player) {
    checkOpen(player);
    if (walksLeft(player) <= 0) refuse('运输剩余次数不足，请等待恢复');
    const trader = traderOf(player);
    // The caravan has to be sent before the trader's grade is reset below, because it travels with
    // the grade reached so far.
    const myCamel = caravanInfo(player, sendCaravan(player, trader.level));
    spendWalk(player);
    trader.level = 1;
    return { myCamel };
  },

  // ---- Robberies and pickups

  CmdSilkCamelListCSReqMsg(player) {
    checkOpen(player);
    const { world, role } = player;
    // An owner who can't be found counts as having power 0.
    const distance = ({ owner }: Caravan) =>
      Math.abs((world.findPlayer(owner)?.role.power ?? 0) - role.power);
    // `toSorted` works on a copy, so the array from `targetsOf` keeps its order.
    const near = targetsOf(player)
      .toSorted((one, other) => distance(one) - distance(other))
      .slice(0, nearest);
    const targets = world.random.pickInOrder(near, maxTargets);
    return { camel: targets.map(caravan => caravanInfo(player, caravan)) };
  },

  CmdSilkCamelChallengeCSReqMsg(player, { targetPlayerId, id }) {
    checkOpen(player);
    // With an id, `checkTarget` either returns the caravan or refuses with the exact reason.
    // Without one, the first target of the given owner is taken, and only this way can end in
    // `caravanGone`.
    const caravan = id
      ? checkTarget(player, id)
      : targetsOf(player).find(({ owner }) => owner === targetPlayerId);
    if (!caravan) return { status: caravanGone };
    // Checked after the target, so a caravan that is gone is reported even to a player without
    // robberies left.
    if (robberiesLeft(player) <= 0) refuse('拦截次数不足');
    tradeOf(player).robberies++;
    const report = rob(player, caravan, silk.at(player.world).season);
    return { report, status: 0, camel: caravanInfo(player, caravan) };
  },

  CmdSilkCamelBuyChallengeTimesReqMsg(player) {
    const state = tradeOf(player);
    // The increment comes first, so the number passed is that of the new purchase: with 2 bought
    // so far, it is 3.
    payForTime(player, eActivityCopyPrice.SILK_INTERCEPT, ++state.bought, '今天拦截次数已达上限');
    return { buyChallengeTimes: state.bought };
  },

  /** Picks up goods of robbed caravans. Ignores caravans that have arrived in the meantime. */
  CmdSilkPickupCSReqMsg(player, { camel }) {
    checkOpen(player);
    const { world } = player;
    const trader = traderOf(player);
    const ids = camel.map(({ id }) => id);
    // Filtering the road instead of the requested ids means that an id sent twice still counts
    // once.
    const found = road(world).caravans.filter(
      ({ id, owner, isRobbed }) =>
        ids.includes(id) && isRobbed && owner !== player.id && !trader.pickedUp.includes(id),
    );
    // An empty request gets an empty answer. A request with ids of which none qualifies is
    // refused, so that the client refreshes.
    if (!found.length) return ids.length ? refuse('商队已消失,请刷新') : { camel: [], reward: {} };
    const isThere = (id: number) => road(world).caravans.some(caravan => caravan.id === id);
    // Ids of caravans that have left the road are dropped, which keeps the list from growing
    // forever. The new ids must be in it before the answer is built, since `caravanInfo` derives
    // `pickup` from it.
    trader.pickedUp = [...trader.pickedUp.filter(isThere), ...found.map(({ id }) => id)];
    trader.pickups += found.length;
    const goods: Goods[] = lootFrom(roadSetting('pickUpReward'), silk.at(world).season);
    // Each caravan yields the same goods, so they are repeated and merged: three caravans with 100
    // gold each give one entry of 300.
    const reward = player.gain(mergeGoods(found.flatMap(() => goods)));
    addToLog(player, RoadEvent.pickedUp, `您拾取了${found.length}支商队遗落的货物`);
    return { camel: found.map(caravan => caravanInfo(player, caravan)), reward };
  },

  CmdSilkRecordListReqMsg(player) {
    const trader = traderOf(player);
    // Reading the list marks all notes as read. `afterRequest` then passes 0 to the badge.
    trader.unread = 0;
    return {
      record: trader.notes.map(({ event, text, time, link }) => ({
        refId: event,
        msg: text,
        time,
        extra: link && extension('CmdSilkRecordExtend', link),
      })),
    };
  },
});

function checkOpen(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.silkroad)) refuse('功能未开启');
}

/**
 * Finds a caravan that the player may rob, or refuses. One whose `end` equals the current second
 * has already arrived, even if it is still in the list. The returned object is the one on the
 * road, not a copy.
 */
function checkTarget(player: Player, id: number): Caravan {
  const { world } = player;
  const caravan = road(world).caravans.find(caravan => caravan.id === id);
  if (!caravan || caravan.end <= world.seconds) refuse('商队已消失,请刷新');
  if (caravan.owner === player.id) refuse('不能拦截自己的商队');
  if (caravan.guard === player.id) refuse('不能拦截自己护送的商队');
  if (caravan.isRobbed) refuse('商队已被他人拦截');
  if (isProtected(caravan, world.seconds)) refuse('骆驼处于保护时间');
  return caravan;
}

const ownOf = ({ world, id }: Player): Caravan[] => road(world).caravans.filter(({ owner }) => owner === id);

/**
 * Mixes two ways of counting: `walkTimes` is what is left, while `challengeTimes` is the number of
 * robberies already used.
 */
function traderInfo(player: Player): Body<CmdSilkPlayer> {
  const { robberies, bought, timesRobbed } = tradeOf(player);
  return {
    walkTimes: walksLeft(player),
    walkTimesLimit: roadSetting('walkTimesLimit'),
    walkTimeRecover: traderOf(player).recovered,
    challengeTimes: robberies,
    buyChallengeTimes: bought,
    beAttackTimes: timesRobbed,
    totalPickupTimes: traderOf(player).pickups,
  };
}

function nextCamel(player: Player): Body<CmdSilkMyCamel> {
  const luck = isLucky(player.world);
  return { level: traderOf(player).level, luck, luckEvent: luck };
}
