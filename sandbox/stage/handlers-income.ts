import { Currency } from '#app/enum/goods';
import { eActivityCopyPrice } from '#app/enum/shop';
import { incomePrivileges, incomeWithBonus } from '#app/game/stage/income/income-privileges';
import { CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { day, secondsPerHour } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openingTime } from '#sandbox/core/servers';
import { findRow, getRow, rows, settingOf } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { setBadge } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';
import { maxIntelligenceGain } from './campaign';

/** Seconds of idle income that a quick fight gives. */
const quickFight = 2 * secondsPerHour;
/** `type` in `gamePriceRef` for the quick fights that depend on the world level. */
const worldLevelPrices = 30;
/** Idle time in seconds after which a returning player is notified. */
const noticeDelay = secondsPerHour;
const incomeNotice = 'mainStage_reward';

/** Seconds of the current hour that had passed at the last collection. They count towards the next hourly goods. */
const partialHour = playerState('begunHour', () => ({ seconds: 0 }));
const quickFights = dailyState('quickFights', () => ({ free: 0, paid: 0, worldLevel: 0 }));

export default handlers({
  CmdMainRewardInfoReqMsg(player) {
    const time = idleSeconds(player);
    const earnings = earningsOf(player, time, partialHour(player).seconds);
    return { time, items: { tlCmdGoods: earnings.map(goods => ({ ...goods, id: 0 })) } };
  },

  CmdMainTakeRewardReqMsg(player) {
    const [time, begun] = [idleSeconds(player), partialHour(player)];
    const earnings = earningsOf(player, time, begun.seconds);
    if (!earnings.length) refuse('暂无可领取的收益');
    begun.seconds = (begun.seconds + time) % secondsPerHour;
    const startTimestamp = player.world.seconds;
    player.records.CmdMainStageVO.get().startTimestamp = startTimestamp;
    return { startTimestamp, items: giveIncome(player, earnings) };
  },

  /** Free quick fights are used before paid ones. */
  CmdFastMainReqMsg(player) {
    const today = quickFights(player);
    const items = quickEarnings(player);
    if (freeLeft(player) > 0) {
      today.free++;
    } else if (today.paid < systemEffect(player, 'fastOnHookBuyCount')) {
      payFor(player, eActivityCopyPrice.ON_HOOK_FAST, ++today.paid);
    } else {
      refuse('今日快速作战次数已用完');
    }
    return { items: giveIncome(player, items), ...quickFightCounts(player) };
  },

  CmdMainWorldLevelBuyCountReqMsg(player) {
    const today = quickFights(player);
    const items = quickEarnings(player);
    if (today.worldLevel >= worldLevelFights(player)) refuse('世界等级次数已用完');
    payFor(player, worldLevelPrices, ++today.worldLevel);
    countAction(player, 'CmdFastMainReqMsg');
    return { items: giveIncome(player, items), ...worldLevelCounts(player) };
  },

  CmdMainWorldInfoReqMsg: player => ({ ...worldLevelCounts(player), worldLevel: worldLevel(player) }),
});

export function quickFightCounts(player: Player) {
  const { free, paid } = quickFights(player);
  return { ...worldLevelCounts(player), freeFastMainCount: free, costFastMainCount: paid };
}

/** Depends on the player's level, which the income of a fight may raise. */
function worldLevelCounts(player: Player) {
  return {
    worldLevelFastMainCount: worldLevelFights(player),
    worldLevelFastMainBuyCount: quickFights(player).worldLevel,
  };
}

/** Shows or removes the notice about idle income. */
export function updateIncomeNotice(player: Player): void {
  const isWaiting = idleSeconds(player) >= noticeDelay && earningsOf(player, noticeDelay).length > 0;
  const { refId } = getRow('tipsRef', incomeNotice, 'key');
  if (isWaiting) player.records.CmdTipsVO.put({ refId });
  else player.records.CmdTipsVO.delete(refId);
}

export function afterRequest(player: Player): void {
  const isWorthIt = earningsOf(player, quickFight).length > 0;
  setBadge(player, CmdRedPointType.mainstage_fast, isWorthIt ? freeLeft(player) : 0);
}

// ---- Idle income

/** Seconds of idle time, up to the maximum. */
function idleSeconds(player: Player): number {
  const { startTimestamp } = player.records.CmdMainStageVO.get();
  const maxSeconds = marchSetting('onHookMaxSeconds') + systemEffect(player, 'onHookTimeBuff');
  return Math.min(player.world.seconds - startTimestamp, maxSeconds);
}

/** The income of the highest stage won: some goods at a short interval, others each full hour. */
function earningsOf(player: Player, seconds: number, begun = 0): Goods[] {
  const { currentStageId } = player.records.CmdMainStageVO.get();
  const { onHookBaseReward = [], dropList = [] } = findRow('stageRef_1', currentStageId, 'stageRefId') ?? {};
  const times = (goods: Goods[], count: number) =>
    goods.map(({ refId, number }) => ({ refId, number: number * Math.floor(count) }));
  return [
    ...times(onHookBaseReward, seconds / marchSetting('onHookBaseRewardInterval')).map(goods =>
      withBonus(player, goods),
    ),
    ...times(dropList, (begun + seconds) / secondsPerHour),
  ].filter(({ number }) => number > 0);
}

function withBonus(player: Player, { refId, number }: Goods): Goods {
  const privilege = incomePrivileges[refId];
  return { refId, number: incomeWithBonus(number, privilege ? systemEffect(player, privilege) : 0) };
}

/** Gives the player the income. Intelligence above the maximum is lost. */
function giveIncome(player: Player, earnings: readonly Goods[]): ReturnType<Player['gain']> {
  const room = maxIntelligenceGain(player);
  const kept = earnings.map(({ refId, number }) => ({
    refId,
    number: refId === Currency.intelligence ? Math.min(number, room) : number,
  }));
  return player.gain(kept.filter(({ number }) => number > 0));
}

function marchSetting(key: 'onHookMaxSeconds' | 'onHookBaseRewardInterval'): number {
  return Number(settingOf('mainStageConfigRef', key));
}

// ---- Quick fights

/** The goods of a quick fight. Refuses the request before the first victory, when there are none. */
function quickEarnings(player: Player): Goods[] {
  const earnings = earningsOf(player, quickFight);
  if (!earnings.length) refuse('通关第1关后可快速作战');
  return earnings;
}

function freeLeft(player: Player): number {
  return Math.max(systemEffect(player, 'fastOnHookFreeCount') - quickFights(player).free, 0);
}

/** The world level, which rises with the server's age. Players below it get additional quick fights. */
function worldLevel(player: Player): number {
  const age = player.world.now - openingTime(player.world, player.serverId);
  return 20 + 2 * Math.floor(age / day);
}

function worldLevelFights(player: Player): number {
  return Math.max(Math.ceil((worldLevel(player) - player.role.level) / 5), 0);
}

/** Pays the price of the nth purchase today. The last price applies to all later ones. */
function payFor(player: Player, type: number, time: number): void {
  const prices = rows('gamePriceRef').where('type', type)?.rows ?? [];
  player.pay((prices.find(price => price.time === time) ?? prices.at(-1))?.cost ?? []);
}
