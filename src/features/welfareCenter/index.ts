/*
 * Creates the controller that owns the two screens of the welfare centre and opens the ranking for
 * a type of tasks. `showRank` passes its choice through fields of `ModelWelfareCenter`, not
 * through arguments of the screen.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import { CmdRankType } from '#app/generated/enums';
import { WelfareCenterMain } from './welfare-center-main';
import { WelfareCenterRankMain } from './welfare-center-rank-main';

/**
 * Has no entry for other types of tasks; for those `showRank` keeps the ranking type that was set
 * before.
 */
const rankings: Partial<Record<TaskShowType, CmdRankType>> = {
  [TaskShowType.Adventure]: CmdRankType.Gods,
  [TaskShowType.Expedition]: CmdRankType.Expedition,
  [TaskShowType.BattleStage]: CmdRankType.FastOnHook,
  [TaskShowType.DianJin]: CmdRankType.PurchaseGold,
};

/** Welfare centre: recurring gifts. */
export class CtrlWelfareCenter extends CtrlBehavior {
  declare static readonly instance: CtrlWelfareCenter;

  readonly WelfareCenterMain = this.createUI(WelfareCenterMain);
  readonly WelfareCenterRankMain = this.createUI(WelfareCenterRankMain);

  /** Opens the ranking for a type of tasks. */
  showRank(taskType: TaskShowType): void {
    const { ModelWelfareCenter } = DI.ModelMgr;
    // Both fields are set before `load`, so that the screen can't open with the values of an
    // earlier call.
    ModelWelfareCenter.taskTypeTemp = taskType;
    ModelWelfareCenter.rankTypeTemp = rankings[taskType] ?? ModelWelfareCenter.rankTypeTemp;
    this.WelfareCenterRankMain.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlWelfareCenter);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlWelfareCenter: CtrlWelfareCenter;
  }
}
