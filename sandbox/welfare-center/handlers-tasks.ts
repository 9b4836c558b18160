/*
 * Connects the rotating kinds of tasks with their task lists and rankings. Scores aren't stored: a
 * player's is counted from logged actions within a period, a bot's is computed from its account.
 * Thus a finished period can still be ranked later, which `afterRequest` uses to mail rewards for
 * the periods a player hasn't settled yet.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { TaskShowType } from '#app/enum/task';
import { tierOf } from '#app/utils/tier-of';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { type Rankings, rankOf } from '#sandbox/people/rankings';
import { actionsBetween } from '#sandbox/task/actions';
import type { TaskList, TaskLists } from '#sandbox/task/progress';
import { currentPeriod, nextPeriodOf, periodAt, type TaskPeriod } from './periods';

/** Action that counts for the ranking of each kind of tasks. */
const actions: Readonly<Record<number, string>> = {
  [TaskShowType.BattleStage]: 'CmdFastMainReqMsg',
  [TaskShowType.DianJin]: 'CmdPlayerPurchaseGoldReqMsg',
  [TaskShowType.Adventure]: 'CmdVoyageAcceptedReqMsg',
  [TaskShowType.Expedition]: `battle ${enumBattleType.expedition}`,
};

const maxPerDay = 9;

const rotatingTasks = (kind: TaskShowType): TaskList => ({
  cycle: player => nextPeriodOf(player, kind),
  expiryMail: { event: '豪礼任务' },
});

export const taskLists: TaskLists = {
  [TaskShowType.BattleStage]: rotatingTasks(TaskShowType.BattleStage),
  [TaskShowType.DianJin]: rotatingTasks(TaskShowType.DianJin),
  [TaskShowType.Adventure]: rotatingTasks(TaskShowType.Adventure),
  [TaskShowType.Expedition]: rotatingTasks(TaskShowType.Expedition),
};

/**
 * If the kind isn't active, this is a future period, in which bots score 0.
 */
const scoreNow = (kind: TaskShowType) => (player: Player) => scoreIn(player, nextPeriodOf(player, kind));

export const rankings: Rankings = {
  FastOnHook: scoreNow(TaskShowType.BattleStage),
  PurchaseGold: scoreNow(TaskShowType.DianJin),
  Gods: scoreNow(TaskShowType.Adventure),
  Expedition: scoreNow(TaskShowType.Expedition),
};

function scoreIn(player: Player, turn: TaskPeriod): number {
  if (isBot(player)) return scoreOfBot(player, turn);
  const action = actions[turn.kind];
  return actionsBetween(player, action, turn.start, turn.end);
}

/** Score of a bot, who does a different number of actions each day. */
function scoreOfBot({ accountId, world }: Player, { number, start, end }: TaskPeriod): number {
  // A day counts as soon as it has begun. The limit at `end` keeps the score of a finished period
  // fixed, and a future period gives a negative number, so the loop doesn't run.
  const days = Math.ceil((Math.min(world.now, end) - start) / day);
  const habit = Math.floor(-accountId / maxPerDay);
  let score = 0;
  // Nothing is random, so each call gives the same score. In period 4, account -20 has habit 2 and
  // starts from 20 + 140 = 160: its first three days give 7, 0 and 2. The loop's `day` hides the
  // imported duration.
  for (let day = 0; day < days; day++) score += (number * 5 - accountId * 7 + day * habit) % maxPerDay;
  return score;
}

const settled = playerState('welfareRankings', () => ({ nextTurn: 0 }));

/** Sends the rewards of finished rankings. */
export function afterRequest(player: Player): void {
  const state = settled(player);
  const { number } = currentPeriod(player);
  // The running period is left out. The counter moves on before the reward is sent, so each period
  // is handled once, even after a long absence.
  while (state.nextTurn < number) reward(player, periodAt(player, state.nextTurn++));
}

function reward(player: Player, turn: TaskPeriod): void {
  // Without a score there is no reward, whatever the place would be.
  if (!scoreIn(player, turn)) return;
  const place = rankOf(player, other => scoreIn(other, turn));
  const prize = tierOf(rows('proudGiftConfigRef').rows, place);
  if (!prize) return;
  sendMail(player, {
    title: '豪礼排行奖励',
    content: `主公在上期豪礼排行中名列第${place}名，特奉上排行奖励。`,
    goods: prize.reward,
    sent: turn.end / 1000,
  });
}
