/*
 * Shows the activity points of the daily tasks as a number that counts up and as a bar with
 * chests. Points, opened chests and thresholds are read anew on each call instead of being kept
 * here, so `show` has to run again after the task model changes. Until the daily list has loaded,
 * the model reports 0 points and no opened chests.
 */
import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import { countTo } from '#app/widgets/count-to';
import { type BarChest, canOpen, runTime, showChestBar } from '#app/widgets/tasks/chest-bar';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Bar with the day's activity points, and the chests that they unlock. */
export class ActivityChests {
  constructor(private readonly com: Component) {
    com.tm('progress_point', ProgressBar).value = 0;
  }

  show(): void {
    countTo(this.com.tm('lb_progress'), points(), runTime);
    showChestBar(this.com, points(), chests());
  }

  /** Returns whether a chest can be opened. */
  hasClaimable(): boolean {
    return chests().some(chest => canOpen(points(), chest));
  }
}

const points = (): number => DI.ModelMgr.ModelTaskShow.getActivePointByType(TaskShowType.Daily);

/**
 * Pairs each row of the table with its state in the model. The table must be loaded, and each row
 * needs at least one entry in `needActive`, since the first one is the threshold.
 */
function chests(): BarChest[] {
  const { ModelTaskShow } = DI.ModelMgr;
  const opened = ModelTaskShow.getReceivedActiveRewardByType(TaskShowType.Daily);
  return DI.Ref.RefMgractiveRewardRef.getRefAll().map(({ activeRewardRefId, needActive, reward }) => ({
    needed: needActive[0].number,
    reward,
    isOpened: opened.includes(activeRewardRefId),
    open: () => ModelTaskShow.CmdTaskActiveRewardReqMsg(activeRewardRefId, TaskShowType.Daily),
  }));
}
