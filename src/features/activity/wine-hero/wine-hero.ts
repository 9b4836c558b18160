/*
 * Shows the event's tasks, spirit total, countdown and next payment reward, and lets the player
 * claim finished tasks. The layer keeps one server answer in state: initAsync fetches it before
 * the screen is entered, and sendRequestInfo replaces it after a payment, a claim, a new day or an
 * outside refreshMain call. Each answer goes through updateView, which redraws the screen from it,
 * while the buttons read state when they are clicked. The two reward screens are fed from the same
 * answer, so their lists agree with this one.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdTaskListRspMsg, CmdTaskVO } from '#app/generated/messages';
import { RequestTaskList, RequestTaskTakeReward } from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import type { TaskRow } from '#app/ref/rows/task';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showTask } from '#app/widgets/tasks/show-task';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { getNumberMaxHQ, isClaimable, rechargeTiers, spiritTiers } from './tiers';

/** Wine and heroes event (煮酒论英雄): tasks give spirit, and spirit gives rewards. */
export class ActivityWineHero extends GameLayerProxy {
  override getUIClass = () => LayerActivityWineHero;
  override getUrl = () => 'ui://煮酒论英雄/组件_煮酒论英雄';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;

  refreshMain(): void {
    void this.ui?.sendRequestInfo();
  }
}

const charges = 1;

interface Entry {
  task: CmdTaskVO;
  row: TaskRow;
}

class LayerActivityWineHero extends GameLayer<ActivityWineHero> {
  override readonly tables = [
    'taskTypeRef',
    'taskConfigRef',
    'taskRef_25',
    'systemDescRef',
    'getAwayRef',
    'taskBoilWineHeroRechargeRef',
    'taskBoilWineHeroRewardRef',
  ] as const;
  override readonly closesForOthers = true;

  private state: CmdTaskListRspMsg | undefined;

  override async initAsync(): Promise<void> {
    // The base step is awaited before askState, which reads taskTypeRef, one of the tables listed
    // above.
    await super.initAsync();
    this.state = await askState();
  }

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showEntry);
    com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhujiulunyingxiong));
    com.tm('btn_go').setClick(() => DI.CtrlMgr.CtrlVip.openVip(charges));
    // state is read at click time, not captured here, so the reward screen opens with the latest
    // answer. Without one it gets 0 and an empty list.
    com.tm('btn_reward').setClick(() => {
      const { rechargeNum = 0, rechargeState: tlCmdRewardState = [] } = this.state ?? {};
      DI.CtrlMgr.CtrlActivity!.activityWineHeroTotalReward.load({ rechargeNum, tlCmdRewardState });
    });
    com.tm('btn_hero').setClick(() => {
      const { activePoints: hqzNum = 0, haughtinesState: tlCmdRewardState = [] } = this.state ?? {};
      DI.CtrlMgr.CtrlActivity!.activityWineHeroLevelReward.load({ hqzNum, tlCmdRewardState });
    });
  }

  override enter(): void {
    this.listen(DI.Net, 'CmdPayBC', this.buyCb);
    this.whenDayBegins(this.sendRequestInfo, 1500);
    // Without a first answer there is nothing to draw, so the screen closes itself instead of
    // showing empty fields.
    if (this.state) this.updateView(this.state);
    else this.unload();
  }

  async sendRequestInfo(): Promise<void> {
    const state = await askState();
    // The layer may have been left during the await, so isEnter is checked before its components
    // are touched. A missing answer keeps the last state on screen.
    if (!state || !this.isEnter) return;
    this.state = state;
    this.updateView(state);
    const { activityWineHeroTotalReward, activityWineHeroLevelReward } = DI.CtrlMgr.CtrlActivity!;
    activityWineHeroTotalReward.updateList(state.rechargeState, state.rechargeNum);
    activityWineHeroLevelReward.updateList(state.haughtinesState, state.activePoints);
  }

  private buyCb(): void {
    void this.sendRequestInfo();
    DI.CtrlMgr.CtrlMainUI.mainUITopRight.refreshRedPoint();
  }

  // ---- View

  private updateView(state: CmdTaskListRspMsg): void {
    const { com } = this;
    const { activePoints, endTime, haughtinesState, rechargeNum, rechargeState, task } = state;
    const bar = com.tm('proLoad', ProgressBar);
    bar.max = getNumberMaxHQ(activePoints);
    bar.value = activePoints;
    com.tm('text_total').text = String(activePoints);
    // A task whose id has no row in taskRef_25 is dropped, since showEntry needs both halves.
    const entries = task.flatMap((task): Entry[] => {
      const row = DI.Ref.RefMgrtaskRef_25.getRef('taskRefId', task.taskRefId);
      return row ? [{ task, row }] : [];
    });
    com.tm('list', List).update(entries.toSorted((a, b) => a.task.taskRefId - b.task.taskRefId));
    this.showRechargeReward(rechargeNum);
    com.tm('btn_reward').setSelectedPage(
      '红点',
      rechargeTiers().some(tier => isClaimable(tier, rechargeNum, rechargeState)),
    );
    com.tm('btn_hero').setSelectedPage(
      '红点',
      spiritTiers().some(tier => isClaimable(tier, activePoints, haughtinesState)),
    );
    showTimeLeft(this, com.tm('text_time'), endTime, {
      write: seconds =>
        (seconds < TimeUtil.S_DayTime ? FW.G_W('0天') : '') + TimeUtil.timeSec2HMSStrAct(seconds),
    });
  }

  /** Shows the next reward for payments, or the last one. */
  private showRechargeReward(paid: number): void {
    const tiers = rechargeTiers();
    // find takes the first tier that is not below the paid amount, so the tiers must come in
    // ascending order and must not be empty. With tiers at 100 and 300, a payment of 100 still
    // shows the first tier, 101 shows the second, and 500 falls back to the last.
    const { reward, rewardDesc, value } = tiers.find(({ value }) => value >= paid) ?? tiers.at(-1)!;
    showGoods(this.com.tm('reward_list', List), reward);
    const [done, aim] = [paid, value].map(amount => GameConsts.changeGold(amount));
    this.com.tm('text_task').text = `${FW.G_W(rewardDesc)}(${done}/${aim})`;
  }

  private showEntry(_index: number, com: Component, { task, row }: Entry): void {
    // Progress is capped for display only: 7 with a target of 5 is passed on as 5, and without a
    // finish condition it becomes 0. The copy leaves the task in state unchanged.
    const target = row.finishCondition?.target ?? 0;
    const shown = { ...task, progress: Math.min(Number(task.progress), target) };
    showTask(
      this,
      com,
      { task: shown, row },
      {
        progress: (done, aim) => `(${done}/${aim})`,
        claim: taskRefId => void this.claim(taskRefId),
      },
    );
  }

  private async claim(taskRefId: number): Promise<void> {
    const answer = await claimOnce(new RequestTaskTakeReward({ taskRefId, taskType: 0 }));
    if (!answer) return;
    // The reward tip appears even if the screen was closed during the request; only the reload
    // needs the screen.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    if (this.isEnter) await this.sendRequestInfo();
  }
}

function askState(): Promise<CmdTaskListRspMsg | undefined> {
  const list = DI.Ref.RefMgrtaskTypeRef.getRef('key', 'BoilWineHero')!.refId;
  return DI.Net.send(new RequestTaskList({ type: [list] }));
}
