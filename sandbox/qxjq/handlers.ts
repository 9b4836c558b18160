/*
 * Runs a levelling pass over back-to-back seasons of 28 days. Tasks yield points, `climb` turns
 * the points into levels, and `raise` mails the rewards of levels not yet paid. Requests for
 * information and `afterRequest` both go through `climb`, which also closes the old season when a
 * new one has begun. The pass is sold as an offer, and its purchase unlocks a second row of
 * rewards.
 */
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { risePoints } from '#ref/shared/qxjq-goods';
import { day, week } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { isButtonHidden } from '#sandbox/events/displays';
import { timeOf } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { setBadge } from '#sandbox/red-dot/badges';
import { takeExpiredRewards } from '#sandbox/task/expired-rewards';
import { everyDay, type TaskList, type TaskLists } from '#sandbox/task/progress';
import { achievedTasks } from '#sandbox/task/tasks';

const pass = 'RiseOfHero';
const seasonDays = 28;
const lists = [TaskShowType.QXJQ_Day, TaskShowType.QXJQ_Week, TaskShowType.QXJQ_Final];

/** The current season, in milliseconds. Seasons follow each other without a break. */
function seasonOf(world: World): { round: number; start: number; end: number } {
  const { start, end } = timeOf(world, { days: seasonDays })!;
  // Consecutive seasons get consecutive numbers. Rounding absorbs a start that isn't an exact
  // multiple of 28 days, such as one shifted by a time zone.
  const number = Math.round((start * 1000) / day / seasonDays);
  const { length } = rows('riseOfHeroRef').rows;
  // Rounds repeat once the table is used up: with 3 rows, season number 7 gives 7 % 3 + 1 = 2.
  return { round: (number % length) + 1, start: start * 1000, end: end * 1000 };
}

const everySeason: TaskList['cycle'] = ({ world }) => seasonOf(world);

/** Weeks are counted from the start of the season. */
const everyWeek: TaskList['cycle'] = ({ world }) => {
  const { start: begin } = seasonOf(world);
  // Ten days into the season, floor(10 / 7) = 1, so the week runs from day 7 to day 14. Four such
  // weeks fill a season exactly.
  const start = begin + Math.floor((world.now - begin) / week) * week;
  return { start, end: start + week };
};

const isOpen = (player: Player): boolean => !isButtonHidden(player, 'qunXiongJueQi');

export const displays: Displays = {
  qunXiongJueQi: ({ world }) => ({ endTime: seasonOf(world).end / 1000 }),
};

/**
 * No mail for expired tasks, because `climb` collects their rewards itself.
 */
export const taskLists: TaskLists = {
  [TaskShowType.QXJQ_Day]: { isOpen, cycle: everyDay, expiryMail: false },
  [TaskShowType.QXJQ_Week]: { isOpen, cycle: everyWeek, expiryMail: false },
  [TaskShowType.QXJQ_Final]: { isOpen, cycle: everySeason, expiryMail: false },
};

export const offers: OfferKinds = {
  [pass]: {
    round({ world }) {
      const { round, start, end } = seasonOf(world);
      // Offers take seconds, while `seasonOf` gives milliseconds.
      return { round, start: start / 1000, end: end / 1000 };
    },
    // The client displays the goods itself when the pass is unlocked.
    goods: () => [],
    // Gives only the goods of the purchase. The pass itself is unlocked in `climb`, which looks
    // for a bought offer.
    sold: (player, { reward }) => void player.gain(reward),
  },
};

// ---- Levels

interface Climb {
  /** Start of the season in milliseconds. */
  season: number;
  /**
   * Kept in the state so that the levels of a past season can still be paid from that season's
   * rows.
   */
  round: number;
  level: number;
  /** Number of levels whose rewards were sent: the free ones, and those of the pass. */
  paid: number;
  paidHigh: number;
  isUnlocked: boolean;
}

const climbs = playerState('riseOfHeroes', (): Climb => {
  // Season 0 means that the player has not climbed yet, so there is nothing to close.
  return { season: 0, round: 1, level: 0, paid: 0, paidHigh: 0, isUnlocked: false };
});

/** Reward of a level, from 1. The last row repeats for all higher levels. */
function levelRow(round: number, level: number): RefRow<'taskRiseOfHeroRewardRef'> {
  const { rewardIds } = getRow('riseOfHeroRef', round);
  return getRow('taskRiseOfHeroRewardRef', rewardIds[level - 1] ?? rewardIds.at(-1)!, 'id');
}

/** Updates the player's level and sends its rewards. In a new season, it starts again from 0. */
function climb(player: Player): Climb {
  const state = climbs(player);
  const { round, start } = seasonOf(player.world);
  // Unclaimed points of expired tasks still count, even for the previous season.
  const expired = mergeGoods(lists.flatMap(list => takeExpiredRewards(player, list)));
  if (expired.length) player.gain(expired);
  if (state.season !== start) {
    // Settles the old season with its own round and unlock state, before both are replaced. The
    // expired points must have been added by now to count towards it.
    if (state.season) raise(player, state);
    // Points that didn't reach another level are removed and don't carry over.
    const number = player.count(risePoints);
    if (number) player.pay({ refId: risePoints, number });
    Object.assign(state, { season: start, round, level: 0, paid: 0, paidHigh: 0 });
  }
  // Read after the old season is settled, since a purchase belongs to the round in which it was
  // made.
  state.isUnlocked = offersOfKind(player, pass).bought().length > 0;
  raise(player, state);
  return state;
}

function raise(player: Player, state: Climb): void {
  const { round } = state;
  // Each level uses up its points, so the player's count is the progress towards the next one. If
  // two levels cost 100 each and the third 100 too, 250 points give two levels and leave 50.
  for (let needed = 0; ; state.level++) {
    needed = levelRow(round, state.level + 1).value;
    if (player.count(risePoints) < needed) break;
    player.pay({ refId: risePoints, number: needed });
  }
  const rewards: Goods[] = [];
  // `paid` moves up with each reward added, so a later call doesn't send the same level again.
  while (state.paid < state.level) rewards.push(...levelRow(round, ++state.paid).reward);
  // A pass bought at level 5 pays its rewards for levels 1 to 5 at once, as `paidHigh` is still 0.
  while (state.isUnlocked && state.paidHigh < state.level) {
    rewards.push(...levelRow(round, ++state.paidHigh).wanghouReward);
  }
  if (!rewards.length) return;
  sendMail(player, {
    title: `群雄崛起：${state.level}级`,
    content: `主公的崛起等级已达${state.level}级，所得奖励随信奉上。`,
    goods: mergeGoods(rewards),
  });
}

export function afterRequest(player: Player): void {
  if (!isOpen(player)) return;
  // Comes before counting, so that rewards of expired tasks are already taken.
  climb(player);
  const waiting = lists.flatMap(list => achievedTasks(player, list));
  setBadge(player, CmdRedPointType.rise_of_hero, waiting.length);
}

export default handlers({
  CmdRiseOfHeroInfoReqMsg(player) {
    if (!isOpen(player)) refuse('活动未开启');
    // Climbing first makes the level and the remaining points below current.
    const { level, paid, paidHigh, isUnlocked } = climb(player);
    const { round, start, end } = seasonOf(player.world);
    const { rewardIds } = getRow('riseOfHeroRef', round);
    // Times stay in milliseconds here. A level counts as paid when its index is below the counter:
    // with `paid` at 2, levels 1 and 2 have status 1. Levels past the end of the list aren't
    // reported one by one.
    return {
      round,
      startTime: start,
      endTime: end,
      level,
      score: player.count(risePoints),
      unlock: Number(isUnlocked),
      levelInfo: rewardIds.map((_id, index) => ({
        level: index + 1,
        generalStatus: Number(index < paid),
        wanghouStatus: Number(index < paidHigh),
      })),
    };
  },
});
