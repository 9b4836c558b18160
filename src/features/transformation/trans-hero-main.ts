import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { TransHeroReborn } from './trans-hero-reborn';
import { TransHeroStar } from './trans-hero-star';
import { TransHeroSwap } from './trans-hero-swap';

/** Altar that swaps heroes, removes their stars or resets them. */
export class TransHeroMain extends GameLayerProxy {
  override getUIClass = () => LayerTransHeroMain;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_主界面';
}

/** In the order of the pages 页签. */
const pages = [TransHeroSwap, TransHeroStar, TransHeroReborn];

class LayerTransHeroMain extends GameLayer<TransHeroMain> {
  override readonly closesForOthers = true;

  override init(): void {
    const tabs = this.com.tmc('页签');
    const showPage = () => this.proxy.switchTab(pages[tabs.selectedIndex]);
    for (const page of pages) this.proxy.addTab(page);
    tabs.onChanged(showPage, this);
    showPage();
  }
}
