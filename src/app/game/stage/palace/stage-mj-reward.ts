/*
 * Lists the palace tasks of one tab, free or pass, and lets the player claim rewards or go on to
 * buy the pass. Both lists are requested while the screen initialises and again after a payment.
 * Tab changes, claims and events all end in `updateView`, which redraws everything from the model;
 * the screen itself remembers only the current tab.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/enum/task';
import { showGoods } from '#app/widgets/goods/show-goods';
import { claimableTasks, hasAchieved, type PassTask } from '#app/widgets/tasks/pass';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { passFloor } from './palace-pass';

/** Screen with the rewards for floors of the palace, free ones and those of the pass. */
export class StageMJReward extends GameLayerProxy {
  override getUIClass = () => LayerStageMJReward;
  override getUrl = () => 'ui://摸金校尉/组件_摸金校尉_通关奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Task list of each tab. */
const lists = [TaskType.DG_1, TaskType.DG_2] as const;
/**
 * These are indexes into `lists` and also the page numbers of the '页签' controller, so all three
 * must keep the same order.
 */
const [free, paid] = [0, 1];

class LayerStageMJReward extends GameLayer<StageMJReward> {
  override readonly tables = ['taskRef_7', 'taskRef_8'] as const;
  override readonly closesForOthers = true;

  private curType = free;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    await this.load();
  }

  /**
   * Requests both lists at once, because the badges on the tabs depend on both, whichever tab is
   * open.
   */
  private async load(): Promise<void> {
    await DI.ModelMgr.ModelStage.requestCmdTaskList(lists);
  }

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.renderListItem);
    com.tm('btn_tpye0').setClick(() => this.turnTo(free));
    com.tm('btn_tpye1').setClick(() => {
      // Checked on each tap. Without payment the free tab stays open and a tip appears.
      if (DI.SDKMgr.getSDK().isCanPay()) this.turnTo(paid);
      else DI.showTipFW('敬请期待');
    });
    com.tm('btn_buy').setClick(this.openBuy, this);
  }

  override enter(): void {
    const { DIEvent } = DI;
    // A payment can unlock the pass while this screen is open, so the tasks are requested again.
    this.listen(DI.Net, 'CmdPayBC', this.load);
    this.listen(DIEvent, DIEventType.TASK_HAS_PAYIINFO_RETURN, this.updateView);
    this.listen(DIEvent, DIEventType.RECHARGE_ITEMS_INFO_RETURN, this.updateView);
    this.listen(DIEvent, DIEventType.TOWER_GET_REWARD, this.updateView);
    // Starts on the free tab whatever was open before, and draws the first view.
    this.turnTo(free);
  }

  private turnTo(type: number): void {
    this.curType = type;
    this.com.setSelectedIndex('页签', type);
    this.updateView();
  }

  private get isBought(): boolean {
    return DI.ModelMgr.ModelStage.hasPass(TaskType.DG_2);
  }

  private updateView(): void {
    const { com, curType, isBought } = this;
    com.setSelectedPage('高级', isBought);
    const tasks = claimableTasks(lists[curType]);
    com.tm('list', List).update(tasks);
    com.setSelectedPage('有无', tasks.length > 0);
    com.tm('btn_tpye0').setSelectedPage('红点', hasAchieved(TaskType.DG_1));
    // Reached floors count only once the pass is bought. Without it, a player at floor 199 has
    // achieved tasks there but can't claim them, so no badge appears.
    const isWaiting = isBought && hasAchieved(TaskType.DG_2);
    com.tm('btn_tpye1').setSelectedPage('红点', isWaiting);
  }

  private renderListItem(_index: number, row: Component, { task, row: { name, reward } }: PassTask): void {
    row
      .tm('text_title', Label)
      .setVar('tips', name)
      .setVar('my', DI.ModelMgr.ModelStage.passedFloors)
      .setVar('need', floorIn(name))
      .flushVars();
    // Rows of the free tab are never locked, whether or not the pass is bought.
    row.setSelectedPage('高级', this.curType === paid && !this.isBought);
    row.setSelectedPage('可领取', task.status === TaskState.Achieved);
    row.tm('btn_get').setClick(() => this.onClickGet(task.taskRefId));
    // Closes this screen, since floors are fought from the palace screen.
    row.tm('btn_go').setClick(this.unload, this);
    showGoods(row.tm('list_reward', List), reward);
  }

  private async onClickGet(taskRefId: number): Promise<void> {
    await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(taskRefId);
    // The player may have closed the screen while the request was running, and its components must
    // not be touched then. A failed claim also redraws, which leaves the row as it was.
    if (this.isValid) this.updateView();
  }

  private openBuy(): void {
    // Floor 200 itself is enough: 199 gives the tip, 200 opens the offer.
    if (DI.ModelMgr.ModelStage.passedFloors < passFloor) DI.showTipFW('地宫通关200层开启');
    else DI.CtrlMgr.CtrlStage.openPassWord();
  }
}

/** Extracts the floor from the name of a task: "通关地宫第30层". */
function floorIn(name: string): string {
  // Cuts at the first '层', leaving "通关地宫第30", then takes what follows the last '第': "30". A name
  // without '第' yields everything before '层', so the names in the table must keep this pattern.
  return name.split('层')[0].split('第').at(-1) ?? '';
}
