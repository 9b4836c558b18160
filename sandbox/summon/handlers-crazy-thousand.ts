import { Currency } from '#app/enum/goods';
import { crazyThousandPoolId } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingsOf } from '#sandbox/core/tables';
import { drawFrom, toDrawnItem } from '#sandbox/economy/draws';
import { hasRoom } from '#sandbox/economy/goods';
import type { Displays } from '#sandbox/events/activities';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { setBadge } from '#sandbox/red-dot/badges';

/** Heroes with fewer stars are converted into souls. */
const starsToJoin = 4;
const souls: Goods = { refId: Currency.heroSouls, number: 10 };

interface Period {
  round: number;
  times: number;
  /** The saved heroes of each queue. Unsaved queues are empty. */
  queues: Goods[][];
  taken: number[];
  /** The last draw, if it hasn't been saved to its queue. */
  pending?: { index: number; drawn: Goods[] };
}

const events = playerState('crazyThousand', () => ({ begin: 0, period: undefined as Period | undefined }));

const setting = settingsOf('poolConfigRef');

export const displays: Displays = {
  SUMMON_CRAZY_THOUSAND: player => (current(player) ? { endTime: endOf(player, days().length) } : undefined),
};

export default handlers({
  CmdSummonCrazyThousandInfoReqMsg(player) {
    const { round, times, queues, taken, pending } = running(player);
    return {
      group: queues.map(tlCmdGoods => ({ tlCmdGoods })),
      times,
      round,
      leftTime: Math.ceil(endOf(player, round) - player.world.seconds),
      takeIndex: taken,
      item: pending?.drawn.map(toDrawnItem),
      index: pending?.index,
    };
  },

  CmdSummonCrazyThousandSaveReqMsg(player, { index }) {
    const period = running(player);
    const { pending, queues } = period;
    if (!pending || pending.index !== index) refuse('没有可选定的武将');
    queues[pending.index - 1] = pending.drawn;
    period.pending = undefined;
    return { group: { tlCmdGoods: pending.drawn } };
  },

  CmdSummonCrazyThousandTakeReqMsg(player, { index }) {
    const period = running(player);
    const { queues, taken, round } = period;
    if (taken.length) refuse('已领取');
    const chosen = [...new Set(index)];
    if (chosen.length !== maxQueues(round)) refuse(`请选择${maxQueues(round)}组奖励`);
    const reward = chosen.flatMap(queue =>
      queues[queue - 1]?.length ? queues[queue - 1] : refuse('奖励为空'),
    );
    const joining = reward.filter(joins);
    if (!hasRoom(player, joining)) refuse('武将格子不足');
    taken.push(...chosen);
    period.pending = undefined;
    const left = reward.length - joining.length;
    player.gain(joining);
    return { reward: { tlCmdGoods: reward }, resolveReward: left ? player.gain(souls, left) : undefined };
  },
});

/** Draws ten heroes for a queue without saved heroes. They replace the last unsaved draw. */
export function drawForQueue(player: Player, index = 0) {
  const period = running(player);
  if (period.taken.length || !period.queues[index - 1]) refuse('该队列不可抽取');
  if (period.queues[index - 1].length) refuse('该队列已选定武将');
  if (period.times < 10) refuse('抽卡次数不足');
  // Keep enough draws for the number of queues that the player has to choose.
  const filled = period.queues.filter(heroes => heroes.length).length;
  if (filled + period.times / 10 < maxQueues(period.round)) refuse('剩余次数须留给其他队列');
  period.times -= 10;
  period.pending = { index, drawn: Array.from({ length: 10 }, () => drawFrom(player, crazyThousandPoolId)) };
  return period.pending.drawn.map(toDrawnItem);
}

/** Lights the badge until the player has claimed the period's heroes. */
export function afterRequest(player: Player): void {
  const period = current(player);
  setBadge(player, CmdRedPointType.summon_crazy_thousand, period && !period.taken.length ? 1 : 0);
}

const starsOf = ({ refId }: Goods): number => getRow('monsterRef', refId).initialStar;
const joins = (hero: Goods): boolean => starsOf(hero) >= starsToJoin;

/** Sends the best queues by mail if the player hasn't claimed any. An unsaved draw counts as saved. */
function sendBest(player: Player, { round, queues, taken, pending }: Period): void {
  if (taken.length) return;
  const drawn = pending ? queues.with(pending.index - 1, pending.drawn) : queues;
  const worthOf = (queue: Goods[]) => queue.reduce((sum, hero) => sum + 10 ** starsOf(hero), 0);
  const heroes = drawn
    .toSorted((a, b) => worthOf(b) - worthOf(a))
    .slice(0, maxQueues(round))
    .flat();
  const joining = heroes.filter(joins);
  const left = { ...souls, number: souls.number * (heroes.length - joining.length) };
  sendUnclaimedRewards(player, '疯狂千抽', left.number ? [...joining, left] : joining, `第${round}轮`);
}

/** Number of queues that the player can claim in a period. */
const maxQueues = (round: number) => (round === 1 ? 1 : 2);

/** Length of each period in days. */
const days = (): number[] => setting('crazyThousandDays');

/** End of a period in seconds. The first one begins on the first day of the player's event. */
function endOf(player: Player, round: number): number {
  const lasting = days().slice(0, round);
  return beginOf(player) + secondsPerDay * lasting.reduce((sum, length) => sum + length, 0);
}

function beginOf(player: Player): number {
  const event = events(player);
  event.begin ||= player.world.today / 1000;
  return event.begin;
}

/** The current period, or `undefined` after the last one. Creates a new one if necessary. */
function current(player: Player): Period | undefined {
  const round = days().findIndex((_length, at) => player.world.seconds < endOf(player, at + 1)) + 1;
  const event = events(player);
  if (event.period && event.period.round !== round) {
    sendBest(player, event.period);
    event.period = undefined;
  }
  if (!round) return undefined;
  event.period ??= {
    round,
    times: setting('crazyThousandTimes'),
    queues: Array.from({ length: setting('crazyThousandGroup') }, () => []),
    taken: [],
  };
  return event.period;
}

const running = (player: Player): Period => current(player) ?? refuse('活动已结束');
