/*
 * Lists the rewards of a tower in a free and a paid tab and lets the player claim them. Subclasses
 * supply the progress, the free steps and the pass; this layer turns the pass's tasks into steps
 * of the same shape, so one row renderer serves both tabs. Every change of tab, purchase or claim
 * ends in updateView, which rebuilds the steps of both sides from the models.
 */
import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { claimableTasks, type Pass, type PassTask, watchPass } from '#app/widgets/tasks/pass';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** State of a reward. Indexes of the pages 状态. */
export enum StepState {
  /**
   * Used for paid steps before the pass is bought, whether or not their target is reached.
   */
  locked,
  ready,
  taken,
  /**
   * The target isn't reached yet.
   */
  ahead,
}

/** A reward for reaching a floor or a number of stars. */
export interface Step {
  state: StepState;
  reward: readonly Goods[];
  /**
   * Claims the reward. The row's click handler ignores the result, so redrawing is up to the
   * implementation or an event.
   */
  take(): unknown;
  /** Shows what the reward needs. */
  describe(row: Component): void;
}

/**
 * The values double as page indexes of 标签.
 */
enum Side {
  free,
  paid,
}

/** Passes whose rewards the player has looked at in this session. Their badge stays off. */
const seen = new Set<Pass>();

/** Rewards for the progress in a tower, with a free tab and one for its pass. */
export abstract class LayerTowerTrack<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;

  protected abstract readonly pass: Pass;
  /** Function that unlocks the pass. */
  protected abstract readonly feature: eCARD_FUNCTION_TYPE;
  protected abstract readonly help: NormalInfoType;
  private side = Side.free;
  /**
   * Set by the callback of watchPass; until then paidSteps locks every paid step.
   */
  private isBuy = false;

  protected abstract progress(): number;
  protected abstract freeSteps(): Step[];
  protected abstract describe(row: Component, task: PassTask): void;
  protected abstract openCard(): void;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showStep);
    com.tm('btn_tpye0').setClick(() => this.turnTo(Side.free));
    com.tm('btn_tpye1').setClick(this.openPass, this);
    com.tm('btn_unlock').setClick(this.openCard, this);
    com.tm('btn_help').setClick(() => com.setSelectedIndex('说明', 1));
    // A touch begins before its click is complete, so a tap on btn_help first closes the help and
    // then opens it.
    com.setOn('touchBegin', () => com.setSelectedIndex('说明', 0), this);
    com.tm('tips.lb_tips').text = DI.Ref.RefMgrsystemDescRef.getRef('key', this.help)?.desc ?? '';
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.TOWER_GET_REWARD, this.updateView);
    // Buying the pass while the screen is open unlocks the paid steps at once, without a new
    // request for tasks.
    watchPass(this, this.pass, () => {
      this.isBuy = true;
      this.updateView();
    });
    this.turnTo(Side.free);
  }

  /**
   * Leaves the current tab in place if payment is unavailable or the function is locked. The pass
   * counts as seen only when its tab really opens.
   */
  private openPass(): void {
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

  /**
   * Builds the steps of both tabs although the list shows one, because each badge depends on its
   * own side.
   */
  private updateView(): void {
    const { com, side, isBuy, pass } = this;
    const steps = { [Side.free]: this.freeSteps(), [Side.paid]: this.paidSteps() };
    const isWaiting = (side: Side) => steps[side].some(({ state }) => state === StepState.ready);
    // Draws attention to an unlocked pass that is neither bought nor looked at. Before the
    // purchase only this can light the right badge, as locked steps are never ready.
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
    return claimableTasks(this.pass.tasks).map(task => {
      const step = this.stepOf(task);
      // Overrides only the state, so that a locked row still shows its reward and target.
      return this.isBuy ? step : { ...step, state: StepState.locked };
    });
  }

  /** Converts a task of the pass to a step. */
  protected stepOf(entry: PassTask): Step {
    const { task, row } = entry;
    // A missing target becomes NaN, which no progress reaches, so the status alone then decides.
    const isReached = this.progress() >= Number(row.finishCondition?.target);
    // Either sign is enough: with progress 12 and target 10 the step is ready even if the task's
    // status doesn't say so yet.
    const isReady = task.status === TaskState.TaskState_Achieved || isReached;
    return {
      state: isReady ? StepState.ready : StepState.ahead,
      reward: row.reward,
      describe: cell => this.describe(cell, entry),
      take: async () => {
        const answer = await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(task.taskRefId);
        // The player may have closed the screen while the request was under way, and without an
        // answer there is nothing new to show.
        if (answer && this.isEnter) this.updateView();
      },
    };
  }

  /**
   * Rows of a virtual list are reused for other steps, so everything that depends on the step has
   * to be set on each call, including the click handler.
   */
  private showStep(_index: number, row: Component, step: Step): void {
    step.describe(row);
    row.setSelectedIndex('状态', step.state);
    row.setSelectedPage('高级', step.state === StepState.locked);
    row.tm('btn_get').setClick(() => step.take());
    row.tm('btn_go').setClick(this.unload, this);
    showGoods(row.tm('list', List), step.reward);
  }
}
