/*
 * Supplies the scores of the tower rankings and, after a request, brings the two tower info
 * records and three red points up to date. Both parts read the same tower progress and keep no
 * state of their own.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { setBadge } from '../badges';
import type { Player } from '../core/player';
import { isPerson } from '../people/presence';
import type { Rankings } from '../rankings';
import { floorsOfPerson } from '../towers/people';
import { takenPrizes, waitingPrizes } from '../towers/prizes';
import { totalStars } from '../towers/stars';
import { sweepCounts } from '../towers/sweeps';
import {
  campTowers,
  climbTower,
  highestFloor,
  isTowerOpen,
  passedFloors,
  type Tower,
  trialTower,
} from '../towers/tower';

/**
 * Turns a tower into a scoring function. Persons have their floors looked up separately, as they
 * aren't read through `passedFloors`.
 */
const floorsOf =
  (tower: Tower) =>
  (player: Player): number =>
    isPerson(player) ? floorsOfPerson(player, tower) : passedFloors(player, tower);

/**
 * Matched by position alone, so these names have to stay in the order of `campTowers`.
 */
const [wei, shu, wu, shen, mo, hun] = campTowers.map(floorsOf);

export const rankings: Rankings = {
  ClimbTowerRank: floorsOf(climbTower),
  TrialTowerRank: floorsOf(trialTower),
  campTowerWei: wei,
  campTowerShu: shu,
  campTowerWu: wu,
  campTowerShen: shen,
  campTowerMo: mo,
  campTowerHun: hun,
};

export function afterRequest(player: Player): void {
  const { CmdClimbTowerInfoVO, CmdTrialTowerInfoVO } = player.records;
  CmdClimbTowerInfoVO.put({
    currRefId: highestFloor(player, climbTower),
    rewardRefId: takenPrizes(player),
    ...sweepCounts(player, 'climb'),
  });
  CmdTrialTowerInfoVO.put({
    currRefId: highestFloor(player, trialTower),
    totalStar: totalStars(player),
    ...sweepCounts(player, 'trial'),
  });
  // Waiting prizes count for the climbing tower's badge only.
  const prizes = waitingPrizes(player);
  setBadge(player, CmdRedPointType.climb_tower, openSweeps(player, [climbTower]) + prizes);
  setBadge(player, CmdRedPointType.trial_tower, openSweeps(player, [trialTower]));
  setBadge(player, CmdRedPointType.camp_tower, openSweeps(player, campTowers));
}

/** What there is to do for nothing in one of some towers today: sweeps, or the first floor of all. */
function openSweeps(player: Player, some: readonly Tower[]): number {
  const open = some.filter(tower => isTowerOpen(player, tower));
  if (!open.length) return 0;
  // Without a passed floor in any open tower the result is 1, for the first floor. Otherwise it is
  // the sweeps left for the kind of the first open tower, so all towers handed in should share one
  // kind.
  const hasClimbed = open.some(tower => passedFloors(player, tower));
  return hasClimbed ? sweepCounts(player, open[0].kind).sweepLeftCount : 1;
}
