/*
 * Hosts two tab pages and keeps the highlighted key in step with the page shown. One table pairs
 * each key's name with its tab class; `init` adds the tabs and wires the keys from it, and both
 * `enter` and a click then go through `choose`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { Component } from '#platform/ui/component';
import { RechargeRankRank } from './recharge-rank-rank';
import { RechargeRankReward } from './recharge-rank-reward';

/** Pages, and the names of their tabs. */
const pages = [
  { key: 'com_1', tab: RechargeRankReward },
  { key: 'com_2', tab: RechargeRankRank },
] as const;

type Page = (typeof pages)[number];

/** Daily recharge ranking with its rewards, drawn as a climb to the gate of heaven. */
export class RechargeRankMain extends GameLayerProxy {
  override getUIClass = () => LayerRechargeRankMain;
  override getUrl = () => 'ui://全民冲榜/组件_全名冲榜_主界面';
}

class LayerRechargeRankMain extends GameLayer<RechargeRankMain> {
  override readonly closesForOthers = true;

  override init(): void {
    for (const page of pages) {
      this.proxy.addTab(page.tab);
      this.keyOf(page).setClick(() => this.choose(page));
    }
  }

  override enter(): void {
    this.choose(pages[0]);
  }

  /**
   * Compares by identity, so callers must pass an element of `pages` itself. An equal copy would
   * switch the tab but leave both keys unselected.
   */
  private choose(chosen: Page): void {
    this.proxy.switchTab(chosen.tab);
    for (const page of pages) this.keyOf(page).setSelectedPage('选中', page === chosen);
  }

  private keyOf({ key }: Page): Component {
    return this.com.tm('com_tab').tm2(key, Component);
  }
}
