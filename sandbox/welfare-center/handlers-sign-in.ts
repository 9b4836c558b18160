import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openingTime } from '#sandbox/core/servers';
import { getRow, rows } from '#sandbox/core/tables';
import { isButtonHidden } from '#sandbox/events/displays';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { hasPaidOn } from '#sandbox/recharge/orders';
import { setBadge } from '#sandbox/red-dot/badges';
import { type Claimables, dailyRewards } from '#sandbox/task/progress';

interface Calendar {
  /** Number of the month, or start of the event. */
  period: number;
  signed: number[];
  chests: number[];
  /** The last day with a sign-in, in milliseconds, and whether its gift was claimed twice. */
  lastDay: number;
  isDoubled: boolean;
}

const { signNormal, signSummom } = WelfareCenterDailySignType;
/** Types of sign-in requests. */
const [sign, signAgain] = [1, 3];
/** Status of today's second gift: available, claimed, or locked until the player pays for something. */
const [open, taken, unpaid] = [1, 2, 3];

/** First day after the server's opening on which sign-ins give draws, and number of such days. */
const drawDays = { first: 7, count: 20 };

const calendars = playerState('monthSignIn', () => ({}) as Record<number, Calendar | undefined>);

/**
 * The period in which sign-ins give draws, in milliseconds. `undefined` outside of it, and as long as the player
 * doesn't have its button: then the monthly calendar is used.
 */
export function drawSignIn(player: Player): { start: number; end: number } | undefined {
  const { world, serverId } = player;
  if (isButtonHidden(player, 'QIAN_DAO_SONG_QIAN_CHONG')) return undefined;
  const start = TimeUtil.getNowDayZero(openingTime(world, serverId)) + drawDays.first * day;
  const end = start + drawDays.count * day;
  return start <= world.now && world.now < end ? { start, end } : undefined;
}

export default handlers({
  CmdMonthSigninInfoReqMsg(player, { signType }) {
    const { signed, chests } = calendarOf(player, signType);
    return {
      ...statusOf(player, signType),
      rotation: 1,
      rewardRefIds: chests,
      signInRefIds: signed,
      currRefId: currentDay(player, signType).refId,
    };
  },

  CmdMonthSigninReqMsg(player, { type, refId, signType }) {
    const calendar = calendarOf(player, signType);
    const { signInStatus, extSignInStatus } = statusOf(player, signType);
    const row = currentDay(player, signType);
    if (row.refId !== refId) refuse('签到日期错误');
    if (type === signAgain) {
      if (!signInStatus) refuse('请先签到');
      if (extSignInStatus === unpaid) refuse('今日尚未充值');
      if (extSignInStatus === taken) refuse('今日奖励已领完');
      calendar.isDoubled = true;
    } else if (type === sign && !signInStatus) {
      calendar.signed.push(refId);
      calendar.lastDay = player.world.today;
      calendar.isDoubled = false;
    } else {
      refuse('今日已签到');
    }
    return {
      ...statusOf(player, signType),
      signInRefIds: calendar.signed,
      reward: player.gain(row.reward),
    };
  },

  CmdMonthSigninDaysRewardReqMsg(player, { refId, signType }) {
    const chest = getRow('monthSigninCumulativeRef', refId);
    const calendar = calendarOf(player, signType);
    if (calendar.chests.includes(refId)) refuse('已领取');
    if (!claimableChests(calendar, signType).includes(chest)) refuse('累计签到天数不足');
    calendar.chests.push(refId);
    player.gain(chest.cumulativeReward);
    return { refId, type: signType };
  },
});

/** The second gift of a day on which the player has signed in and paid. */
export const claimables: Claimables = {
  secondSignIn: {
    ...dailyRewards,
    rewards(player) {
      const { signInStatus, extSignInStatus } = statusOf(player, signNormal);
      return signInStatus && extSignInStatus === open ? currentDay(player, signNormal).reward : [];
    },
  },
};

export function afterRequest(player: Player): void {
  for (const signType of [signNormal, signSummom]) sendChests(player, signType);
  light(player);
}

/** Sends unclaimed chests of an expired calendar by mail. */
function sendChests(player: Player, signType: number): void {
  const last = calendars(player)[signType];
  if (!last || last.period === currentPeriod(player, signType)) return;
  const rewards = claimableChests(last, signType).flatMap(({ cumulativeReward }) => cumulativeReward);
  delete calendars(player)[signType];
  sendUnclaimedRewards(player, signType === signNormal ? '每日签到' : '签到送千抽', rewards, '累计奖励');
}

/** Updates the badges. Only one of the two calendars is available at a time. */
function light(player: Player): void {
  const current = drawSignIn(player) ? signSummom : signNormal;
  for (const [subType, signType] of [signNormal, signSummom].entries()) {
    const number = signType === current ? countGifts(player, signType) : 0;
    setBadge(player, CmdRedPointType.welfare_monthsignin, number, subType);
  }
}

function countGifts(player: Player, signType: number): number {
  const { signInStatus, extSignInStatus } = statusOf(player, signType);
  const waits = !signInStatus || extSignInStatus === open;
  return Number(waits) + claimableChests(calendarOf(player, signType), signType).length;
}

function calendarOf(player: Player, signType: number): Calendar {
  const period = currentPeriod(player, signType) ?? refuse('活动已结束');
  // The first request of a month may ask for the calendar, so don't wait for `afterRequest`.
  sendChests(player, signType);
  const all = calendars(player);
  all[signType] ??= { period, signed: [], chests: [], lastDay: 0, isDoubled: false };
  return all[signType];
}

/** The calendar's current period. `undefined` if it isn't available. */
function currentPeriod(player: Player, signType: number): number | undefined {
  if (signType === signSummom) return drawSignIn(player)?.start;
  const { year, month } = TimeUtil.time2Date(player.world.now);
  return year * 12 + month;
}

function statusOf(player: Player, signType: number) {
  const { lastDay, isDoubled } = calendarOf(player, signType);
  const signInStatus = lastDay === player.world.today;
  const isOver = signType === signSummom || (signInStatus && isDoubled);
  return {
    signInStatus,
    extSignInStatus: isOver ? taken : hasPaidOn(player, player.world.today) ? open : unpaid,
  };
}

/** Today's gift: the next one in the list, regardless of the date. */
function currentDay(player: Player, signType: number): RefRow<'monthSigninRef'> {
  const { rows: days } = rows('monthSigninRef').where('type', signType) ?? refuse('配置不存在');
  const { signed } = calendarOf(player, signType);
  const { signInStatus } = statusOf(player, signType);
  return days[signed.length - Number(signInStatus)];
}

function claimableChests(
  { signed, chests }: Calendar,
  signType: number,
): RefRow<'monthSigninCumulativeRef'>[] {
  return rows('monthSigninCumulativeRef').rows.filter(
    ({ refId, type, cumulativeAttendance }) =>
      type === signType && cumulativeAttendance <= signed.length && !chests.includes(refId),
  );
}
