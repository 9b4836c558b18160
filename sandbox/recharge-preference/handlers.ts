/*
 * Opens two kinds of offers, a display and task lists for the first days of a new player. All of
 * them depend on `isOpen`, which compares the world's time with a period that starts on the day of
 * registration. Within it, `roundOf` splits the time into rounds of equal length, and the task
 * lists also wait for the button to appear.
 */
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { type OfferKinds, offersOfKind, type Round } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { isButtonHidden } from '#sandbox/events/displays';
import { setBadge } from '#sandbox/red-dot/badges';
import { everyDay, type TaskList, type TaskLists } from '#sandbox/task/progress';

const { ServerOpenPreference, ServerOpenSeckill } = RechargeType;

/** Number of days after registration in which the offers are available. */
const openDays = 14;
const bundle = 10_010_104;

/** Times in seconds. */
const firstDay = ({ role }: Player): number => TimeUtil.getNowDayZero(Number(role.registerTime)) / 1000;
const lastMoment = (player: Player): number => firstDay(player) + openDays * secondsPerDay;
/**
 * The end is exclusive: at the last moment itself the offers are already closed.
 */
const isOpen = (player: Player): boolean => player.world.seconds < lastMoment(player);

/** The current round of offers. Rounds repeat until the offers end. */
function roundOf(player: Player, days: number, rounds: number): Round | undefined {
  if (!isOpen(player)) return undefined;
  const first = firstDay(player);
  // With rounds of 1 day, 7 different rounds and 8.5 days gone, `number` is 8: round 1 + 8 % 7 =
  // 2, which starts 8 days after the first day and ends a day later.
  const number = Math.floor((player.world.seconds - first) / (days * secondsPerDay));
  const start = first + number * days * secondsPerDay;
  return { round: 1 + (number % rounds), start, end: start + days * secondsPerDay };
}

/**
 * The highest round in the table, after which the rounds start over. Rows without a round count as
 * round 1.
 */
const marketRounds = Math.max(...rows('rechargeTypeRef_901').rows.map(({ round = 1 }) => round));

/** Refuses to show offers that are over, so that the client closes their screen. */
function info(player: Player) {
  return isOpen(player) ? {} : refuse('活动已结束');
}

export const offers: OfferKinds = {
  [ServerOpenPreference]: { info, round: player => roundOf(player, 1, marketRounds) },
  [ServerOpenSeckill]: {
    info,
    // There is only one set of offers, so the second week is round 1 again, but with a later start
    // and end.
    round: player => roundOf(player, 7, 1),
    // The bundle and the single packs exclude each other. Anything bought locks the bundle,
    // including the bundle itself; a single pack is locked only by the bundle, so several single
    // packs can be bought.
    lock(player, { refId }) {
      const bought = offersOfKind(player, ServerOpenSeckill).bought();
      if (refId === bundle) return bought.length ? '已单独购买礼包' : undefined;
      return bought.some(bag => bag.refId === bundle) ? '已购买该礼包' : undefined;
    },
  },
};

export const displays: Displays = {
  RECHARGE_PREFERENCE: player => (isOpen(player) ? { endTime: lastMoment(player) } : undefined),
};

/** Returns whether the tasks count. They don't before the button appears. */
const hasTasks = (player: Player): boolean =>
  isOpen(player) && !isButtonHidden(player, 'RECHARGE_PREFERENCE');

const whileOpen = (event: string): TaskList => ({
  isOpen: hasTasks,
  expiryMail: { event },
  cycle(player) {
    // Cycles are in milliseconds, unlike the other times here. Once the offers are over, the start
    // equals the end, which makes the period empty.
    const end = lastMoment(player) * 1000;
    return { start: isOpen(player) ? firstDay(player) * 1000 : end, end };
  },
});

export const taskLists: TaskLists = {
  [TaskShowType.SecondsKillWelfare]: {
    isOpen: hasTasks,
    cycle: everyDay,
    expiryMail: { event: '秒杀福利', what: '昨日任务' },
  },
  [TaskShowType.HayFirst]: whileOpen('粮草先行'),
  [TaskShowType.ManyArmy]: whileOpen('兵多将广'),
};

export function afterRequest(player: Player): void {
  const gifts = offersOfKind(player, ServerOpenPreference).countFree();
  setBadge(player, CmdRedPointType.server_open_preference, gifts);
}
