/*
 * Shows the rewards for stars of the trial tower on the shared two-tab track. Both tabs are built
 * from tasks here: the free one from TowerS_1 and the paid one from the tasks of trialPass. The
 * base layer handles tabs, badges and claims, and calls the overrides below for progress, titles
 * and the card.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { claimableTasks, type PassTask } from '#app/widgets/tasks/pass';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { trialPass } from './passes';
import { LayerTowerTrack, type Step } from './tower-track';

/** Rewards for the trial tower's stars. */
export class TowerRewardS extends GameLayerProxy {
  override getUIClass = () => LayerTowerSReward;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_奖励预览2';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerTowerSReward extends LayerTowerTrack<TowerRewardS> {
  override readonly tables = ['taskRef_23', 'taskRef_24', 'rechargeRef', 'systemDescRef'] as const;
  protected override readonly pass = trialPass;
  protected override readonly feature = eCARD_FUNCTION_TYPE.SHI_LIAN_WANG_ZHE;
  protected override readonly help = NormalInfoType.shilianlichengshuoming;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // Requests both task types, since the free tab needs TowerS_1 and the paid one TowerS_2.
    await DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.TowerS_1, TaskType.TowerS_2]);
  }

  /**
   * Counts stars, so targets of the tasks are compared with stars and not with floors.
   */
  protected override progress(): number {
    return DI.ModelMgr.ModelTowerS.getMyStar();
  }

  protected override freeSteps(): Step[] {
    // Free steps go through stepOf like paid ones, but without the lock that paidSteps adds before
    // a purchase.
    return claimableTasks(TaskType.TowerS_1).map(task => this.stepOf(task));
  }

  protected override describe(cell: Component, { row: { name, finishCondition } }: PassTask): void {
    // With 12 stars and a target of 15, the title ends in "(12/15)".
    cell.tm('lb_title').text = `${FW.G_W(name)}(${this.progress()}/${finishCondition?.target})`;
  }

  protected override openCard(): void {
    DI.CtrlMgr.CtrlTower!.towerCardS.load();
  }
}
