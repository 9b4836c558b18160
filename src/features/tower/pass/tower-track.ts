import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type Pass, type PassTask, waitingTasks, watchPass } from '#app/widgets/tasks/pass';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** How the player stands to a step: a page of its row. */
export enum StepState {
  locked,
  ready,
  taken,
  ahead,
}

/** Something that the player gets when he has come so far. */
export interface Step {
  state: StepState;
  reward: readonly Goods[];
  take(): unknown;
  /** Writes what it takes. */
  describe(row: Component): void;
}

enum Side {
  free,
  paid,
}

/** Whose paid side the player has seen since the client started: nothing of them is new any more. */
const seen = new Set<Pass>();

/** The rewards on the way up a tower: those for everybody on one side, those of a pass on the other. */
export abstract class LayerTowerTrack<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;

  protected abstract readonly pass: Pass;
  /** What opens the side of the pass. */
  protected abstract readonly feature: eCARD_FUNCTION_TYPE;
  protected abstract readonly help: NormalInfoType;
  private side = Side.free;
  private isBuy = false;

  protected abstract progress(): number;
  protected abstract freeSteps(): Step[];
  protected abstract describe(row: Component, task: PassTask): void;
  protected abstract openCard(): void;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showStep);
    com.tm('btn_tpye0').setClick(() => this.turnTo(Side.free));
    com.tm('btn_tpye1').setClick(this.turnToPass, this);
    com.tm('btn_unlock').setClick(this.openCard, this);
    com.tm('btn_help').setClick(() => com.setSelectedIndex('说明', 1));
    com.setOn('touchBegin', () => com.setSelectedIndex('说明', 0), this);
    com.tm('tips.lb_tips').text = DI.Ref.RefMgrsystemDescRef.getRef('key', this.help)?.desc ?? '';
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.TOWER_GET_REWARD, this.updateView);
    watchPass(this, this.pass, () => {
      this.isBuy = true;
      this.updateView();
    });
    this.turnTo(Side.free);
  }

  private turnToPass(): void {
    if (!DI.SDKMgr.getSDK().isCanPay()) {
      DI.showTipFW('敬请期待');
    } else if (DI.ModelMgr.ModelTask.checkOpen(this.feature)) {
      seen.add(this.pass);
      this.turnTo(Side.paid);
    }
  }

  private turnTo(side: Side): void {
    this.side = side;
    this.com.setSelectedIndex('标签', side);
    this.com.tm('bar').setSelectedIndex('标签', side);
    this.updateView();
  }

  private updateView(): void {
    const { com, side, isBuy, pass } = this;
    const steps = { [Side.free]: this.freeSteps(), [Side.paid]: this.paidSteps() };
    const isWaiting = (side: Side) => steps[side].some(({ state }) => state === StepState.ready);
    const isNew = !isBuy && !seen.has(pass) && DI.ModelMgr.ModelTask.checkOpen(this.feature, false);
    com.tm('list', List).update(steps[side]);
    com.setSelectedPage('有无', steps[side].length > 0);
    com.setSelectedPage('战令', isBuy);
    com.tm('lb_floor').text = String(this.progress());
    const bar = com.tm('bar');
    bar.setSelectedPage('红点左', isWaiting(Side.free));
    bar.setSelectedPage('红点右', isWaiting(Side.paid) || isNew);
  }

  private paidSteps(): Step[] {
    return waitingTasks(this.pass.tasks).map(task => {
      const step = this.stepOf(task);
      return this.isBuy ? step : { ...step, state: StepState.locked };
    });
  }

  /** A step that is a task. */
  protected stepOf(entry: PassTask): Step {
    const { task, row } = entry;
    const isReached = this.progress() >= Number(row.finishCondition?.target);
    const isReady = task.status === TaskState.TaskState_Achieved || isReached;
    return {
      state: isReady ? StepState.ready : StepState.ahead,
      reward: row.reward,
      describe: cell => this.describe(cell, entry),
      take: async () => {
        const answer = await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(task.taskRefId);
        if (answer && this.isEnter) this.updateView();
      },
    };
  }

  private showStep(_index: number, row: Component, step: Step): void {
    step.describe(row);
    row.setSelectedIndex('状态', step.state);
    row.setSelectedPage('高级', step.state === StepState.locked);
    row.tm('btn_get').setClick(() => step.take());
    row.tm('btn_go').setClick(this.unload, this);
    showGoods(row.tm('list', List), step.reward);
  }
}
