/*
 * Supplies the rankings of the towers and, after a request, refreshes the player's tower records
 * and badges. The climb and trial records are rebuilt from the current state, so the code that
 * passes floors, sweeps or claims prizes need not update them. The rankings cover players and bots
 * alike, but the floors of bots are calculated rather than stored.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { isBot } from '#sandbox/people/presence';
import type { Rankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import { floorsOfBot } from './bots';
import { takenPrizes, unclaimedPrizeCount } from './prizes';
import { totalStars } from './stars';
import { sweepCounts } from './sweeps';
import {
  campTowers,
  climbTower,
  highestFloor,
  isTowerOpen,
  passedFloors,
  type Tower,
  trialTower,
} from './tower';

const floorsOf =
  (tower: Tower) =>
  (player: Player): number =>
    isBot(player) ? floorsOfBot(player, tower) : passedFloors(player, tower);

/**
 * Relies on `campTowers` listing the camps in just this order; another order would swap the
 * rankings.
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
  const prizes = unclaimedPrizeCount(player);
  setBadge(player, CmdRedPointType.climb_tower, openSweeps(player, [climbTower]) + prizes);
  setBadge(player, CmdRedPointType.trial_tower, openSweeps(player, [trialTower]));
  setBadge(player, CmdRedPointType.camp_tower, openSweeps(player, campTowers));
}

/** Number of free sweeps left today in towers of one kind. 1 if the player hasn't passed any floor yet. */
function openSweeps(player: Player, some: readonly Tower[]): number {
  const open = some.filter(tower => isTowerOpen(player, tower));
  if (!open.length) return 0;
  const hasClimbed = open.some(tower => passedFloors(player, tower));
  // Sweeps are counted per kind, so the first open tower speaks for all. With 2 sweeps left and
  // six open camp towers, the badge shows 2, not 12.
  return hasClimbed ? sweepCounts(player, open[0].kind).sweepLeftCount : 1;
}
