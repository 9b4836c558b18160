/*
 * Keeps track of the additional rewards on floors of the climb tower and pays each out once. The
 * claimed ids in `taken` serve the client's record, the badge count and the check against a second
 * claim.
 */
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import { climbTower, highestFloor, passedFloors } from './tower';

const prizes = playerState('towerPrizes', () => ({ taken: [] as number[] }));

/** Floors of the climb tower whose additional reward was claimed. */
export function takenPrizes(player: Player): readonly number[] {
  return prizes(player).taken;
}

/** Number of floors with an unclaimed additional reward. */
export function unclaimedPrizeCount(player: Player): number {
  const passed = climbTower.floors.slice(0, passedFloors(player, climbTower));
  const prizes = passed.filter(({ refId }) => prizeOn(refId).length);
  // Works because only passed floors can be claimed: 3 prizes on passed floors and 2 taken leave
  // 1.
  return prizes.length - takenPrizes(player).length;
}

const prizeOn = (refId: number) => findRow('climbTowerRef', refId, 'climbTowerRefId')?.targetReward ?? [];

export function takePrize(player: Player, refId: number): void {
  const { taken } = prizes(player);
  const prize = prizeOn(refId);
  if (!prize.length) refuse('该层没有奖励');
  // Compares ids, so they must rise with the floors.
  if (refId > highestFloor(player, climbTower)) refuse('尚未通关该层');
  if (taken.includes(refId)) refuse('已领取');
  taken.push(refId);
  player.gain(prize);
}
