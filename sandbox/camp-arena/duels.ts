import { enumBattleType } from '#app/enum/battle-type';
import type { Int64 } from '#framework/proto/int64';
import type { Contestant } from '#sandbox/arena/tournament/contestants';
import { fight } from '#sandbox/battle/battle';
import { saveReport } from '#sandbox/battle/battle-archive';
import { winsByPower } from '#sandbox/contests/rivals';
import { day } from '#sandbox/core/durations';
import type { World } from '#sandbox/core/world';
import { armyFor, findFighter, isPlayed, type Team, teamsOf } from './teams';

/** A match between two contestants, which consists of three fights. */
export interface Duel {
  /** Both are missing if there are too few contestants. */
  atk?: Int64;
  def?: Int64;
  /** Number of fights that `atk` has won, or `undefined` before the duel. */
  wins?: number;
  /** Results with replays. Empty if the duel wasn't simulated. */
  fights: { win: boolean; time: number; reportId: string }[];
}

const fightsOfDuel = [0, 1, 2];
const majority = 2;
/** Event under which the reports are stored. */
export const archive = 'camp arena';
const maxReportAge = 2 * day;

export function winnerOf({ atk, def, wins }: Duel): Int64 | undefined {
  if (wins === undefined) return undefined;
  return wins >= majority ? atk : def;
}

export const isIn = (id: Int64, { atk, def }: Duel): boolean => atk === id || def === id;

interface Circumstances {
  world: World;
  camp: number;
  /** In milliseconds. */
  time: number;
  /** Whether all players can view the duel, not only its contestants. */
  isFamous: boolean;
}

/** Decides a duel. Duels that players can view are simulated. The others are random, weighted by power. */
export function decide(duel: Duel, { world, camp, time, isFamous }: Circumstances): void {
  const [atk, def] = [duel.atk, duel.def].map(id => (id === undefined ? undefined : findFighter(world, id)));
  if (!atk || !def) {
    duel.wins = atk ? fightsOfDuel.length : 0;
    return;
  }
  const isSeen = isFamous || [atk, def].some(isPlayed);
  if (!isSeen || world.now - time > maxReportAge) {
    duel.wins = fightsOfDuel.filter(() => winsByPower(world, atk.power, def.power)).length;
    return;
  }
  const [own, others] = [atk, def].map(fighter => teamsOf(fighter, camp));
  duel.fights = fightsOfDuel.map(at => ({
    time,
    ...fightOut(world, [atk, own[at]], [def, others[at]], time),
  }));
  duel.wins = duel.fights.filter(({ win }) => win).length;
}

type Side = readonly [fighter: Contestant, team: Team];

/** Simulates one fight. An empty team loses without a battle. */
function fightOut(world: World, left: Side, right: Side, time: number): { win: boolean; reportId: string } {
  if (!left[1].heroes.length || !right[1].heroes.length) {
    return { win: !!left[1].heroes.length, reportId: '' };
  }
  const report = fight({
    left: armyFor(...left),
    right: armyFor(...right),
    seed: world.random.below(2 ** 31),
    fightType: enumBattleType.watch,
    report: { battleId: String(world.newId()), battleStartTime: time },
  });
  saveReport(world, report, archive);
  return { win: report.winPlayerId === left[0].id, reportId: report.battleId };
}
