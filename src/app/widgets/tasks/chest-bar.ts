import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** A chest along a bar of points. */
export interface RoadChest {
  /** So many points open it. */
  needed: number;
  reward: readonly Goods[];
  isOpened: boolean;
  open(): unknown;
  /** What stands below it, where that is more than the points: "7天". */
  label?: string;
  /** Tells what lies in it in another way than with a list. */
  look?(): unknown;
}

/** A part of the bar, from 0 at its left end to 1 at its right. */
interface Stretch {
  from: number;
  to: number;
}

/** Seconds in which points and bar run to where they belong. */
export const runTime = 0.3;

/**
 * Shows how far a player has come on a road with chests, those first that need the fewest points. One that waits for
 * him opens at a tap, the others tell what lies in them.
 *
 * The design has the bar `progress_point`, and for each chest its points `text_point1`, the way to it `com_range1` and
 * itself, `box_1` or `com_box1`.
 */
export function showChestBar(com: Component, points: number, chests: readonly RoadChest[]): void {
  const bar = com.tm('progress_point', ProgressBar);
  const needed = chests.map(chest => chest.needed);
  const ways = chests.map((_chest, index) => wayTo(com, bar, index));
  bar.tweenValue(barPercent(points, needed, ways), runTime);
  for (const [index, chest] of chests.entries()) {
    const number = index + 1;
    const threshold = com.find(`text_point${number}`);
    if (threshold) threshold.text = chest.label ?? String(chest.needed);
    const box = com.find(`box_${number}`) ?? com.tm(`com_box${number}`);
    const waits = isWaiting(points, chest);
    const [closed, ready, opened] = box.tmc('状态').hasPage('打开')
      ? ['关闭', '关闭', '打开']
      : ['未领取', '可领取', '已领取'];
    box.setSelectedPage('状态', chest.isOpened ? opened : waits ? ready : closed);
    box.setSelectedPage('红点', waits);
    const look = chest.look ?? (() => lookInto(chest));
    box.setClick(() => (waits ? chest.open() : look()));
  }
}

/** Whether a chest can be opened. */
export function isWaiting(points: number, { needed, isOpened }: RoadChest): boolean {
  return points >= needed && !isOpened;
}

function lookInto({ reward }: RoadChest): void {
  const rewards = { tlCmdGoods: [...reward] };
  void DI.CtrlMgr.getCtrlGameCopy(copies =>
    copies.gameCopyExpeditionReward.load({ desc: '宝箱奖励', rewards }),
  );
}

/** The design marks on which part of the bar each chest is approached. */
function wayTo(com: Component, { x, width }: ProgressBar, index: number): Stretch | undefined {
  const mark = com.find(`com_range${index + 1}`);
  return mark && { from: (mark.x - x) / width, to: (mark.x + mark.width - x) / width };
}

/**
 * How full the bar is, in percent. It grows along the stretch before each chest and steps over the chest when its points
 * are reached.
 *
 * @param needed - the points for each chest
 * @param stretches - where each is approached; without one the chests share the bar evenly
 */
export function barPercent(
  points: number,
  needed: readonly number[],
  stretches: readonly (Stretch | undefined)[],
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
