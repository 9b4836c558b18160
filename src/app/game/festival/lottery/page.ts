/*
 * Runs the main page of a lottery: the current wish, the progress towards it, the draw buttons
 * with their costs, and the ways into the popups. The tables load in `initAsync`, and `init` and
 * `enter` rely on them. After that the page follows events: a new wish redraws the wish, a change
 * of items redraws the costs, and a claimed task redraws the badge. `refresh` asks the server for
 * luck and wish, on entering and after each successful draw.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { Goods, SettingRow } from '#app/ref/row-shapes';
import { settingsIn } from '#app/ref/settings';
import { fillCell } from '#app/widgets/goods/show-goods';
import { StringUtil } from '#framework/string-util';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showFestivalTime } from '../show-festival-time';
import type { FestivalLottery, LotteryPrize } from './lottery';
import type { ChanceWindow, PrizeWindow } from './prizes';
import type { DrawTaskWindow } from './tasks';
import type { WishWindow } from './wishes';

/** Number of draws and price in tickets for each button. */
const keys = [
  { name: 'one', times: 1, need: 1 },
  { name: 'ten', times: 10, need: 10 },
  { name: 'fifty', times: 50, need: 45 },
] as const;

/**
 * A class that can be created without arguments and makes that kind of popup. The abstract base
 * classes themselves do not fit, so a festival has to supply its own subclasses.
 */
type WindowOf<Proxy> = (new () => Proxy) & ProxyClass;

/** Page of a festival's lottery, see `FestivalLottery`. */
export abstract class LotteryPage extends GameTabProxy {
  abstract readonly lottery: FestivalLottery;
  /**
   * Their parameters differ: `wish` gets the id of the current wish, `prizes` and `chances` get
   * the prize rows, and `tasks` gets none.
   */
  abstract readonly windows: {
    readonly wish: WindowOf<WishWindow>;
    readonly prizes: WindowOf<PrizeWindow>;
    readonly chances: WindowOf<ChanceWindow>;
    readonly tasks: WindowOf<DrawTaskWindow>;
  };

  override getUIClass = () => TabLottery;
}

class TabLottery extends GameTab<LotteryPage> {
  private prizes: readonly LotteryPrize[] = [];
  /** Id of the goods that a draw costs. */
  private ticket = 0;
  /**
   * `refId` of the wished prize, as last reported by the server or by the `wished` event. It is 0
   * before that.
   */
  private wish = 0;
  /**
   * Progress towards the guaranteed prize, from the last answer to `askInfo`. The `wished` event
   * does not carry it.
   */
  private luck = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelAct, ModelBag } = DI.ModelMgr;
    const { type, tables, costKey } = this.proxy.lottery;
    const [prizes, settings] = [
      await ModelAct.tableOf<LotteryPrize>(type, tables.prizes),
      await ModelAct.tableOf<SettingRow>(type, tables.settings),
    ];
    this.prizes = prizes ?? [];
    // Only the first goods of the setting count as the ticket. The id stays 0 if the setting is
    // absent.
    this.ticket = settingsIn<Record<string, Goods[]>>(settings)[costKey]?.[0].refId ?? 0;
    await ModelBag.preloadBagRefs();
  }

  override init(): void {
    // The click handlers below keep this reference to the rows, so `initAsync` must have filled
    // `prizes` before.
    const { com, proxy, prizes } = this;
    const { windows, lottery } = proxy;
    for (const name of ['btn_add', 'btn_add_big']) {
      // `this.wish` is read at the tap, so the popup starts from the latest wish and not from the
      // one at the time of `init`.
      com.tm(name).setClick(() => proxy.addPanel(windows.wish, this.wish));
    }
    com.tm('btn_preview').setClick(() => proxy.addPanel(windows.prizes, prizes));
    com.tm('btn_probability').setClick(() => proxy.addPanel(windows.chances, prizes));
    com.tm('btn_reward').setClick(() => proxy.addPanel(windows.tasks));
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(lottery.help));
    for (const { name, times, need } of keys) {
      com.tm(`btn_${name}`).setClick(() => this.draw(times, need));
    }
    // Best prizes by ascending id: of the rows 7 and 3 with order 1 and row 5 without, the list
    // shows 3, then 7. The popups still get the rows in table order.
    const best = prizes.filter(({ order }) => order === 1).toSorted((a, b) => a.refId - b.refId);
    com.tm('list', List).init(undefined, (_index, cell: Component, { reward }: LotteryPrize) => {
      fillCell(cell.tm('com_item'), reward[0]);
    });
    com.tm('list', List).update(best);
  }

  override enter(): void {
    const { lottery } = this.proxy;
    showFestivalTime(this, this.com.tm('lb_time'), lottery.type);
    this.listen(DI.DIEvent, lottery.wished, this.showWish);
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, this.showTaskBadge);
    // Covers the tickets spent on a draw as well, since `refresh` does not redraw the costs.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.showCosts();
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const info = await this.proxy.lottery.askInfo();
    if (!this.isValid) return;
    if (info) {
      // Must be set before `showWish`, which copies it into the progress bar.
      this.luck = info.luckyPoint;
      this.com.tm('lb_luck').text = String(this.luck);
      this.showWish(info.likeRewardRefId);
    }
    await this.showTaskBadge();
  }

  /**
   * Also the listener of the `wished` event, which passes just the id. An id that is not among the
   * prizes, such as 0, shows the page without a wish.
   */
  private showWish(refId: number): void {
    const { com } = this;
    this.wish = refId;
    const prize = this.prizes.find(row => row.refId === refId);
    com.setSelectedPage('selectReward', prize ? '1' : '0');
    const bar = com.tm('sli_progress', ProgressBar);
    // With a wish that is guaranteed after 80 draws and a luck of 30, the bar stands at 30 of 80.
    // Without a wish both values are 0.
    bar.max = prize?.luckyPoint ?? 0;
    bar.value = prize ? this.luck : 0;
    if (!prize) return;
    const wished = { refId: prize.reward[0].refId, number: 0 };
    for (const name of ['com_item', 'com_item_1']) fillCell(com.tm(name), wished, false);
  }

  /**
   * With 12 tickets, the buttons for one and ten draws get a green number and a badge, while the
   * one for fifty, which needs 45, gets a red number and none. The text for ten is then 12/10,
   * with just the 12 coloured.
   */
  private showCosts(): void {
    const { ModelBag } = DI.ModelMgr;
    const owned = ModelBag.getBagItemNum(this.ticket);
    for (const { name, need } of keys) {
      const cost = this.com.tm(`consume_${name}`);
      const colour = owned >= need ? '[color=#33FF33]' : '[color=#ff0000]';
      cost.tm('icon').icon = ModelBag.getResIconById(this.ticket);
      cost.tm('lb_consume').text = StringUtil.format('{0}{1}[/color]/{2}', colour, owned, need);
      this.com.tm(`btn_${name}`).setSelectedPage('红点', owned >= need);
    }
  }

  /**
   * Lights the badge if at least one draw task is reached but not yet claimed. If the table or the
   * answer is missing, the badge stays as it was.
   */
  private async showTaskBadge(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const { type, tables } = this.proxy.lottery;
    const rows = await ModelAct.tableOf(type, tables.tasks);
    const answer = rows && (await ModelAct.cmdActivityTaskInfoReqMsg(rows.actId, tables.tasks));
    if (!answer || !this.isValid) return;
    const isWaiting = answer.task.some(({ status }) => status === TaskState.Achieved);
    this.com.setSelectedPage('hasRed', isWaiting ? '1' : '0');
  }

  /**
   * `need` is just for the check here, as the request carries only `times`. Fifty draws pass with
   * 45 tickets; with 44 the player gets the tip and nothing is sent.
   */
  private async draw(times: number, need: number): Promise<void> {
    if (DI.ModelMgr.ModelBag.getBagItemNum(this.ticket) < need) {
      DI.showTipFW('道具不足');
      return;
    }
    // A refused draw gives `undefined` and leaves the page as it is. A successful one changes the
    // luck and may complete a draw task, and `refresh` updates both.
    if (await this.askOnce(() => this.proxy.lottery.draw(times))) await this.refresh();
  }
}
