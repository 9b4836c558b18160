import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdGenderEnum, CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';
import { peakDuel, peakRanking, seasonOf } from './season';
import { firstGrade, type Standing, scoreIn, standingIn } from './standing';

/** Levels at which bots begin, and at which they can reach the last grade. */
const [beginners, masters] = [55, 95];

export const standingOf = (player: Player): Standing =>
  standingIn(player, peakDuel.at(player.world).stage.season);

/**
 * A player's score, see `scoreIn`. That of bots grows during the season up to a maximum that depends on their level.
 */
export function scoreOf(player: Player): number {
  if (!isBot(player)) return scoreIn(standingOf(player));
  const { start, end } = seasonOf(player.world);
  const passed = Math.min((player.world.now - start) / (end - start), 1);
  const skill = Math.min(Math.max((player.role.level - beginners) / (masters - beginners), 0), 1);
  return Math.floor(skill * (0.5 + passed / 2) * (rows('peakDuelLevelRef').rows.length - 1) * 100);
}

export const gradeAt = (score: number): number => firstGrade + Math.floor(score / 100);

export const gradeOf = (player: Player): number => gradeAt(scoreOf(player));

/** A player's rank in a race, or −1 before the first duel in it. */
export function rankOf(player: Player, race: CmdPeakDuelRaceType): number {
  const { world, id } = player;
  if (race === CmdPeakDuelRaceType.PEAK) return peakRanking(world).indexOf(id) + 1 || -1;
  if (!isBot(player) && !standingOf(player).ofSeason.fights[race]) return -1;
  const own = scoreOf(player);
  const isAbove = (other: Player) => scoreOf(other) > own;
  return eligiblePlayers(world, eCARD_FUNCTION_TYPE.PeakDuel).filter(isAbove).length + 1;
}

/** A player as shown in a race. */
export function duellist(player: Player, race: CmdPeakDuelRaceType): Body<CmdPeakDuelPlayer> {
  const { info, guildName, serverId, power } = playerCard(player);
  return {
    basicInfo: { info, guildName, serverId, power },
    power,
    peakDuelLevel: gradeOf(player),
    rank: rankOf(player, race),
    gender: player.role.gender || CmdGenderEnum.MALE,
  };
}

const nearest = 5;

/** Finds an opponent for the normal race: one of the players with the closest scores. */
export function findMatch(player: Player): Player | undefined {
  const own = scoreOf(player);
  const distance = (other: Player) => Math.abs(scoreOf(other) - own);
  const others = eligiblePlayers(player.world, eCARD_FUNCTION_TYPE.PeakDuel).filter(
    ({ id }) => id !== player.id,
  );
  const closest = others.sort((one, other) => distance(one) - distance(other)).slice(0, nearest);
  return closest.length ? player.world.random.pick(closest) : undefined;
}
