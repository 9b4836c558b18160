/*
 * Keeps the damage that players deal in a weekly contest and mails rewards when it closes. Attacks
 * add to `harm`, the season's scores by player id. Bots don't need entries there: their damage is
 * computed from their power and the time since the week began. Ranking compares both kinds through
 * `weeklyDamageOf`, so it needs a moment as well as the scores.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import { TimeUtil } from '#app/utils/time-util';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { type Scores, score } from '#sandbox/contests/scores';
import { day } from '#sandbox/core/durations';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { rankOf } from '#sandbox/people/rankings';
import { damagePerPower } from '#sandbox/people/strength';

const over = 0;

/** The weekly contest. */
export const captures = contest('seven captures', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.open, day: 1 },
    { status: over, day: 7, hour: 22 },
  ]),
  /** Damage by player. */
  season: () => ({ harm: {} as Scores }),

  // Rewards go out on entering the closed stage, to players with recorded damage. The ranking uses
  // the moment when that stage began, so bots gain nothing from a late call.
  begins({ world, stage, season: { harm } }) {
    if (stage.status !== over) return;
    for (const player of world.allPlayers()) if (harm[player.id]) reward(player, harm, stage.begins);
  },
});

/** Records the damage of an attack. Returns the player's total damage and rank. */
export function recordDamage(player: Player, damage: number): { totalDamage: number; rank: number } {
  const { harm } = captures.at(player.world).season;
  score(harm, player.id, damage);
  return { totalDamage: harm[player.id]!, rank: rankByDamage(player, harm, player.world.now) };
}

/** Number of attacks per day of each bot. */
const attacksADay = 3;

/** A player's damage this week up to a moment. That of bots grows evenly. */
export function weeklyDamageOf(player: Player, harm: Scores, moment: number): number {
  if (!isBot(player)) return harm[player.id] ?? 0;
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.qiqinqizong)) return 0;
  // Whole attacks only: a day and a half after the start of the week gives floor(3 × 1.5) = 4.
  const attacks = Math.floor((attacksADay * (moment - TimeUtil.getWeekDay(moment, 1))) / day);
  return Math.round(attacks * damagePerPower * player.role.power);
}

function rankByDamage(player: Player, harm: Scores, moment: number): number {
  // Everyone is measured at the same moment, or the growing damage of bots would distort the
  // places.
  return rankOf(player, each => weeklyDamageOf(each, harm, moment));
}

function reward(player: Player, harm: Scores, moment: number): void {
  const done = harm[player.id]!;
  const place = rankByDamage(player, harm, moment);
  // Takes the last row whose minimum is reached, which is the best one as long as the rows ascend
  // by `damageMin`.
  const grade = rows('qiQinQiZongDamageRewardRef').rows.findLast(({ damageMin }) => done >= damageMin);
  const band = rows('qiQinQiZongRankRewardRef').rows.find(
    ({ rangeMin, rangeMax }) => rangeMin <= place && place <= rangeMax,
  );
  sendMail(player, {
    title: '七擒七纵伤害奖励',
    content: `南中收兵，主公本周累计伤害${done}，特奉上奖励。`,
    goods: grade?.reward,
  });
  // A place outside the listed ranges gets the damage mail alone.
  if (!band) return;
  sendMail(player, {
    title: '七擒七纵排名奖励',
    content: `南中收兵，主公本周伤害名列第${place}名，特奉上奖励。`,
    goods: band.reward,
  });
}
