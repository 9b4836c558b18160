/*
 * Hands out the extra rewards of climb tower floors, each once per player, by remembering the ids
 * of the floors already taken.
 */
import { playerState } from '../feature-state';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { findRow } from '../tables';
import { climbTower, passedFloors } from './tower';

const prizes = playerState('towerPrizes', () => ({ taken: [] as number[] }));

/** The floors of the climb tower whose own reward a player has taken. */
export function takenPrizes(player: Player): readonly number[] {
  return prizes(player).taken;
}

export function takePrize(player: Player, refId: number): void {
  const { taken } = prizes(player);
  const row = findRow('climbTowerRef', refId, 'climbTowerRefId');
  // An unknown id ends here too, because `row` is then undefined. Past this line the row exists
  // and has goods to give.
  if (!row?.targetReward.length) refuse('该层没有奖励');
  if (row.floor > passedFloors(player, climbTower)) refuse('尚未通关该层');
  if (taken.includes(refId)) refuse('已领取');
  taken.push(refId);
  player.gain(row.targetReward);
}
