/*
 * Shows one day of a seven-day event: keys for its lists, and the rows of the chosen list. The
 * edition supplies the tables and the state. `enter` draws cached records if there are some and
 * asks for new ones; after that, the state's event for this day redraws everything through `show`.
 * Claims and purchases send their request and show the reward, but leave the redrawing to that
 * event. The selection is kept by name, so it survives a rebuild of the lists.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTask } from '#app/widgets/tasks/show-task';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Edition } from './editions';
import type { DayGift, DayTask } from './rows';

export interface DayParams {
  /** 1 to 7. */
  day: number;
  /** Whether to open the first list with something to claim. */
  needJump: boolean;
}

/**
 * The two kinds are told apart by the key `gift`. The record is cut down to three fields so that
 * `rowsOf` can make one up for a task that has none.
 */
type Row =
  { task: DayTask; record: Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'> } | { gift: DayGift };

interface DayList {
  /**
   * Doubles as the key of the selection, so names have to differ within a day.
   */
  name: string;
  rows: readonly Row[];
}

/** Claimable tasks come first, finished ones last. */
const order = [TaskState.Achieved, TaskState.Accepted, TaskState.UnAccepted, TaskState.Finished];

/** Tasks and gifts of one day. */
export abstract class DayPage<Proxy extends AnyProxy> extends GameTab<Proxy> {
  protected abstract readonly edition: Edition;

  private day = 1;
  private needJump = false;
  /** Name of the selected list. */
  private chosen = '';

  override init({ day, needJump }: DayParams): void {
    this.day = day;
    this.needJump = needJump;
    this.com.tm('list_pageTab', List).initVirtualList(this, this.showKey, this.tapButton);
    this.com.tm('list_item', List).initVirtualList(this, this.showRow);
  }

  override enter(): void {
    // The event carries a day, and updates for other days leave this page alone.
    this.listen(DI.DIEvent, this.edition.state.kind.infoChanged, day => {
      if (day === this.day) this.show();
    });
    if (this.info) this.show();
    const ask = () => this.edition.state.ask(this.day);
    this.whenDayBegins(ask);
    void ask();
  }

  private get info() {
    return this.edition.state.infoOf(this.day);
  }

  private show(): void {
    const lists = this.lists();
    // With nothing to claim, the empty name matches no list and the first one opens. The flag is
    // cleared next, so later updates keep the player's choice instead of jumping again.
    if (this.needJump) this.chosen = lists.find(list => this.isLit(list))?.name ?? '';
    this.needJump = false;
    const shown = lists.find(({ name }) => name === this.chosen) ?? lists[0];
    this.chosen = shown.name;
    this.com.tm('list_pageTab', List).update(lists);
    this.com.tm('list_item', List).update(shown.rows);
  }

  /** Up to three lists of tasks, followed by the list of gifts. */
  private lists(): DayList[] {
    const { day, edition } = this;
    const tasks = edition.tasks().filter(task => task.day === day);
    const gifts = edition.gifts().filter(({ days }) => days === day);
    const lists = [1, 2, 3].map(list => tasks.filter(task => task.list === list));
    // A list without rows has no name either, and the filter drops it. A day with tasks in lists 1
    // and 3 and one gift gets three keys.
    return [
      ...lists.map(tasks => ({ name: tasks[0]?.listName, rows: this.rowsOf(tasks) })),
      { name: gifts[0]?.typeName, rows: gifts.map(gift => ({ gift })) },
    ].filter(({ rows }) => rows.length);
  }

  /** Tasks without a record on the server have not begun. */
  private rowsOf(tasks: readonly DayTask[]): Row[] {
    const rows = tasks.map(task => {
      const record = this.info?.taskVO.find(({ taskRefId }) => taskRefId === task.id);
      return { task, record: record ?? { taskRefId: task.id, status: TaskState.Accepted, progress: 0 } };
    });
    // Sorting is stable, so tasks of equal status keep the order of the table. Finished, no
    // record, claimable becomes claimable, no record, finished.
    return rows.toSorted((a, b) => order.indexOf(a.record.status) - order.indexOf(b.record.status));
  }

  /**
   * A record with a `payCount` of 0 counts as not bought, and so does every gift while the day's
   * info is missing.
   */
  private isBought({ id }: DayGift): boolean {
    return !!this.info?.payInfo.some(({ refId, payCount }) => refId === id && payCount > 0);
  }

  /** Whether the list has a reward to claim or a free gift. */
  private isLit({ rows }: DayList): boolean {
    return rows.some(row =>
      'gift' in row
        ? !row.gift.realPrice && !this.isBought(row.gift)
        : row.record.status === TaskState.Achieved,
    );
  }

  // ---- Tabs of the lists

  private showKey(_index: number, key: Component, list: DayList): void {
    key.text = FW.G_W(list.name);
    key.setSelectedPage('活动', this.edition.name);
    key.setSelectedPage('select', list.name === this.chosen);
    key.setSelectedPage('红点', this.isLit(list));
  }

  private tapButton(_index: number, _key: Component, { name }: DayList): void {
    if (name === this.chosen) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.chosen = name;
    // Redraws the keys as well, since the mark of the selected one moves.
    this.show();
    // The old offset belonged to the list shown before.
    this.com.tm('list_item', List).scrollToView(0);
  }

  // ---- Tasks and gifts

  private showRow(_index: number, com: Component, row: Row): void {
    com.setSelectedPage('类型', 'gift' in row ? '礼包' : '任务');
    if ('gift' in row) this.showGift(com, row.gift);
    else showTask(this, com, { task: row.record, row: row.task }, { claim: () => this.claim(row.task) });
  }

  private showGift(com: Component, gift: DayGift): void {
    const { name, realPrice, originalPrice, reward } = gift;
    const { ModelBag } = DI.ModelMgr;
    const icon = ModelBag.getResIconById(Currency.diamonds);
    const key = com.tm2('btn_buy');
    com.tm('title2').text = FW.G_W(name);
    com.setSelectedPage('状态', this.isBought(gift) ? '已领取' : '可领取');
    com.tm('loader_resIcon').icon = icon;
    com.tm('text_originalPrice').text = String(originalPrice);
    key.icon = icon;
    key.text = String(realPrice);
    key.setSelectedPage('红点', !realPrice);
    key.setClick(() => this.buy(gift));
    showGoods(com.tm('list_item', List), reward);
  }

  private async claim({ id, reward }: DayTask): Promise<void> {
    // The reward on display comes from the task's table row, and appears only after the state
    // reports success.
    if (await this.edition.state.finishTask(id)) DI.CtrlMgr.CtrlTip.showRewardGet(reward);
  }

  private async buy({ id, reward }: DayGift): Promise<void> {
    if (await this.edition.state.buy(this.day, id)) DI.CtrlMgr.CtrlTip.showRewardGet(reward);
  }
}
