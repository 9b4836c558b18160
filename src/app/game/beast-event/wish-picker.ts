/*
 * Lets the player pick one treasure from the cave's candidates and sends it as the wish. The
 * tables are loaded in `initAsync`, because the rows look up their goods there, while the cave's
 * state is requested in `init` and fills the list when it arrives. A tap changes only the local
 * choice and redraws the rows; nothing is sent until the player confirms.
 */
import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTipsOnLongPress } from '#app/widgets/goods/show-tips-on-long-press';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { BeastTables, CaveInfo } from './beast-event';
import { BeastPanel } from './panel';

/** Panel to choose the wished treasure. */
export abstract class WishPicker extends BeastPanel {
  override getUIClass = () => PanelWishPicker;
}

type Candidate = CaveInfo['likeList'][number];

class PanelWishPicker extends GamePanel<WishPicker> {
  private data!: BeastTables;
  private info: CaveInfo | undefined;
  /**
   * Id of the marked candidate, or 0 while there is none, which `confirm` refuses.
   */
  private chosen = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    this.data = await this.proxy.event.loadTables();
  }

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showCandidate);
    com.tm('btn_sure').setClick(this.confirm, this);
    com.tm('btn_cannel').setClick(this.unload, this);
    void this.load();
  }

  private async load(): Promise<void> {
    this.info = await this.proxy.event.askCave();
    // The panel may have closed during the request, and its list must not be filled then.
    if (!this.info || !this.isValid) return;
    // Starts with the wish that the server already knows, so that its row is marked at once.
    this.chosen = this.info.groupList.find(({ isLike }) => isLike)?.refId ?? 0;
    this.com.tm('list', List).update(this.info.likeList);
  }

  private showCandidate(_index: number, row: Component, candidate: Candidate): void {
    const { refId, number } = candidate;
    // Needs a treasure row for each candidate. Only the first goods of its reward are shown.
    const [goods] = this.data.treasures.find(treasure => treasure.refId === refId)!.reward;
    // Rows come in two layouts, so the icon's holder, the count label and the selection controller
    // are each looked up under two names.
    const holder = (row.find('com_select') as Component | undefined) ?? row;
    fillCell(holder.tm('com_icon'), goods, false);
    const left = row.find('lb_count') ?? row.tm('text_name');
    left.text = StringUtil.format(FW.G_W('剩余{0}次'), number);
    row.setSelectedPage(row.controllers.has('选中') ? '选中' : 'select', refId === this.chosen);
    row.setClick(() => this.choose(candidate));
    showTipsOnLongPress(row, goods);
  }

  private choose({ refId, number }: Candidate): void {
    // A candidate with no draws left can't be chosen, and the previous choice stays marked.
    if (!number) {
      DI.showTipFW('心仪奖励已达最大领取次数');
      return;
    }
    this.chosen = refId;
    this.com.tm('list', List).refreshVirtualList();
  }

  private async confirm(): Promise<void> {
    const { event } = this.proxy;
    // A final wish can't be replaced once it is made, so the panel closes without sending
    // anything.
    if (event.isWishFinal && this.info?.groupList.some(({ isLike }) => isLike)) {
      this.unload();
      DI.showTipFW('已选择心仪奖励，如需更改请重置奖励');
      return;
    }
    if (!this.chosen) {
      DI.showTipFW('请选择心仪的道具');
      return;
    }
    // A refused wish keeps the panel open for another try.
    if ((await event.wish(this.chosen)) && this.isValid) this.unload();
  }
}
