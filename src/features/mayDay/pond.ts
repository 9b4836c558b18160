/*
 * Fills the carp lottery tab with the ticket count, today's entries, the winners of the prizes and
 * the state of the ticket tasks. `initAsync` has to load the task rows before `init` runs, because
 * `init` writes their names into numbered labels. `refresh` is the main path: it runs on entry,
 * after an attendance answer and when a day begins. It also stores `left`, which `takePart` reads
 * on a later tap.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import type { CmdActivityLuckyInfoRspMsg, CmdPlayerInfo, CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { luckyTicket, MayDayRefName } from './table-names';

/**
 * Prize numbers start at 1. They are compared with `refId` in the answer and also form the names
 * of the winner cells.
 */
const prizes = 3;
/** Maximum number of winners shown for a prize. */
const maxWinners = 4;

/** Carp lottery: players enter with tickets, and the winners are drawn once a day. */
export class MayDayLuck extends GameTabProxy {
  override getUIClass = () => TabMayDayLuck;
  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2_幸运锦鲤';
}

class TabMayDayLuck extends GameTab<MayDayLuck> {
  /**
   * A row's position picks its UI children: row 0 belongs to `文本_任务1` and `按钮_勾选1`.
   */
  private conditions: readonly TaskRow[] = [];
  /** Number of tickets that the player can still use today. */
  private left = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    this.conditions = await DI.ModelMgr.ModelMayDay.getRefByName(MayDayRefName.labourLuckyTaskRef);
  }

  override init(): void {
    const { com } = this;
    DI.ModelMgr.ModelBag.setResIcon(com.tm('icon'), luckyTicket, false);
    com.tm('按钮_参与抽奖').setClick(this.takePart, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.xingyunjinli));
    for (const [index, { name }] of this.conditions.entries()) {
      com.tm(`文本_任务${index + 1}`).text = FW.G_W(name);
      // The checkbox only mirrors the task's status, so a tap must not toggle it.
      com.tm(`按钮_勾选${index + 1}`).touchable = false;
    }
  }

  override enter(): void {
    // A changed item only redraws the count from the bag, without a request.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showTickets);
    this.listen(DI.Net, 'CmdActivityLuckyAttendRspMsg', this.refresh);
    this.whenDayBegins(this.refresh, 1500);
    void this.refresh();
  }

  private get tickets(): number {
    return DI.ModelMgr.ModelBag.getBagItemNum(luckyTicket);
  }

  private showTickets(): void {
    this.com.tm('文本_数量').text = String(this.tickets);
  }

  private takePart(): void {
    // Tickets are checked first, so a player who lacks both tickets and entries is told about the
    // tickets. `left` is 0 until the first answer arrives, which keeps the window closed until
    // then.
    if (this.tickets < 1) DI.showTipFW('道具不足');
    else if (this.left < 1) DI.showTipFW('剩余次数不足');
    else DI.CtrlMgr.CtrlMayDay!.showAttendLuck(this.left);
  }

  private async refresh(): Promise<void> {
    this.showTickets();
    const { ModelAct, ModelMayDay } = DI.ModelMgr;
    const { actId } = ModelMayDay;
    const info = await ModelMayDay.reqLuckyInfo(actId);
    // The tab can be gone once an answer arrives, so validity is tested after both requests.
    if (!info || !this.isValid) return;
    this.showPond(info);
    const tasks = await ModelAct.cmdActivityTaskInfoReqMsg(actId, MayDayRefName.labourLuckyTaskRef);
    if (tasks && this.isValid) this.showConditions(tasks.task);
  }

  private showPond({ cmdLuckInfo, cmdLuckPlayerInfo }: CmdActivityLuckyInfoRspMsg): void {
    this.left = cmdLuckInfo.totalLeftTimes;
    this.com
      .tm('文本_参与次数', Label)
      .setVar('count', cmdLuckInfo.todayTimes ?? 0)
      .flushVars();
    for (let prize = 1; prize <= prizes; prize++) {
      // A prize without an entry yields an empty list, so its cells are still visited and switched
      // to the empty state.
      const winners = cmdLuckPlayerInfo.find(({ refId }) => refId === prize)?.tlCmdPlayerInfo ?? [];
      for (let leaf = 1; leaf <= maxWinners; leaf++) {
        // `find` tolerates a missing cell, so a prize may have fewer than four places in the
        // layout.
        const com = this.com.tm('组件_中奖').find(`com${prize}_${leaf}`) as Component | undefined;
        if (com) showWinner(com, winners[leaf - 1]);
      }
    }
  }

  private showConditions(tasks: readonly CmdTaskVO[]): void {
    for (const [index, { taskRefId }] of this.conditions.entries()) {
      // A task that the answer leaves out counts as accepted. The comparison relies on the numeric
      // order of `TaskState`.
      const status = tasks.find(task => task.taskRefId === taskRefId)?.status ?? TaskState.Accepted;
      this.com.tm(`按钮_勾选${index + 1}`).setSelectedPage('button', status >= TaskState.Achieved);
    }
  }
}

function showWinner(leaf: Component, winner: CmdPlayerInfo | undefined): void {
  // The page is switched before the early return, so that a vacant place changes too.
  leaf.setSelectedPage('玩家', !!winner);
  if (!winner?.info) return;
  showAvatar(leaf.tm('com_head'), winner.info);
  leaf.tm('文本_名字').text = winner.info.name;
}
