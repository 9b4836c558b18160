/*
 * A window with four tabs, one of which is shown at a time. `init` registers the tab classes with
 * the proxy and sets the opening page on the controller `选项`. `showTab` reads the controller's
 * index back and switches to the class at that place in `tabs`, both at the start and after a
 * change of page.
 */
import { LayerOrder } from '#framework/ui/layer-order';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { GameLayer, GameLayerProxy } from '../../ui-base/game-layer';
import { NormalHeroStronger } from './normal-hero-stronger';
import { NormalHeroStrongerGetRes } from './normal-hero-stronger-get-res';
import { NormalHeroStrongerQuestion } from './normal-hero-stronger-question';
import { NormalHeroStrongerSquad } from './normal-hero-stronger-squad';

/** Shows how to grow stronger. It may be opened with the number of the page to begin with. */
export class NormalHeroStrongerMain extends GameLayerProxy<number | undefined> {
  static override __cname = 'NormalHeroStrongerMain';

  override getUIClass() {
    return LayerNormalHeroStrongerMain;
  }

  override getUrl() {
    return 'ui://武将变强/组件_武将变强_主界面';
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

/** In the order of the pages of 选项. */
const tabs = [
  NormalHeroStrongerSquad,
  NormalHeroStronger,
  NormalHeroStrongerGetRes,
  NormalHeroStrongerQuestion,
] satisfies ProxyClass[];

class LayerNormalHeroStrongerMain extends GameLayer<NormalHeroStrongerMain> {
  static override __cname = 'LayerNormalHeroStrongerMain';

  /**
   * Opened without a number, the window begins with the first tab.
   */
  override init(page = 0): void {
    for (const tab of tabs) this.proxy.addTab(tab);
    const pages = this.com.tmc('选项');
    pages.onChanged(this.showTab, this);
    pages.selectedIndex = page;
    // Called directly so that a tab opens even if setting the index counts as no change, as may
    // happen when the controller is already at page 0.
    this.showTab();
  }

  private showTab(): void {
    // The controller's index is the only record of the current tab, so a reordering of `tabs` has
    // to be matched in its pages.
    this.proxy.switchTab(tabs[this.com.tmc('选项').selectedIndex]);
  }
}
