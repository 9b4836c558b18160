/*
 * Scores super draws by cycle, ranks players by these scores and mails the rewards once a cycle is
 * over. `countSuperDraws` adds to the current cycle, and `scoreIn` reads any cycle, computing the
 * score for bots instead of storing it. Nothing runs at the end of a cycle: `afterRequest` pays
 * what is due at the player's next request, using `paidUpTo` to pay each cycle only once. Cycles
 * are counted from the day on which the player's server opened.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { tierOf } from '#app/utils/tier-of';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { rows, settingOf } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { assignRanks, type MinScores, type Rankings, ranked } from '#sandbox/people/rankings';

const scoreOfDraw = 10;
const maxDrawsPerDay = 12;

/** Score by cycle. Scores of finished cycles stay: they are needed to rank other players. */
const scores = playerState('treasureScores', () => ({ byCycle: {} as Record<number, number>, paidUpTo: 0 }));

export const rankings: Rankings = { superTreasure: player => scoreIn(player, cycleOf(player)) };

/** Minimum score for a rank and its reward. */
export const minScores: MinScores = { superTreasure: place => bandOf(place)?.limit };

export function countSuperDraws(player: Player, count: number): void {
  const cycle = cycleOf(player);
  scores(player).byCycle[cycle] = scoreIn(player, cycle) + scoreOfDraw * count;
}

/** Sends the rewards of finished cycles by mail. */
export function afterRequest(player: Player): void {
  const state = scores(player);
  const last = cycleOf(player) - 1;
  if (state.paidUpTo >= last) return;
  const scored = Object.keys(state.byCycle).map(Number);
  // In cycle 5 with `paidUpTo` 2, this looks at cycles 3 and 4. Cycles without a score are absent
  // from the keys and get no mail, and the current one is left out because its ranking can still
  // change.
  for (const cycle of scored.filter(cycle => cycle > state.paidUpTo && cycle <= last)) reward(player, cycle);
  state.paidUpTo = last;
}

function reward(player: Player, cycle: number): void {
  const scored = ranked(player, other => scoreIn(other, cycle));
  const places = assignRanks(scored, place => bandOf(place)?.limit);
  // A player without a place is not found, which gives -1 + 1 = 0, a rank that no place has.
  const rank = places.findIndex(entry => entry?.player === player) + 1;
  const band = bandOf(rank);
  if (!band) return;
  // The mail is dated to the end of the cycle, not to the request that triggers it. With cycles of
  // 7 days, cycle 2 ends 14 days after the midnight that began the opening day.
  sendMail(player, {
    title: '超级夺宝榜单奖励',
    content: `主公在上一轮超级夺宝中名列第${rank}名，特奉上榜单奖励。`,
    goods: band.reward,
    sent: (openingDay(player) + cycle * cycleLength() * day) / 1000,
  });
}

const bandOf = (place: number) => tierOf(rows('treasureRankRef').rows, place);

function scoreIn(player: Player, cycle: number): number {
  return isBot(player) ? scoreOfBot(player, cycle) : (scores(player).byCycle[cycle] ?? 0);
}

/** Score of a bot, who draws a fixed number of times each day. */
function scoreOfBot(bot: Player, cycle: number): number {
  if (!isFunctionOpen(bot, eCARD_FUNCTION_TYPE.LOOT2)) return 0;
  // Days of this cycle that have begun, from 0 to its full length. With 7 days per cycle, on day
  // 10 cycle 1 has 7, cycle 2 has 10 - 7 = 3 and cycle 3 has 0.
  const days = Math.min(Math.max(dayOf(bot) - (cycle - 1) * cycleLength(), 0), cycleLength());
  return ((cycle * 5 - bot.accountId * 7) % maxDrawsPerDay) * days * scoreOfDraw;
}

/** Number of the cycle since the server opened, from 1. */
const cycleOf = (player: Player): number => Math.ceil(dayOf(player) / cycleLength());

const cycleLength = (): number => settingOf('constantConfigRef', 'seniortreasureResetDay2');

function dayOf(player: Player): number {
  // The opening day is day 1, not 0. With `Math.ceil` in `cycleOf` and 7 days per cycle, day 7 is
  // therefore still in cycle 1 and day 8 begins cycle 2.
  return (player.world.today - openingDay(player)) / day + 1;
}

const openingDay = ({ role }: Player): number => TimeUtil.getNowDayZero(role.openServerTime);
