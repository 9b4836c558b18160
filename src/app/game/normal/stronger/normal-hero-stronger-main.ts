/*
 * Shows one of four guide tabs, chosen by the controller 选项. The page given on opening is written
 * into that controller, and showTab reads it back and switches the proxy to the matching tab, so
 * the opening page and later changes of the controller take the same path.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { LayerOrder } from '#framework/ui/layer-order';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { NormalHeroStronger } from './normal-hero-stronger';
import { NormalHeroStrongerGetRes } from './normal-hero-stronger-get-res';
import { NormalHeroStrongerQuestion } from './normal-hero-stronger-question';
import { NormalHeroStrongerSquad } from './normal-hero-stronger-squad';
import { StrongerPage } from './stronger-page';

/** Guide to a stronger team. Opens on the given page. */
export class NormalHeroStrongerMain extends GameLayerProxy<StrongerPage | undefined> {
  override getUIClass = () => LayerNormalHeroStrongerMain;
  override getUrl = () => 'ui://武将变强/组件_武将变强_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const tabs: Readonly<Record<StrongerPage, ProxyClass>> = {
  [StrongerPage.teams]: NormalHeroStrongerSquad,
  [StrongerPage.heroes]: NormalHeroStronger,
  [StrongerPage.resources]: NormalHeroStrongerGetRes,
  [StrongerPage.questions]: NormalHeroStrongerQuestion,
};

class LayerNormalHeroStrongerMain extends GameLayer<NormalHeroStrongerMain> {
  override readonly closesForOthers = true;

  override init(page = StrongerPage.teams): void {
    for (const tab of Object.values(tabs)) this.proxy.addTab(tab);
    const pages = this.com.tmc('选项');
    pages.onChanged(this.showTab, this);
    pages.selectedIndex = page;
    // Opens the starting tab directly, without counting on the controller to report a change when
    // its index already equals the page. With StrongerPage.resources the index is 2, which tabs
    // maps to NormalHeroStrongerGetRes.
    this.showTab();
  }

  private showTab(): void {
    const page: StrongerPage = this.com.tmc('选项').selectedIndex;
    this.proxy.switchTab(tabs[page]);
  }
}
