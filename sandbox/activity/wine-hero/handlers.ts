/*
 * Runs a recurring activity in which players reach reward tiers by spirit points from daily tasks
 * and by payments. The run's times follow from the server's opening day and the calendar, while
 * each player's state keeps the run that was last seen. `renew` compares the two after requests
 * and before state is read or rewards are claimed. When they differ, it settles the old run by
 * mail and starts afresh.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { openingTime } from '#sandbox/core/servers';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { isButtonHidden } from '#sandbox/events/displays';
import { manualRunTime, timeAt } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsBetween } from '#sandbox/task/actions';
import { takeExpiredRewards } from '#sandbox/task/expired-rewards';
import { everyDay, type TaskLists } from '#sandbox/task/progress';
import { achievedTasks } from '#sandbox/task/tasks';

const spirit = 1_500_060;
const { refId: wineTasks } = getRow('taskTypeRef', 'BoilWineHero', 'key');

/** The player's latest run, in milliseconds, and the ids of its claimed rewards. */
const feast = playerState('wineHero', () => ({ start: 0, end: 0, taken: [] as number[] }));

export const displays: Displays = {
  WineHero(player) {
    const time = timeOf(player);
    return time && { endTime: time.end / 1000 };
  },
};

export const taskLists: TaskLists = {
  [wineTasks]: {
    cycle: everyDay,
    expiryMail: false,
    // A hidden button closes the tasks too, even during a run.
    isOpen: player => !!timeOf(player) && !isButtonHidden(player, 'WineHero'),
    info(player) {
      // Must come first: the payments and claimed ids below are read from the stored run, which
      // may be an old one.
      renew(player);
      const { end, taken } = feast(player);
      // Claimed ids of both tables are kept in one list, so an id must not occur in both.
      const had = (tiers: readonly Tier[]) =>
        tiers.filter(({ id }) => taken.includes(id)).map(({ id }) => ({ id }));
      return {
        endTime: end / 1000,
        activePoints: player.count(spirit),
        rechargeNum: paymentsOf(player),
        haughtinesState: had(spiritTiers()),
        rechargeState: had(rechargeTiers()),
      };
    },
  },
};

export default handlers({
  /** Claims rewards for payments and for spirit points. */
  CmdTaskBoilWineRechargeReqMsg(player, { id }) {
    renew(player);
    const { taken } = feast(player);
    if (taken.includes(id)) refuse('奖励已领取');
    // Searches both kinds of tiers at once, as the request only contains an id.
    const tier = reached(player).find(tier => tier.id === id) ?? refuse('未达到领取条件');
    taken.push(id);
    return { reward: player.gain(tier.reward) };
  },
});

export const afterRequest = renew;

/** Switches to the current run. Mails the unclaimed rewards of the previous one. */
function renew(player: Player): void {
  const state = feast(player);
  // Between runs both are 0. That differs from the stored start as well, so a run is settled as
  // soon as it is over and not only when the next one begins.
  const { start = 0, end = 0 } = timeOf(player) ?? {};
  // Tasks completed on earlier days still give their spirit points.
  player.gain(takeExpiredRewards(player, wineTasks));
  if (state.start !== start) {
    // Has to happen before the state is replaced and the points are removed, as both decide which
    // tiers were reached. For a new player, the stored run is empty.
    const goods = unclaimedTiers(player).flatMap(({ reward }) => reward);
    if (goods.length) {
      const content = '主公亲启：<br/>酒已温罢，英雄论毕。主公尚有奖励未领，现随信奉上。';
      sendMail(player, { title: '煮酒论英雄：未领奖励', content, goods, sent: state.end / 1000 });
    }
    // Leftover points are taken away, so that the next run starts from zero.
    player.pay({ refId: spirit, number: player.count(spirit) });
    Object.assign(state, { start, end, taken: [] });
  }
  setBadge(player, CmdRedPointType.boil_wine_hero, unclaimedTiers(player).length);
  setBadge(player, CmdRedPointType.boil_wine_hero, achievedTasks(player, wineTasks).length, 1);
}

/**
 * Returns the current run on the player's server, or `undefined`. Possible runs follow each other from a few days after
 * the server's opening. The calendar selects one of four.
 */
function timeOf({ world, serverId }: Player): { start: number; end: number } | undefined {
  // With an opening day of 8 and a period of 7, the first run starts 7 days after the server's
  // opening. 16 days after the opening, `past` is floor((16 - 7) / 7) = 1, and the run began on
  // day 14, counted from 0.
  const setting = settingsOf('taskConfigRef');
  const first = openingTime(world, serverId) + (setting('boilWineHeroOpenDay') - 1) * day;
  const length = setting('boilWineHeroPeriod') * day;
  const past = Math.floor((world.today - first) / length);
  const start = first + past * length;
  // Only matters as a yes or no: the run keeps the times calculated here, even if it was started
  // manually.
  const hasTurn = manualRunTime(world, 'WineHero') ?? timeAt(start / 1000, scheduleOf('WineHero'));
  // Before the first run, `past` is negative.
  return past >= 0 && hasTurn ? { start, end: start + length } : undefined;
}

// ---- Rewards

interface Tier {
  id: number;
  /**
   * The least number of spirit points, or of tenths of a yuan, depending on the table.
   */
  value: number;
  reward: readonly Goods[];
}

const spiritTiers = (): readonly Tier[] => rows('taskBoilWineHeroRewardRef').rows;
const rechargeTiers = (): readonly Tier[] => rows('taskBoilWineHeroRechargeRef').rows;

function reached(player: Player): Tier[] {
  const [points, paid] = [player.count(spirit), paymentsOf(player)];
  return [
    ...spiritTiers().filter(({ value }) => points >= value),
    ...rechargeTiers().filter(({ value }) => paid >= value),
  ];
}

const unclaimedTiers = (player: Player): Tier[] =>
  reached(player).filter(({ id }) => !feast(player).taken.includes(id));

/** Returns the payments during the run, in tenths of a yuan. */
function paymentsOf(player: Player): number {
  // Uses the stored run rather than the current one, so that `renew` can still count the payments
  // of a run that has ended.
  const { start, end } = feast(player);
  return actionsBetween(player, 'recharge', start, end);
}
