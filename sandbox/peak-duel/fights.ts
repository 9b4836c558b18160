/*
 * Fights the duels of both races and keeps their records. The two exported duel functions differ
 * in what a result changes, points and grade or places in the ranking, and pass that as a callback
 * to one shared routine, which picks the teams, runs the battle, counts statistics and files the
 * duel. The bots' duels are caught up from times stored in the season whenever the simulation is
 * called. Places and the duels of the best live in the shared season state, a player's own duels
 * in that player's state.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdBattleReportVO, CmdGameExtend } from '#app/generated/messages';
import { defendingArmy } from '#sandbox/battle/armies';
import { challenge, damageOf, extension, isWon } from '#sandbox/battle/challenge';
import { simulateRankFights, swapRanks, topRanks } from '#sandbox/contests/places';
import { hour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { rankOf, scoreOf, standingOf } from './duellists';
import { archive, type Duel, peakDuel, peakRanking, seasonOf } from './season';
import { count, score } from './standing';

const { NORMAL, PEAK } = CmdPeakDuelRaceType;
const maxDuels = 30;

/** The player's own duels by race, the latest first. */
export const duelsOf = playerState('peak duels', () => ({}) as Record<number, Duel[] | undefined>);

/** Simulates a duel of the normal race, which changes the attacker's points and grade. */
export function duel(attacker: Player, defender: Player): CmdBattleReportVO {
  return fight(attacker, defender, NORMAL, attacker.world.now, hasWon => {
    const standing = standingOf(attacker);
    // Read before `score` changes the standing in place; afterwards the old grade and points would
    // be lost.
    const [oldLevel, oldLevelExp, oldScore] = [standing.grade, standing.points, scoreOf(attacker)];
    // `score` empties the bouts once they are decided, so the report gets its own list with this
    // result added. With bouts [1, 0] and a victory it shows [1, 0, 1], while the standing is left
    // with [].
    const bouts = standing.isRising ? [...standing.bouts, hasWon ? 1 : 0] : [];
    score(standing, hasWon);
    return extension('CmdBattleExtendNormal', {
      oldLevel,
      oldLevelExp,
      oldScore,
      oldLevelBufferExp: 0,
      newLevel: standing.grade,
      newLevelExp: standing.points,
      newScore: scoreOf(attacker),
      newLevelBufferExp: 0,
      levelUpRecord: bouts,
    });
  });
}

/** Simulates a duel of the peak race. If the attacker wins against a higher-ranked player, they swap ranks. */
export function duelAtPeak(attacker: Player, defender: Player, time = attacker.world.now): CmdBattleReportVO {
  const places = peakRanking(attacker.world);
  // `places` is the season's own array, so a newcomer really joins the ranking at its end, and
  // stays there after a defeat.
  if (!places.includes(attacker.id)) places.push(attacker.id);
  return fight(attacker, defender, PEAK, time, hasWon => {
    const climbed = hasWon ? swapRanks(places, attacker.id, defender.id) : 0;
    // Better ranks have smaller numbers.
    const change = { leftPlayerChangePoint: -climbed, rightPlayerChangePoint: climbed };
    return extension('CmdBattleExtendPeak', change);
  });
}

function fight(
  attacker: Player,
  defender: Player,
  race: CmdPeakDuelRaceType,
  time: number,
  settle?: (hasWon: boolean) => CmdGameExtend,
): CmdBattleReportVO {
  const { records } = attacker;
  const kept = race === PEAK ? FormationType.peakDuelPeak : FormationType.peakDuelNormal;
  // Without monsters in the race's own formation, the attacker fights with the main team.
  const isKept = !!records.CmdFormationVO.find(kept)?.monsters.length;
  const report = challenge(attacker, {
    team: isKept ? kept : FormationType.main,
    enemies: defendingArmy(defender, kept),
    fightType: race === PEAK ? enumBattleType.peakDuelPeak : enumBattleType.peakDuelNormal,
    event: archive,
    extend: settle && (report => settle(isWon(attacker, report))),
  });
  const hasWon = isWon(attacker, report);
  if (!isBot(attacker)) count(standingOf(attacker), race, hasWon, damageOf(report));
  recordDuel(attacker, defender, race, {
    winner: (hasWon ? attacker : defender).id,
    battleId: report.battleId,
    time,
  });
  return report;
}

function recordDuel(
  attacker: Player,
  defender: Player,
  race: CmdPeakDuelRaceType,
  how: Pick<Duel, 'winner' | 'battleId' | 'time'>,
): void {
  const { world } = attacker;
  const duel = { attacker: attacker.id, defender: defender.id, ...how };
  const add = (duels: Record<number, Duel[] | undefined>) => {
    // Builds a new list with the latest duel in front; a 31st duel pushes out the oldest.
    duels[race] = [duel, ...(duels[race] ?? [])].slice(0, maxDuels);
  };
  if (!isBot(attacker)) add(duelsOf(attacker));
  // In the normal race, the duel doesn't affect the defender, who needn't know of it.
  if (!isBot(defender) && race === PEAK) add(duelsOf(defender));
  // The winner's rank is read after the fight, so a swap of places already counts.
  const place = rankOf(how.winner === attacker.id ? attacker : defender, race);
  if (place > 0 && place <= topRanks) add(peakDuel.at(world).season.best);
}

/** Interval of the best bots' duels in the normal race, and the maximum number to make up for after a long time. */
const duelInterval = 2 * hour;
const duelsMissed = 4;

/** Simulates the bots' duels in both races since the last call. */
export function simulateDuels(world: World): void {
  const { isRunning, isPeakOpen } = seasonOf(world);
  const { season } = peakDuel.at(world);
  const best = peakRanking(world)
    .slice(0, topRanks)
    .flatMap(id => world.findPlayer(id) ?? [])
    .filter(isBot);
  // With a single bot, the choice of opponents below would pair it with itself.
  if (!isRunning || best.length < 2) return;
  if (isPeakOpen) simulateRankFights(world, season, duelAtPeak);
  // A new season starts with `duelTime` 0, so this limit also keeps the loop from starting there.
  // At most 8 hours are made up for: duels at 6, 4 and 2 hours ago and now.
  season.duelTime = Math.max(season.duelTime, world.now - duelsMissed * duelInterval);
  for (; season.duelTime + duelInterval <= world.now; season.duelTime += duelInterval) {
    const at = world.random.below(best.length);
    // The opponent is the next bot in the list, and the last one meets the first. Without
    // `settle`, no points change.
    fight(best[at], best[(at + 1) % best.length], NORMAL, season.duelTime + duelInterval);
  }
}
