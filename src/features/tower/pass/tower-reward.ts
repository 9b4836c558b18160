/*
 * Shows the rewards for floors of the climb tower on the shared two-tab track. The free tab comes
 * from the floors' own table and the paid one from the tasks of climbPass, so the two are claimed
 * through different requests. Both measure progress by the player's floor and share one way to
 * write a row's title.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { PassTask } from '#app/widgets/tasks/pass';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { climbPass } from './passes';
import { LayerTowerTrack, type Step, StepState } from './tower-track';

/** Rewards for the climb tower's floors. */
export class TowerReward extends GameLayerProxy {
  override getUIClass = () => LayerTowerReward;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_奖励预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerTowerReward extends LayerTowerTrack<TowerReward> {
  override readonly tables = ['climbTowerRef', 'taskRef_22', 'rechargeRef', 'systemDescRef'] as const;
  protected override readonly pass = climbPass;
  protected override readonly feature = eCARD_FUNCTION_TYPE.TONG_TIAN_ZHAN_LING;
  protected override readonly help = NormalInfoType.shilianrenwushuoming;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // Only the paid tab is made of tasks; the free rewards come from climbTowerRef and need none.
    await DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.Tower]);
  }

  protected override progress(): number {
    return DI.ModelMgr.ModelTower.getMyFloor();
  }

  /** Returns the floors with a one-time reward. Claimed ones come last. */
  protected override freeSteps(): Step[] {
    const { ModelTower } = DI.ModelMgr;
    // The filter returns a new array, so sorting it leaves the order of the shared table alone.
    const floors = DI.Ref.RefMgrclimbTowerRef.getRefAll()
      .filter(({ targetReward }) => targetReward.length)
      .sort((a, b) => a.floor - b.floor);
    const steps = floors.map(({ climbTowerRefId, floor, targetReward }): Step => {
      // Matters only for an unclaimed reward: on floor 12, one for floor 10 is ready and one for
      // floor 15 is ahead.
      const untaken = this.progress() >= floor ? StepState.ready : StepState.ahead;
      return {
        state: ModelTower.checkGot(climbTowerRefId) ? StepState.taken : untaken,
        reward: targetReward,
        describe: row => this.showFloor(row, floor),
        // Doesn't redraw the list itself, unlike the claim in stepOf; the base layer redraws on
        // TOWER_GET_REWARD.
        take: () => ModelTower.CmdClimbTowerRewardReqMsg(climbTowerRefId, targetReward),
      };
    });
    const isTaken = ({ state }: Step) => Number(state === StepState.taken);
    // The sort is stable, so each group stays in order of floors: 5 taken, 10 ready and 15 ahead
    // become 10, 15, 5.
    return steps.sort((a, b) => isTaken(a) - isTaken(b));
  }

  protected override describe(row: Component, { row: { finishCondition } }: PassTask): void {
    this.showFloor(row, Number(finishCondition?.target));
  }

  /**
   * Serves free floors and paid tasks alike. The target fills two variables of the label's
   * template, and flushVars comes last so that the text gets all three values.
   */
  private showFloor(row: Component, floor: number): void {
    const title = row.tm('lb_title', Label);
    title.setVar('need', floor).setVar('need2', floor).setVar('now', this.progress()).flushVars();
  }

  protected override openCard(): void {
    DI.CtrlMgr.CtrlTower!.towerCard.load();
  }
}
