/*
 * Draws the bag screen and keeps it in step with the player's records. `init` builds the tabs
 * once, and `enter` needs them to know which badges to listen to. A tap on a tab sets `page`,
 * `shown` resolves it to the sub-page to display, and `updateView` fills the list with the entries
 * of that page. Changes of records lead back to `updateView`, while changes of badges just redraw
 * cells and tabs. Taps on new goods are collected in `ModelBag` and reported when the player
 * changes the page or leaves.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { goodsTables } from '#app/ref/goods-ranges';
import { allGoods } from '#app/widgets/goods/goods-kinds';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { type BagEntry, entriesOn } from './bag-entry';
import type { BagPage } from './bag-page';
import { BagPageName } from './bag-page-name';
import { type BagTab, badgesOf, newBadgesOf, tabsOf } from './bag-tabs';
import { composeAll } from './compose-all';
import { ImmortalsDebris } from './immortals-debris';
import { callReadNew } from './new-goods';
import { openGoods } from './open-goods';
import { showEntry } from './show-entry';

interface BagMainParams {
  /** Page to open first. */
  tab?: BagPageName;
}

/** The bag: everything that the player owns, with a page for each kind of goods. */
export class BagMain extends GameLayerProxy<BagMainParams | undefined> {
  override getUIClass = () => LayerBagMain;
  override getUrl = () => 'ui://背包/组件_背包_主界面';
}

/** Minimum number of cells in the list, including empty ones. */
const minCells = 30;
/**
 * The height that the goods take up is calculated from these two sizes, so they must agree with
 * the layout of the list.
 */
const cellsInRow = 5;
const rowHeight = 160;
/** Pixels below the goods that the picture of the camp needs. */
const campHeight = 310;

class LayerBagMain extends GameLayer<BagMain> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  private list!: List;
  private listTab!: List;
  private listTabSub!: List;

  /** Number of visible cells. Those after them are transparent, so that the camp shows through. */
  private visibleCells = Number.POSITIVE_INFINITY;

  /**
   * Built once in `init`. The selection and the keys of `parts` refer to these very objects, so
   * building the array again would lose both.
   */
  private pages: readonly BagTab[] = [];
  private page: BagTab | undefined;
  /** Sub-page of each page that the player opened last. */
  private readonly parts = new Map<BagTab, BagTab>();

  // ---- Opening

  override init(): void {
    const { com, proxy } = this;
    this.pages = tabsOf();
    this.list = com.tm('list', List);
    this.list.initVirtualList(this, this.renderListItem, this.onClickItem);
    this.listTab = com.tm('list_tab', List);
    this.listTab.initVirtualList(this, this.updateRenderListTab, this.onClickType);
    this.listTab.update(this.pages);
    this.listTabSub = com.tm('list_tab_sub', List);
    this.listTabSub.initVirtualList(this, this.updateRenderListTabSub, this.onClickTypeSub);
    for (const { actions = {} } of Object.values(allGoods('pages'))) {
      for (const [name, act] of Object.entries(actions)) com.tm(name).setClick(act);
    }
    com.tm('btn_one_compose').setClick(this.onclickBtnOneCompose, this);
    proxy.addTab(ImmortalsDebris);
  }

  override enter(): void {
    const { CtrlMgr, DIEvent } = DI;
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.delayUpdateView);
    this.listen(DI.CacheMgr.changed, 'CmdTacticsVO', this.delayUpdateView);
    for (const page of Object.values(allGoods('pages'))) this.listenFor(page);
    // `badgesOf` and `newBadgesOf` descend into sub-pages, so going through the top-level tabs is
    // enough.
    for (const badge of this.pages.flatMap(tab => [...badgesOf(tab), ...newBadgesOf(tab)])) {
      this.listen(CtrlMgr.CtrlRedDot, badge, this.updateRD);
    }
    DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_STR, ['bag']);
    DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, 'bag');
    this.firstUpdateList();
  }

  private listenFor({ changes, listeners: hears = {} }: BagPage): void {
    if (typeof changes === 'string') this.listen(DI.CacheMgr.changed, changes, this.delayUpdateView);
    else if (changes !== undefined) this.listen(DI.DIEvent, changes, this.delayUpdateView);
    // Object keys are strings, so the number of the event must be restored.
    for (const [event, callback] of Object.entries(hears)) this.listen(DI.DIEvent, Number(event), callback);
  }

  /** Shows the requested page again, with its back button, even if it is open already. */
  override onReload(): void {
    // Without this, `select` would return early for the page that is open already.
    this.page = undefined;
    this.firstUpdateList();
  }

  override exit(): void {
    callReadNew();
  }

  // ---- Pages

  /** Selects the page that the bag was opened with. Default: the first. */
  private firstUpdateList(): void {
    // `pages` holds unlocked top-level pages, so the name of a sub-page or of a locked page leads
    // to the first tab too.
    const wanted = this.proxy.initParams?.tab;
    this.select(this.pages.find(({ name }) => name === wanted) ?? this.pages[0]);
    this.com.setSelectedPage('可以点击', '是');
  }

  private onClickType(_index: number, _cell: Component, tab: BagTab): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.select(tab);
  }

  private select(tab: BagTab): void {
    if (tab === this.page) return;
    // Set before the lists are updated, because the tab renderers compare with `page` and `shown`.
    this.page = tab;
    const { parts } = tab;
    this.listTab.scrollToView(this.pages.indexOf(tab));
    this.listTabSub.update(parts);
    this.com.setSelectedPage('子标签', parts.length > 0);
    this.showPage();
    callReadNew();
  }

  private onClickTypeSub(_index: number, _cell: Component, part: BagTab): void {
    this.parts.set(this.page!, part);
    this.showPage();
  }

  /** The open page, or its selected sub-page. */
  private get shown(): BagTab | undefined {
    // A page with sub-pages is never shown itself. If it has goods of its own, `tabsOf` has put
    // them into `parts[0]`.
    const { page } = this;
    return page && (this.parts.get(page) ?? page.parts[0] ?? page);
  }

  private showPage(): void {
    this.showTabs();
    this.com.setSelectedPage('显示按钮', this.actions ?? '不显示');
    this.updateView();
    // Not part of `updateView`, so a refresh after a change of records doesn't jump to the top.
    this.list.scrollPane.scrollTop();
  }

  /** Page of the controller 显示按钮 for the buttons of the open page. */
  private get actions(): string | undefined {
    // If a sub-page is shown, its name is the one compared, not that of the parent page.
    const { name, buttons, backButtons = buttons } = this.shown ?? {};
    return name && name === this.proxy.initParams?.tab ? backButtons : buttons;
  }

  // ---- Goods

  private delayUpdateView(): void {
    DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this);
  }

  private updateView(): void {
    const { shown } = this;
    this.log('背包 刷新');
    if (!shown) return;
    const entries = entriesOn(shown);
    // Must come before the update of the list, because `renderListItem` reads `visibleCells`.
    this.showCamp(Math.ceil(entries.length / cellsInRow), !!shown.contents);
    // Seven entries give 30 cells, 23 of them empty. A page without `contents` gets no cells at
    // all.
    this.list.update2(shown.contents ? Math.max(entries.length, minCells) : 0, entries);
    this.showRecipes(shown.name === BagPageName.ImmortalsDebris);
  }

  /** Shows the camp below few goods, after a single row of empty cells. */
  private showCamp(rows: number, hasPlaces: boolean): void {
    // Example with a list 900 pixels high: 2 rows leave 900 - 320 = 580, so the camp appears and
    // (2 + 1) * 5 = 15 cells stay visible. 4 rows leave 260, which is too little, and no cell is
    // hidden.
    const hasRoom = hasPlaces && this.list.height - rows * rowHeight > campHeight;
    this.com.setSelectedPage('营地', hasRoom);
    this.visibleCells = hasRoom ? (rows + 1) * cellsInRow : Number.POSITIVE_INFINITY;
  }

  /** Shows the materials of divine weapons in place of the list of goods. */
  private showRecipes(shown: boolean): void {
    if (shown) this.proxy.switchTab(ImmortalsDebris);
    this.proxy.getRunningTab()?.setVisible(shown);
  }

  private renderListItem(index: number, cell: Component, entry: BagEntry | undefined): void {
    // Set both ways, because a virtual list reuses its cells for other indexes.
    cell.alpha = index < this.visibleCells ? 1 : 0;
    showEntry(cell, this.shown!, entry);
  }

  private onClickItem(_index: number, cell: Component, entry: BagEntry | undefined): void {
    if (!entry) return;
    // The mark vanishes at once, while the server hears of the tap later, through `callReadNew`.
    // Every piece of the stack is recorded, since a cell counts as new while any of them is.
    if (cell.tmc('新的').selectedPage === '是') {
      for (const goods of entry.stack) DI.ModelMgr.ModelBag.addBagNewHadClick(goods);
      cell.setSelectedPage('新的', '否');
    }
    openGoods(entry);
  }

  /**
   * Returns the cell that shows these goods on the open page, or `undefined` if they aren't listed
   * there. Scrolls first, because a virtual list has components just for the cells near the view.
   * For the same reason the item index must be converted to a child index.
   */
  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    const index = this.list.getItemDatas<BagEntry>().findIndex(entry => entry.refId === refId);
    if (index < 0) return undefined;
    this.list.scrollToView(index);
    return this.list.getChildAt(this.list.itemIndexToChildIndex(index));
  }

  // ---- Badges

  private updateRD(): void {
    DelayUtil.addDelayCallFunc(this.updateRDListType, 'updateRDListType', this);
  }

  private updateRDListType(): void {
    this.list.refreshVirtualList();
    this.showTabs();
  }

  private showTabs(): void {
    this.listTab.refreshVirtualList();
    this.listTabSub.refreshVirtualList();
  }

  private updateRenderListTab(_index: number, cell: Component, tab: BagTab): void {
    cell.tm('loader_icon').icon = `图标_${tab.name}`;
    showTab(cell, tab, tab === this.page);
  }

  private updateRenderListTabSub(_index: number, cell: Component, part: BagTab): void {
    showTab(cell, part, part === this.shown);
  }

  // ---- Batch actions

  private onclickBtnOneCompose(): void {
    composeAll(this.list.getItemDatas<BagEntry>());
  }
}

function showTab(cell: Component, tab: BagTab, isSelected: boolean): void {
  const { ModelRedDot } = DI.ModelMgr;
  const button = cell.tm('btn');
  cell.tm('lb_type').text = FW.G_W(tab.name);
  for (const part of [cell, button]) part.setSelectedPage('选中', isSelected);
  button.setSelectedPage('红点', ModelRedDot.getIsActive(badgesOf(tab)));
  button.setSelectedPage('新的', ModelRedDot.getIsActive(newBadgesOf(tab)));
}
