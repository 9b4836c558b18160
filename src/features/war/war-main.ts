/*
 * Lists the contests between servers as banners, each with its time or lock text, red dot and
 * rewards, and enters a contest on click. The contest times come from the server and are kept in
 * the layer, while the banners come from a table. Badge changes redraw the list without a new
 * request, whereas the start of a day repeats the whole load.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { type ContestTimes, contestsById } from '#app/game/contest/contest';
import { cancelEntry, enterContest, unknownContestText } from '#app/game/contest/enter-contest';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { RequestServerGroupFunction } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Hub of all contests between servers. Opened with the number of the banner to scroll to, from 1. */
export class WarMain extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerWarMain;
  override getUrl = () => 'ui://诸侯争霸/组件_诸侯争霸';
}

type Banner = RefRow<'warRef'>;

class LayerWarMain extends GameLayer<WarMain> {
  override readonly tables = ['functionOpenRef', 'playerResRef', 'warRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Stored by load before the list receives its banners, which is why showBanner can assert that
   * it is set.
   */
  private times: ContestTimes | undefined;
  private list!: List;

  override init(): void {
    this.list = this.com.tm('list', List);
    this.list.initVirtualList(this, this.showBanner, this.openContest);
  }

  override enter(): void {
    // A contest without a badge contributes an empty array, which flatMap drops.
    const badges = [...contestsById.values()].flatMap(({ badge }) => (badge ? RedDotType[badge] : []));
    watchBadges(this, badges, () => this.list.refreshVirtualList());
    this.whenDayBegins(this.load);
    void this.load();
  }

  override exit(): void {
    cancelEntry();
  }

  private async load(): Promise<void> {
    const times = await DI.Net.send(new RequestServerGroupFunction());
    if (!times || !this.isValid) return;
    this.times = times;
    // toSorted returns a new array, so the table's own rows keep their order.
    const banners = DI.Ref.RefMgrwarRef.getRefAll().toSorted((one, other) => one.order - other.order);
    this.list.update(banners);
    // The parameter counts from 1 and the list from 0: banner 3 scrolls to index 2. No parameter,
    // or 0, scrolls to the first banner.
    this.list.scrollToView(Math.max((this.proxy.initParams ?? 1) - 1, 0));
  }

  private showBanner(_index: number, banner: Component, { refId, tips, icon, reward }: Banner): void {
    const { ModelRedDot, ModelTask } = DI.ModelMgr;
    const contest = contestsById.get(refId);
    const lockText = ModelTask.checkOpen(refId, false, true, true);
    // The table can name a contest that contestsById lacks. If it isn't locked either, a tip is
    // shown and the banner is treated as not open.
    if (!contest && !lockText) DI.showTipFW(unknownContestText);
    const isOpen = !!contest && !lockText;
    const badge = contest?.badge;
    banner.tm('lb_name').text = FW.G_W(DI.Ref.RefMgrfunctionOpenRef.getRef('refId', refId)?.name ?? '');
    banner.tm('lb_tips').text = FW.G_W(tips);
    banner.tm('icon_enter').icon = ResourceMgr.handlePath(icon);
    banner.tm('lb_time').text = isOpen ? contest.when(this.times!) : lockText;
    const isLit = isOpen && !!badge && ModelRedDot.getIsActive([RedDotType[badge]]);
    // A lit badge implies that the contest exists, so it can be read directly here. A contest
    // without closedReason counts as not closed.
    banner.setSelectedPage('红点', isLit && !contest.closedReason?.(this.times!));
    const goods = banner.tm('list_reward', List);
    // The refId inside this renderer belongs to the goods and hides the banner's refId.
    goods.initVirtualList(this, (_at, cell: Component, { refId }: Goods) => {
      cell.tm('com_goods', ViewGoods).updateByRefId(refId);
    });
    goods.update(reward);
  }

  private async openContest(_index: number, _banner: Component, { refId }: Banner): Promise<void> {
    const isIn = await enterContest(refId);
    // The hub closes after a successful entry unless the contest is marked coversHub. The proxy is
    // checked because the layer may have been unloaded during the wait.
    if (isIn && !contestsById.get(refId)?.coversHub && this.proxy.isLoad) this.unload();
  }
}
