/*
 * Lets the player pick treasures, of which some need a finished task first, and sends the picks
 * together. `refresh` loads the taken treasures and the task records, then redraws the cells and
 * sets both `taken` and `chosen`. Clicks change only `chosen` and the clicked cell. `confirm`
 * sends that list and refreshes on success.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { Treasure } from './model-soul-recruit';
import { SoulRecruitRefName } from './table-names';

const { SoulRecruitParyRef, SoulRecruitParyTaskRef } = SoulRecruitRefName;

/**
 * Exact number of picks: `toggle` refuses more and `confirm` refuses fewer.
 */
const maxChosen = 3;

/** Treasures. The player can take three of them, once. */
export class SoulRecruitPary extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitPary;
  override getUrl = () => 'ui://魂将招募/组件_祈愿赠礼';
}

class TabSoulRecruitPary extends GameTab<SoulRecruitPary> {
  /** Ids of the treasures that the player has taken. */
  private taken: readonly number[] = [];
  /**
   * Picks on the screen, not sent until `confirm`. A refresh replaces them with the taken ones.
   */
  private chosen: number[] = [];

  override init(): void {
    const { CtrlNormal } = DI.CtrlMgr;
    this.com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.qiyuanzengli));
    this.com.tm('btn_select').setClick(this.confirm, this);
  }

  override enter(): void {
    this.whenDayBegins(this.refresh, 1500);
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelSoulRecruit.endTime);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    const { actId } = ModelSoulRecruit;
    const answer = await ModelSoulRecruit.reqSummonPrayInfo(actId);
    // Asked only after the first answer has come. If that one fails, `wishes` is falsy too, so the
    // check below covers both requests.
    const wishes = answer && (await ModelAct.cmdActivityTaskInfoReqMsg(actId, SoulRecruitParyTaskRef));
    if (!wishes || !this.isEnter) return;
    this.taken = answer.refId;
    // Copied, because `toggle` pushes into this array and `taken` must keep what the server
    // answered.
    this.chosen = [...answer.refId];
    const done = wishes.task.filter(({ status }) => status === TaskState.Finished);
    const treasures = ModelSoulRecruit.getRefByName(SoulRecruitParyRef);
    for (const treasure of treasures) {
      const { taskRefId } = treasure;
      // A treasure without a task is open from the start. For the others the task must be
      // finished, and having reached its goal is not enough.
      this.showTreasure(treasure, !taskRefId || done.some(task => task.taskRefId === taskRefId));
    }
    // Hidden as soon as one of the listed treasures has been taken, since the choice is made once.
    this.com.tm('btn_select').visible = !treasures.some(({ refId }) => this.taken.includes(refId));
  }

  /** Ignores treasures that the design has no place for. */
  private showTreasure({ refId, reward, desc = '' }: Treasure, isOpen: boolean): void {
    const cell = this.com.find(`item_${refId}`) as Component | undefined;
    if (!cell) return;
    fillCell(cell.tm('com_icon_1'), reward[0]);
    cell.tm('lb_desc').text = FW.G_W(desc);
    const isTaken = this.taken.includes(refId);
    cell.setSelectedPage('状态', isTaken ? '已选择' : isOpen ? '可选择' : '未完成');
    cell.tm('btn_select').setClick(() => this.toggle(cell, refId, isOpen));
  }

  private toggle(cell: Component, refId: number, isOpen: boolean): void {
    // After three have been taken, clicks change nothing.
    if (this.taken.length >= maxChosen) return;
    // Comes before the limit, so that a pick can be taken back when three are chosen: a click on 7
    // turns 4, 7, 9 into 4, 9.
    if (this.chosen.includes(refId)) {
      this.chosen = this.chosen.filter(chosen => chosen !== refId);
      cell.setSelectedPage('状态', '可选择');
    } else if (!isOpen) {
      DI.showTipFW('未完成任务!');
    } else if (this.chosen.length >= maxChosen) {
      DI.showTipFW('最多选择3件珍宝!');
    } else {
      this.chosen.push(refId);
      cell.setSelectedPage('状态', '已选择');
    }
  }

  private async confirm(): Promise<void> {
    const { ModelSoulRecruit } = DI.ModelMgr;
    if (this.chosen.length < maxChosen) {
      DI.showTipFW('请选择3件珍宝!');
    } else if (await ModelSoulRecruit.reqSummonPraySelect(ModelSoulRecruit.actId, this.chosen)) {
      await this.refresh();
    }
  }
}
