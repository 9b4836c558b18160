import { DI } from '#app/controller/di';
import { KyLinBoxState, type KyLinBoxType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { Box, BoxState, PointBox } from './beast-event';

interface Boxes {
  /** Name of the boxes in the design, without their number. */
  name: string;
  type: KyLinBoxType;
  states: readonly BoxState[];
  take(refId: number, type: KyLinBoxType): unknown;
  /** Shows the contents of a box that isn't unlocked yet. Default: a tooltip. */
  look?(reward: readonly Goods[]): unknown;
}

/** Shows reward boxes. A tap claims an unlocked box, and shows the contents of others. */
export function showBoxes(
  com: Component,
  rows: readonly Box[],
  { name, type, states, take, look }: Boxes,
): void {
  for (const [index, { refId, reward }] of rows.entries()) {
    const box = com.find(`${name}${index}`) as Component | undefined;
    if (!box) continue;
    const { state } = states.find(({ id }) => id === refId) ?? {};
    const isWaiting = state === KyLinBoxState.KyLinState_Achieved;
    const isOpen = state === KyLinBoxState.KyLinState_Finished;
    const tell = isOpen || !look ? () => DI.CtrlMgr.CtrlTip.showRewardSee(reward) : () => look(reward);
    box.setSelectedPage('isOpen', isOpen);
    box.setSelectedPage(box.controllers.has('isRed') ? 'isRed' : 'hasRed', isWaiting);
    box.setClick(() => (isWaiting ? take(refId, type) : tell()));
  }
}

/** Shows reward boxes along a progress bar. Each has its own section of the bar. */
export function showBoxesOnBar(
  com: Component,
  rows: readonly PointBox[],
  { reached, label = String, ...boxes }: Boxes & { reached: number; label?: (point: number) => string },
): void {
  showBoxes(com, rows, boxes);
  for (const [index, { point }] of rows.entries()) {
    const bar = com.find(`sli_progress${index}`);
    if (!(bar instanceof ProgressBar)) continue;
    bar.min = rows[index - 1]?.point ?? 0;
    bar.max = point;
    bar.value = Math.min(point, reached);
    com.tm(`${boxes.name}${index}.lb_count`).text = label(point);
  }
}
