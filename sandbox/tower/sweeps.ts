/*
 * Lets players collect the reward of a passed floor without a battle, within a daily allowance.
 * That allowance is the free sweeps plus those bought: `sweepFloor` uses it up and `buySweep`
 * extends it. Counts are kept per kind, so all camp towers draw on the same one.
 */
import { eActivityCopyPrice } from '#app/enum/shop';
import type { CmdGoodsList } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { getStage } from '#sandbox/battle/stage-battles';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { payForTime } from '#sandbox/economy/prices';
import { systemEffect } from '#sandbox/economy/privileges';
import { findFloor, isTowerOpen, passedFloors, type TowerKind } from './tower';

const today = dailyState('towerSweeps', () => ({
  swept: { climb: 0, trial: 0, camp: 0 },
  bought: { climb: 0, trial: 0, camp: 0 },
}));

/** Number of sweeps left today and bought. */
export function sweepCounts(player: Player, kind: TowerKind) {
  const { swept, bought } = today(player);
  const free = systemEffect(player, `${kind}TowerFreeCount`);
  // With 2 free, 1 bought and 2 swept, 1 is left. The result stays at 0 if the free number drops
  // below what was already used.
  return {
    sweepLeftCount: Math.max(free + bought[kind] - swept[kind], 0),
    purchaseCount: bought[kind],
  };
}

export function sweepFloor(player: Player, kind: TowerKind, refId: number): Body<CmdGoodsList> {
  const { tower, floor } = findFloor(kind, refId);
  if (!isTowerOpen(player, tower)) refuse('未到开启时间');
  if (floor.floor > passedFloors(player, tower)) refuse('通关后方可扫荡');
  if (!sweepCounts(player, kind).sweepLeftCount) refuse('扫荡次数不足');
  today(player).swept[kind]++;
  return player.gain(getStage(floor.stageRefId).reward ?? []);
}

export function buySweep(player: Player, kind: TowerKind): void {
  const { bought } = today(player);
  if (bought[kind] >= systemEffect(player, `${kind}TowerBuyCount`)) refuse('今日购买次数已达上限');
  const type = kind === 'camp' ? eActivityCopyPrice.CAMP_TOWER : eActivityCopyPrice.CLIMB;
  // Raises the count first, so that the number of this purchase is passed on: 1 for the first
  // today.
  payForTime(player, type, ++bought[kind], '今日购买次数已达上限');
}
