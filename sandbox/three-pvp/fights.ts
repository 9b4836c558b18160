import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO, CmdThreeVThreeReportDetail } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { defendingArmy, teamOrMain } from '#sandbox/battle/armies';
import { clearReports } from '#sandbox/battle/battle-archive';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { isStronger } from '#sandbox/contests/rivals';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { playersIn } from '#sandbox/parties/parties';
import { mainTeam } from '#sandbox/people/player-card';
import { memberInfo } from './messages';
import { placeOf, powerOf, type Trio, trioSetting, triosOf } from './trios';

type Detail = Body<CmdThreeVThreeReportDetail>;

/** A fight between two teams that can be replayed. */
export interface TrioFight {
  id: Int64;
  /** Time in seconds. */
  time: number;
  /** The result for each team, the attacker first. */
  details: Detail[];
  battleIds: string[];
}

const maxFights = 100;
/** Archive of the season's battle reports. */
const archive = 'teams of three';

const fights = sharedState('fights of teams of three', () => ({ list: [] as TrioFight[] }));

/** A team's last fights, the latest first. */
export const fightsOf = (world: World, trio: Trio): TrioFight[] =>
  fights(world)
    .list.filter(({ details }) => details.some(({ teamId }) => teamId === trio.id))
    .reverse();

export function clearFights(world: World): void {
  fights(world).list = [];
  clearReports(world, archive);
}

const team = FormationType.threeVthree;

/** Simulates a fight between two teams as duels in the order of their members. Members without an opponent win. */
export function attack(
  world: World,
  attacker: Trio,
  defender: Trio,
  time = world.seconds,
): { fight: TrioFight; reports: CmdBattleReportVO[]; hasWon: boolean } {
  const sides = [attacker, defender].map(trio => fightersOf(world, trio));
  const pairs = sides[0].slice(0, sides[1].length).map((player, at) => [player, sides[1][at]] as const);
  const reports = pairs.map(([player, other]) => duel(player, other));
  const won = pairs.filter(([player], at) => isWon(player, reports[at])).length;
  const victories = [
    won + Math.max(sides[0].length - sides[1].length, 0),
    pairs.length - won + Math.max(sides[1].length - sides[0].length, 0),
  ];
  const hasWon = victories[0] > victories[1];

  const trios = [attacker, defender];
  const before = trios.map(trio => ({ rank: placeOf(world, trio), score: trio.score }));
  count(attacker, defender, hasWon);
  const details = trios.map((trio, at) => ({
    teamId: trio.id,
    teamName: trio.name,
    playerInfo: sides[at].map(player => ({ ...memberInfo(player, trio), monster: [] })),
    totalPower: powerOf(world, trio),
    bigScore: victories[at],
    oldRank: before[at].rank,
    newRank: placeOf(world, trio),
    oldScore: before[at].score,
    newScore: trio.score,
    win: hasWon === !at ? 1 : 0,
  }));
  const fight = { id: world.newId(), time, details, battleIds: reports.map(({ battleId }) => battleId) };
  fights(world).list = [...fights(world).list, fight].slice(-maxFights);
  return { fight, reports, hasWon };
}

/** Members of a team who have a line-up. */
const fightersOf = (world: World, trio: Trio): Player[] =>
  playersIn(world, trio).filter(player => mainTeam(player, team).length);

function duel(player: Player, other: Player): CmdBattleReportVO {
  return challenge(player, {
    team: teamOrMain(player, team),
    enemies: defendingArmy(other, team),
    fightType: enumBattleType.threevthree,
    event: archive,
  });
}

/** Decides a fight by the members' power, without battles. */
export function simulateFight(world: World, attacker: Trio, defender: Trio): void {
  const [own, others] = [attacker, defender].map(trio => fightersOf(world, trio));
  const victories = own.filter((player, at) => !others[at] || isStronger(player, others[at])).length;
  count(attacker, defender, 2 * victories > Math.max(own.length, others.length));
}

/** Updates the scores. The attacker gets points even for a defeat, the defender only for a successful defence. */
function count(attacker: Trio, defender: Trio, hasWon: boolean): void {
  attacker.score += trioSetting(hasWon ? 'winScore' : 'loseScore');
  if (!hasWon) defender.score += trioSetting('holdScore');
}

/** Signed-up teams of similar power, the closest first. */
export function similarTeams(world: World, trio: Trio, number: number): Trio[] {
  const power = powerOf(world, trio);
  return triosOf(world)
    .filter(other => other !== trio && other.isSignedUp && fightersOf(world, other).length)
    .map(other => ({ other, distance: Math.abs(powerOf(world, other) - power) }))
    .sort((one, other) => one.distance - other.distance)
    .slice(0, number)
    .map(({ other }) => other);
}
