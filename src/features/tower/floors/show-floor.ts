import { DI } from '#app/controller/di';
import { ViewItemBase } from '#app/widgets/goods/view-item-base';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import type { Floor } from '../tower';

/** State of a floor for the player. Indexes of the pages 状态. */
enum FloorState {
  ahead,
  next,
  /** The highest completed floor. Only this one can be swept. */
  last,
  passed,
}

/** @param current - highest completed floor, 0 for none */
export function stateOf({ refId, floor }: Floor, current: number): FloorState {
  if (current ? refId === current + 1 : floor === 1) return FloorState.next;
  if (refId === current) return FloorState.last;
  return refId > current ? FloorState.ahead : FloorState.passed;
}

/** Shows a floor: its first reward while it is locked, or the player's avatar if it is the next. */
export function showFloor(row: Component, floor: Floor, state: FloorState): void {
  row.setSelectedPage('顶', floor.refId === floor.nextRefId);
  row.setSelectedPage('底', floor.floor === 1);
  row.setSelectedIndex('状态', state);
  row.tm('lb_c', Label).setVar('layer', floor.floor).flushVars();
  if (state === FloorState.ahead) {
    const reward = DI.Ref.getStageRefByRefId(floor.stageRefId)?.firstReward?.[0];
    const cell = row.tm('item', ViewItemBase);
    if (reward) cell.fill(reward.refId, { count: reward.number });
    cell.showTips = true;
  }
  if (state === FloorState.next) {
    const avatar = DI.CacheMgr.getCmdPlayer()?.avatarId;
    row.tm('com').icon = DI.Ref.RefMgrornamentRef.getRef('refId', Number(avatar))?.icon ?? '';
  }
}
