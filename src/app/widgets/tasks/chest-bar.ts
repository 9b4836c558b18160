import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** A chest on a progress bar. */
export interface BarChest {
  /** Points that unlock it. */
  needed: number;
  reward: readonly Goods[];
  isOpened: boolean;
  open(): unknown;
  /** Label below the chest. Default: the points. */
  label?: string;
  /** Shows its contents. Default: opens a list. */
  look?(): unknown;
}

/** A part of the bar, from 0 at its left end to 1 at its right. */
interface BarRange {
  from: number;
  to: number;
}

/** Seconds of the animation to the new value. */
export const runTime = 0.3;

/**
 * Shows a progress bar with chests, sorted by the points that they need. A tap on a chest opens it, or shows its
 * contents if it is locked or already opened.
 *
 * The design needs the bar `progress_point` and, for each chest, the chest itself `box_1` or `com_box1`. Optional are
 * its label `text_point1` and `com_range1`, which marks the part of the bar before it.
 */
export function showChestBar(com: Component, points: number, chests: readonly BarChest[]): void {
  const bar = com.tm('progress_point', ProgressBar);
  const needed = chests.map(chest => chest.needed);
  const ways = chests.map((_chest, index) => rangeBefore(com, bar, index));
  bar.tweenValue(barPercent(points, needed, ways), runTime);
  for (const [index, chest] of chests.entries()) {
    const number = index + 1;
    const threshold = com.find(`text_point${number}`);
    if (threshold) threshold.text = chest.label ?? String(chest.needed);
    const box = com.find(`box_${number}`) ?? com.tm(`com_box${number}`);
    const waits = canOpen(points, chest);
    const [closed, ready, opened] = box.tmc('状态').hasPage('打开')
      ? ['关闭', '关闭', '打开']
      : ['未领取', '可领取', '已领取'];
    box.setSelectedPage('状态', chest.isOpened ? opened : waits ? ready : closed);
    box.setSelectedPage('红点', waits);
    const look = chest.look ?? (() => showContents(chest));
    box.setClick(() => (waits ? chest.open() : look()));
  }
}

/** Whether the player can open a chest. */
export function canOpen(points: number, { needed, isOpened }: BarChest): boolean {
  return points >= needed && !isOpened;
}

function showContents({ reward }: BarChest): void {
  const rewards = { tlCmdGoods: [...reward] };
  void DI.CtrlMgr.getCtrlGameCopy(copies =>
    copies.gameCopyExpeditionReward.load({ desc: '宝箱奖励', rewards }),
  );
}

/** Returns the part of the bar that leads to a chest, if the design marks it. */
function rangeBefore(com: Component, { x, width }: ProgressBar, index: number): BarRange | undefined {
  const mark = com.find(`com_range${index + 1}`);
  return mark && { from: (mark.x - x) / width, to: (mark.x + mark.width - x) / width };
}

/**
 * Returns the fill level of the bar in percent. It grows along the stretch before each chest, and skips the chest when
 * its points are reached.
 *
 * @param needed - points for each chest
 * @param stretches - part of the bar before each chest. Default: an even division
 */
export function barPercent(
  points: number,
  needed: readonly number[],
  stretches: readonly (BarRange | undefined)[],
): number {
  const shareOf = (index: number): number => {
    if (points >= needed[index]) return 1;
    const before = needed[index - 1] ?? 0;
    return Math.max((points - before) / (needed[index] - before), 0);
  };
  let filled = 0;
  let next = 0;
  needed.forEach((_need, index) => {
    const even = (index + 1) / needed.length;
    const { from, to } = stretches[index] ?? { from: next, to: even };
    next = Math.min(stretches[index + 1]?.from ?? Math.max(even, to), 1);
    const isFull = shareOf(index) === 1;
    filled += isFull ? next - Math.min(from, 1) : (Math.min(to, 1) - Math.min(from, 1)) * shareOf(index);
  });
  return Math.min(Math.max(filled * 100, 0), 100);
}
