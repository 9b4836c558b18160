/*
 * Hosts the six crafts of the workshop as tabs below one bar. A craft has two numbers that must
 * not be mixed up: its index in `crafts`, which is its position on the bar and is kept in
 * `_selectIndex`, and its `page`, from which callers' numbers are derived. `select` translates a
 * requested number into an index, and `updateTab` shows the tab for that index. Taps on the bar
 * set the index directly.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ComposeJewel } from './beads/compose-jewel';
import { ComposeEquip } from './compose-equip';
import { ComposeImmortals } from './compose-immortals';
import { ComposeGem } from './gems/compose-gem';
import { ComposeDecoration } from './ornaments/compose-decoration';
import { ComposeRune } from './runes/compose-rune';

/** Number of a craft, optionally with the id of the piece to select there. */
export type ComposeMainParams = number | readonly [craft: number, chosen: Int64] | undefined;

/** Crafts in the order of the bar. Each craft's number is its `page` plus 1. */
const crafts = [
  { title: '装备', page: 0, tab: ComposeEquip },
  { title: '天命', page: 1, tab: ComposeRune },
  { title: '宝珠', page: 4, tab: ComposeJewel },
  { title: '宝石', page: 2, tab: ComposeGem },
  { title: '灵饰', page: 3, tab: ComposeDecoration },
  { title: '神兵', page: 5, tab: ComposeImmortals },
] as const;
type Craft = (typeof crafts)[number];

/** The workshop, with a tab for each craft. */
export class ComposeMain extends GameLayerProxy<ComposeMainParams> {
  override getUIClass = () => LayerComposeMain;
  override getUrl = () => 'ui://装备天命工坊/组件_合成主页面';
}

class LayerComposeMain extends GameLayer<ComposeMain> {
  override readonly closesForOthers = true;

  /** Index of the selected craft on the bar. */
  private _selectIndex = 0;

  override init(params: ComposeMainParams): void {
    const { com } = this;
    com.tm('loader_bg').icon = ResourceMgr.handlePath('装备_背景_通用底图.jpg');
    const bar = com.tm('com_tab.list_tab', List);
    bar.init(this, this.showCraft, this.onClickTab, at => {
      // The first and last entries use one component, those between them another whose name ends
      // in 1.
      const isEnd = at === 0 || at === crafts.length - 1;
      return `ui://装备天命工坊/组件_合成_页签${isEnd ? '' : '1'}`;
    });
    this.addTabs(params);
    this.select(params);
  }

  private addTabs(params: ComposeMainParams): void {
    const { proxy } = this;
    proxy.addTab(ComposeEquip, params);
    proxy.addTab(ComposeRune, params);
    proxy.addTab(ComposeGem, params);
    proxy.addTab(ComposeDecoration, params);
    proxy.addTab(ComposeJewel, params);
    // The weapon tab expects an object instead of the pair, so [6, 3_000_002] becomes a fragment
    // id of 3000002. With a plain number or nothing it gets undefined and selects a weapon by
    // itself.
    const fragment = typeof params === 'object' ? { immortalsDebrisRefId: Number(params[1]) } : undefined;
    proxy.addTab(ComposeImmortals, fragment);
  }

  /** Called when a craft is requested while the workshop is open. */
  override onReload(params: ComposeMainParams): void {
    this.addTabs(params);
    // Has to come before `updateTab`, which reads the index that is set here.
    this.select(params);
    this.updateTab();
    const { tabProxy } = this.proxy;
    tabProxy?.ui?.reloadWrap(tabProxy.initParams);
  }

  override enter(): void {
    // The first tab is shown here; `init` has only added the tabs and set the index.
    this.updateTab();
  }

  private select(params: ComposeMainParams): void {
    const number = typeof params === 'object' ? params[0] : params;
    // Number 5 belongs to page 4, which is at index 2. An unknown number such as 7, or none, gives
    // -1, which is raised to 0: the first craft.
    this._selectIndex = Math.max(
      crafts.findIndex(({ page }) => page + 1 === number),
      0,
    );
    const bar = this.com.tm('com_tab.list_tab', List);
    bar.update(crafts);
    if (this._selectIndex) bar.scrollToView(this._selectIndex);
  }

  private showCraft(at: number, entry: Component, { title }: Craft): void {
    entry.tm('title').text = FW.G_W(title);
    entry.setSelectedPage('button', at === this._selectIndex);
    // The bar mixes two components, so the controller is looked up before it is used.
    if (entry.controllers.has('方向')) entry.setSelectedPage('方向', !!at);
  }

  private onClickTab(at: number): void {
    if (at === this._selectIndex) return;
    this._selectIndex = at;
    this.updateTab();
    const bar = this.com.tm('com_tab.list_tab', List);
    bar.refreshVirtualList();
    // Aims at the entry before the tapped one, so that its neighbour can be reached too. For the
    // first entry, the index stays 0.
    bar.scrollToView(Math.max(at - 1, 0), true, true);
  }

  private updateTab(): void {
    const { page, tab } = crafts[this._selectIndex];
    // Takes the page, not the index on the bar: for beads these are 4 and 2.
    this.com.tm('com_tab').setSelectedIndex('页签', page);
    this.proxy.switchTab(tab)?.updateView();
  }
}
