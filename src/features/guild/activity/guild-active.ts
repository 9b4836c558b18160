/*
 * Shows the level of the player's activity, the effects of this level and the next, and the
 * guild's tasks. All of it is drawn from one answer of the server, which is asked for on entering,
 * when a day begins and after each successful claim or upgrade. Nothing is counted up locally, so
 * the screen can't drift from the server. The tasks come from the table, and the answer adds their
 * status and progress.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdGuildActiveInfoRspMsg, CmdTaskVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showTask } from '#app/widgets/tasks/show-task';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

/** The player's activity in the guild: its level, the bonus for heroes, and the tasks that raise it. */
export class GuildActive extends GameLayerProxy {
  override getUIClass = () => LayerGuildActive;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟活跃';
}

/**
 * A line of the list. Only three fields of the server's task are required, so that a task missing
 * from the answer can be made up.
 */
interface ShownTask {
  row: RefRow<'guildTaskRef'>;
  task: Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'>;
}

class LayerGuildActive extends GameLayer<GuildActive> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildTaskRef', 'guildActiveRef', 'sundriesRef'] as const;

  override init(): void {
    const { com } = this;
    const { ModelGuild } = DI.ModelMgr;
    for (const name of ['list_pro_before', 'list_pro_upgrade']) {
      com.tm(name, List).init(undefined, updateRenderListProp);
    }
    com.tm('list_task', List).init(this, this.updateRenderListTask);
    com
      .tm('btn_upgrade')
      .setClick(() => this.askOnce(() => this.change(ModelGuild.CmdGuildActiveLevelUpReqMsg())));
    // Empty until the first answer, so that no text from the layout is taken for real values.
    for (const name of ['lb_lv', 'lb_exp']) com.tm(name).text = '';
    com.tm('pb_exp', ProgressBar).value = 0;
  }

  override enter(): void {
    this.whenDayBegins(this.updateView);
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const info = await DI.ModelMgr.ModelGuild.CmdGuildActiveInfoReqMsg();
    // Without an answer the old contents stay, and a screen closed in the meantime is left alone.
    if (!info || !this.isValid) return;
    const tasks = DI.Ref.RefMgrguildTaskRef.getRefAll().map(row => ({ row, task: taskOf(row, info) }));
    // Sorting in place is harmless to the table, because map has made a new array.
    this.com.tm('list_task', List).update(tasks.sort(sortTask));
    this.showLevel(info);
  }

  private showLevel({ activeLevel, weeklyActivePoint }: CmdGuildActiveInfoRspMsg): void {
    const { com } = this;
    const { RefMgrguildActiveRef } = DI.Ref;
    const row = RefMgrguildActiveRef.getRef('refId', activeLevel);
    const next = RefMgrguildActiveRef.getRef('refId', activeLevel + 1);
    com.tm('lb_lv').text = String(activeLevel);
    com.tm('list_pro_before', List).update(row?.effect ?? []);
    com.tm('list_pro_upgrade', List).update(next?.effect ?? []);
    com.setSelectedPage('满级', !next);
    // At the highest level there is no next row and nothing to pay for, so the price, the bar and
    // the button are left as they are.
    if (!next || !row) return;
    // The price for reaching the next level stands in the row of the current one. With 30 points
    // and a price of 50 the label reads "30/50" and the button is gray; from 50 points on it
    // isn't.
    const price = row.cost[0].number;
    com.tm('lb_exp').text = `${weeklyActivePoint}/${price}`;
    const bar = com.tm('pb_exp', ProgressBar);
    bar.max = price;
    bar.value = weeklyActivePoint;
    // The button still works: the server tells the player what is missing.
    com.tm('btn_upgrade').grayed = weeklyActivePoint < price;
  }

  private updateRenderListTask(_index: number, line: Component, { row, task }: ShownTask): void {
    const { ModelGuild } = DI.ModelMgr;
    const claim = (taskRefId: number) => void this.change(ModelGuild.CmdGuildTaskTakeRewardReqMsg(taskRefId));
    // The description is passed as the name, in a copy that leaves the table's row unchanged.
    showTask(this, line, { row: { ...row, name: row.desc }, task }, { claim });
  }

  /** Updates the screen if the request succeeds. */
  private async change(request: Promise<boolean>): Promise<void> {
    // The screen may have been closed during the request, and then no second one is sent for its
    // contents.
    if ((await request) && this.isValid) await this.updateView();
  }
}

function updateRenderListProp(_index: number, line: Component, effect: AttributeEffect): void {
  line.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
  line.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
  line.tm('lb_value').text = GameConsts.getAttrValue(effect);
}

/** Tasks that the server doesn't list have no progress yet. */
function taskOf({ taskRefId }: RefRow<'guildTaskRef'>, { task }: CmdGuildActiveInfoRspMsg) {
  const known = task.find(each => each.taskRefId === taskRefId);
  return known ?? { taskRefId, status: TaskState.UnAccepted, progress: 0 };
}

/** Sorts claimable rewards first, claimed ones last. */
function sortTask({ task: one }: ShownTask, { task: other }: ShownTask): number {
  // Tasks in the same place give a difference of 0, which is falsy, so their ids decide and the
  // order stays the same after each update.
  return placeOf(one.status) - placeOf(other.status) || one.taskRefId - other.taskRefId;
}

function placeOf(status: TaskState): number {
  if (status === TaskState.Achieved) return 0;
  // States other than achieved and finished share the middle, including the one made up for tasks
  // that the server doesn't list.
  return status === TaskState.Finished ? 2 : 1;
}
