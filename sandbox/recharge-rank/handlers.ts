import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { Displays } from '#sandbox/events/activities';
import { offerTimeOf } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { assignRanks, type MinScores, type Rankings, ranked } from '#sandbox/people/rankings';
import { actionsOn } from '#sandbox/task/actions';

/** Daily payments of bots, ten per yuan. Each bot starts elsewhere in the list. */
const payments = [0, 0, 180, 0, 0, 60, 0, 980, 0, 300, 0, 0, 680, 0, 0, 1280, 0, 180, 0, 2560, 0, 0, 4280];

const tierOf = (place: number) =>
  rows('rechargeRankRef').rows.find(({ refId: [first, last] }) => first <= place && place <= last);

const minScoreOf = (place: number): number | undefined => tierOf(place)?.number;

/** Returns whether the event ran on a day. */
const isRunning = (world: World, date: number): boolean => !!offerTimeOf(world, 'RECHARGE_RANK', date / 1000);

export const displays: Displays = {
  RECHARGE_RANK: ({ world }) => (isRunning(world, world.today) ? {} : undefined),
};
export const rankings: Rankings = { RechargeRank: player => paidOn(player, player.world.today) };
export const minScores: MinScores = { RechargeRank: minScoreOf };

/** The last day on which the player was online. Earlier rankings have been rewarded. */
const settled = playerState('rechargeRank', () => ({ day: 0 }));

export function afterRequest(player: Player): void {
  const state = settled(player);
  const today = player.world.today;
  // Players don't pay while they are offline, so there are no other days to reward.
  for (let date = state.day; date && date < today; date += day) reward(player, date);
  state.day = today;
}

function reward(player: Player, date: number): void {
  if (!isRunning(player.world, date) || !paidOn(player, date)) return;
  const places = assignRanks(
    ranked(player, other => paidOn(other, date)),
    minScoreOf,
  );
  const place = places.findIndex(entry => entry?.player === player) + 1;
  const goods = tierOf(place)?.reward;
  if (!goods) return;
  const content = `主公亲启：<br/>昨日全民冲榜，主公名列第${place}名，现奉上排名奖励。`;
  sendMail(player, { title: '全民冲榜：排名奖励', content, goods, sent: (date + day) / 1000 });
}

function paidOn(player: Player, date: number): number {
  if (isBot(player)) return payments[Math.floor(date / day - player.accountId * 5) % payments.length];
  return actionsOn(player, 'recharge', date);
}
