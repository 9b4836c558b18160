/*
 * Carries out ladder fights and keeps their records. An attack makes sure that the attacker has a
 * rank, runs the battle, swaps ranks after a victory and then stores the fight with the players
 * and, if it qualifies, with the season. The simulation of bots passes through the same `attack`,
 * so its fights change ranks and records in the same way.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { GroupStatus } from '#app/enum/server-group';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { defendingArmy, teamOrMain } from '#sandbox/battle/armies';
import { challenge, extension, isWon } from '#sandbox/battle/challenge';
import { findTargets, simulateRankFights, swapRanks, topRanks } from '#sandbox/contests/places';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { archive, type Fight, ladder, ladderSetting, ladderTeam } from './ladder';

const maxFights = 30;

/** The player's opponents and fights. */
export const ownLadder = playerState('ladder', () => ({ targets: [] as Int64[], history: [] as Fight[] }));

/** Adds a player to the end of the ladder if necessary. */
export function addToLadder({ world, id }: Player): void {
  const { places } = ladder.at(world).season;
  // The order of `places` is the ranking, so a new player gets the worst rank. An id must appear
  // only once, because ranks are found by its first position.
  if (!places.includes(id)) places.push(id);
}

/** Simulates an attack. If the attacker wins against a higher-ranked player, they swap ranks. */
export function attack(attacker: Player, defender: Player, time = attacker.world.now): CmdBattleReportVO {
  const { world } = attacker;
  const { places } = ladder.at(world).season;
  // The attacker needs a place before ranks can be swapped. `places` was read above and still
  // fits, because the id is pushed into the same array.
  addToLadder(attacker);
  return challenge(attacker, {
    team: teamOrMain(attacker, ladderTeam),
    enemies: defendingArmy(defender, ladderTeam),
    fightType: enumBattleType.ladder,
    event: archive,
    reward: ladderSetting('winReward'),
    extend(report) {
      const hasWon = isWon(attacker, report);
      // A lost fight leaves the order alone and counts as 0 ranks climbed. For a climb of 3, the
      // report below shows −3 for the attacker and 3 for the defender.
      const climbed = hasWon ? swapRanks(places, attacker.id, defender.id) : 0;
      recordFight(attacker, defender, { isWon: hasWon, climbed, battleId: report.battleId, time });
      // Better ranks have smaller numbers.
      const change = { leftPlayerChangePoint: -climbed, rightPlayerChangePoint: climbed };
      return extension('CmdBattleExtendLadder', change);
    },
  });
}

function recordFight(attacker: Player, defender: Player, what: Omit<Fight, 'attacker' | 'defender'>): void {
  const { season } = ladder.at(attacker.world);
  const fight = { attacker: attacker.id, defender: defender.id, ...what };
  for (const player of [attacker, defender]) {
    // The latest fight comes first, so the cut at 30 drops the oldest. Bots get no history of
    // their own.
    if (!isBot(player)) ownLadder(player).history = [fight, ...ownLadder(player).history].slice(0, maxFights);
  }
  const isAmongBest = season.places.slice(0, topRanks).includes(defender.id);
  if (isAmongBest) season.best = [fight, ...season.best].slice(0, maxFights);
}

/** Picks new opponents for a player. */
export function findOpponents(player: Player): void {
  const { places } = ladder.at(player.world).season;
  ownLadder(player).targets = findTargets(player, places, { count: 5, reach: 15 });
}

/** Simulates the bots' fights since the last call. */
export function simulateLadder(world: World): void {
  const { stage, season } = ladder.at(world);
  // `attack` accepts a time, so simulated fights can be dated earlier than now.
  if (stage.status === GroupStatus.running) simulateRankFights(world, season, attack);
}
