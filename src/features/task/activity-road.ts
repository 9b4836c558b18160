import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import type { RefRow } from '#app/ref/ref-rows';
import { countTo } from '#app/widgets/count-to';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';

type Chest = RefRow<'activeRewardRef'>;

/** A part of the bar, from 0 at its left end to 1 at its right. */
export interface Stretch {
  from: number;
  to: number;
}

/** Seconds in which points and bar run to where they belong. */
const runTime = 0.3;

const neededFor = ({ needActive }: Chest): number => needActive[0].number;

/** Below the tasks of the day: how busy the player has been, and the chests that he opens with it. */
export class ActivityRoad {
  private readonly chests = DI.Ref.RefMgractiveRewardRef.getRefAll();
  private readonly bar: ProgressBar;

  constructor(private readonly com: Component) {
    this.bar = com.tm('progress_point', ProgressBar);
    this.bar.value = 0;
    this.chests.forEach((chest, index) => {
      const threshold = com.find(`text_point${index + 1}`);
      if (threshold) threshold.text = String(neededFor(chest));
    });
  }

  show(): void {
    const points = DI.ModelMgr.ModelTaskShow.getActivePointByType(TaskShowType.Daily);
    countTo(this.com.tm('lb_progress'), points, runTime);
    this.bar.tweenValue(filledBar(points, this.chests.map(neededFor), this.stretches()), runTime);
    for (const [index, chest] of this.chests.entries())
      this.showChest(chest, this.com.tm(`box_${index + 1}`));
  }

  /** Whether a chest waits to be opened. */
  isWaiting(): boolean {
    return this.chests.some(chest => this.stateOf(chest) === '可领取');
  }

  private showChest(chest: Chest, box: UIObject): void {
    const state = this.stateOf(chest);
    box.setSelectedPage('状态', state);
    box.setSelectedPage('红点', state === '可领取');
    box.setClick(() => this.open(chest));
  }

  private stateOf(chest: Chest): '可领取' | '已领取' | '未领取' {
    const { ModelTaskShow } = DI.ModelMgr;
    const opened = ModelTaskShow.getReceivedActiveRewardByType(TaskShowType.Daily);
    if (opened.includes(chest.activeRewardRefId)) return '已领取';
    const points = ModelTaskShow.getActivePointByType(TaskShowType.Daily);
    return points >= neededFor(chest) ? '可领取' : '未领取';
  }

  /** One that can't be opened shows what lies in it. */
  private open(chest: Chest): void {
    const { activeRewardRefId, reward } = chest;
    if (this.stateOf(chest) === '可领取') {
      void DI.ModelMgr.ModelTaskShow.CmdTaskActiveRewardReqMsg(activeRewardRefId, TaskShowType.Daily);
      return;
    }
    void DI.CtrlMgr.getCtrlGameCopy(copies =>
      copies.gameCopyExpeditionReward.load({ desc: '宝箱奖励', rewards: { tlCmdGoods: reward } }),
    );
  }

  /** The design marks on which part of the bar each chest is approached. */
  private stretches(): (Stretch | undefined)[] {
    const { x, width } = this.bar;
    return this.chests.map((_chest, index) => {
      const mark = this.com.find(`com_range${index + 1}`);
      return mark && { from: (mark.x - x) / width, to: (mark.x + mark.width - x) / width };
    });
  }
}

/**
 * How full the bar is, in percent. It grows along the stretch before each chest and steps over the chest when its points
 * are reached.
 *
 * @param needed - the points for each chest
 * @param stretches - where each is approached; without one the chests share the bar evenly
 */
export function filledBar(
  points: number,
  needed: readonly number[],
  stretches: readonly (Stretch | undefined)[],
): number {
  const shareOf = (index: number): number => {
    const before = needed[index - 1] ?? 0;
    return Math.min(Math.max((points - before) / (needed[index] - before), 0), 1);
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
