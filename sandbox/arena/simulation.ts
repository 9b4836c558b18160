/*
 * Keeps a server's arena going without a timer: each call catches up on the time since the
 * previous one. The span is cut at midnights, so that fights before a midnight count for that
 * day's rewards and later ones don't. When a season is over, its rewards are sent first, then the
 * champion gets a title, and only then are the standings emptied. The arena's stored time marks
 * how far all this has been done, so nothing is repeated.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { TimeUtil } from '#app/utils/time-util';
import { defendingArmy } from '#sandbox/battle/armies';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { isStronger } from '#sandbox/contests/rivals';
import { day, minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { giveLook } from '#sandbox/people/looks';
import { isBot } from '#sandbox/people/presence';
import { arenaProgress, closedBoxes, recordFight } from './arena-progress';
import { addPraise, arenaOf, enrolBots, fightersOf, seasonAt, transferPoints } from './standings';

/** Interval between two fights of bots on each server. */
const fightInterval = 30 * minute;
/** Time before now for which missed fights are simulated at most. */
const maxCatchUp = 30 * day;
/** Maximum distance in ranks between a bot and its opponent. */
const maxRankDistance = 4;
const praisedRanks = 10;

const championTitle = 340002;

/**
 * Simulates what bots have done in the arena of the player's server since the last call: they fight other players and
 * praise the best. Mails rewards for every midnight and for the end of a season.
 */
export function simulateArena(player: Player): void {
  const { now } = player.world;
  const arena = arenaOf(player);
  enrolBots(player);
  // After a longer pause, the time before this limit is dropped entirely, including the daily
  // rewards of its midnights.
  arena.time = Math.max(arena.time, now - maxCatchUp);
  while (arena.time < now) {
    const midnight = TimeUtil.getNextDay12(arena.time);
    const next = Math.min(midnight, now);
    // Fights take place at fixed multiples of the interval, however often this is called. From
    // minute 70 to minute 125, they happen at 90 and 120. Adding 1 excludes a fight exactly at the
    // stored time, which was already simulated.
    for (
      let at = Math.ceil((arena.time + 1) / fightInterval) * fightInterval;
      at <= next;
      at += fightInterval
    ) {
      fightAsBots(player, at);
    }
    arena.time = next;
    if (next === midnight) endDay(player, midnight);
  }
}

function fightAsBots(player: Player, at: number): void {
  const { random, now } = player.world;
  const fighters = fightersOf(player);
  const bots = fighters.filter(isBot);
  // Two ranked bots also guarantee that the attacker has a neighbour to fight.
  if (bots.length < 2) return;
  const attacker = random.pick(bots);
  const place = fighters.indexOf(attacker);
  // The end of a slice is exclusive: an attacker at index 10 meets someone from index 6 to 13.
  const near = fighters
    .slice(Math.max(place - maxRankDistance, 0), place + maxRankDistance)
    .filter(other => other !== attacker);
  const defender = random.pick(near);
  // A real battle, with a replay, is only worthwhile when a human player was attacked within the
  // last day. Other fights are decided by comparing strength.
  const report = !isBot(defender) && now - at < day ? attack(attacker, defender) : undefined;
  const hasWon = report ? isWon(attacker, report) : isStronger(attacker, defender);
  const { won, lost } = hasWon ? transferPoints(attacker, defender) : transferPoints(defender, attacker);
  // Written from the defender's side, so the result and the change are reversed. The attacker is a
  // bot and needs no entry.
  recordFight(defender, {
    attacker: attacker.id,
    defender: defender.id,
    isWon: !hasWon,
    battleId: report?.battleId ?? '',
    time: at,
    change: hasWon ? -lost : won,
  });
  // About every third fight comes with a praise.
  if (!random.below(3)) addPraise(random.pick(fighters.slice(0, praisedRanks)));
}

function attack(attacker: Player, defender: Player) {
  const enemies = defendingArmy(defender, FormationType.arena);
  return challenge(attacker, { team: FormationType.main, enemies, fightType: enumBattleType.platform });
}

// ---- Rewards for ranks

function endDay(player: Player, midnight: number): void {
  const { world, serverId } = player;
  const arena = arenaOf(player);
  // One millisecond earlier still belongs to the day that is being rewarded.
  const date = TimeUtil.time2String5(midnight - 1);
  reward(
    player,
    midnight,
    'reward',
    '擂台每日奖励',
    rank => `${date}收鼓时，主公名列擂台第${rank}名，特奉上当日奖励。`,
  );
  // The stored season is the one being played. If it ends in the middle of a day, it is closed at
  // the following midnight.
  if (seasonAt(world, serverId, midnight) <= arena.season) return;
  reward(player, midnight, 'seasonReward', '擂台赛季奖励', rank => {
    const title = rank === 1 ? '“擂台魁首”的称号也归主公所有，可在形象中佩戴。' : '';
    return `本赛季已经落幕，主公名列擂台第${rank}名，特奉上赛季奖励。${title}`;
  });
  // The ranking must be read before `beginSeason` clears it. If a bot is first, nobody receives
  // the title.
  const [champion] = fightersOf(player);
  if (champion && !isBot(champion)) giveLook(champion, championTitle);
  beginSeason(player, midnight);
}

function reward(
  player: Player,
  midnight: number,
  column: 'reward' | 'seasonReward',
  title: string,
  write: (rank: number) => string,
): void {
  for (const [place, fighter] of fightersOf(player).entries()) {
    const rank = place + 1;
    // `rangeMax` is the better rank and thus the smaller number: a row with 4 and 10 covers ranks
    // 4 to 10.
    const tier = rows('pLRankRewardRef').rows.find(
      ({ rangeMax, rangeMin }) => rangeMax <= rank && rank <= rangeMin,
    );
    // Bots are skipped but keep their places, so they can push players into a lower tier.
    if (!tier || isBot(fighter)) continue;
    sendMail(fighter, { title, content: write(rank), goods: tier[column], sent: midnight / 1000 });
  }
}

function beginSeason(player: Player, moment: number): void {
  const { world, serverId } = player;
  const arena = arenaOf(player);
  for (const fighter of fightersOf(player)) {
    if (isBot(fighter)) continue;
    // Unopened boxes depend on the number of fights, so they are collected before the reset below.
    const rewards = closedBoxes(fighter).flatMap(({ reward }) => reward);
    sendUnclaimedRewards(fighter, '擂台宝箱', rewards, '本赛季', moment / 1000);
    // The history, the total number of fights and the setting for skipping battles survive.
    Object.assign(arenaProgress(fighter), { fights: 0, boxes: [], targets: [] });
  }
  arena.season = seasonAt(world, serverId, moment);
  // Removes points and praises alike. Human players return to the ranking with their next fight,
  // bots at once.
  arena.fighters = {};
  enrolBots(player);
}
