/*
 * Lets the player move between five kinds of looks. Each button named in tabs is bound to the tab
 * at the same position, and changeTab marks that position in the bar and switches the proxy.
 * Opening, reloading and clicking all end there.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ProxyTabPlayerHead } from './tab-player-head';
import { ProxyTabPlayerHeadFrame } from './tab-player-head-frame';
import { ProxyTabPlayerStyle } from './tab-player-style';
import { ProxyTabPlayerTalk } from './tab-player-talk';
import { ProxyTabPlayerTitle } from './tab-player-title';

/** Buttons with their tabs. */
const tabs = {
  按钮_头像: ProxyTabPlayerHead,
  按钮_头像框: ProxyTabPlayerHeadFrame,
  按钮_形象: ProxyTabPlayerStyle,
  按钮_称号: ProxyTabPlayerTitle,
  按钮_聊天泡泡: ProxyTabPlayerTalk,
};

/** Wardrobe for the lord's looks. `load(3)` opens the titles. */
export class PlayerExteriorMain extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerPlayerExteriorMain;
  override getUrl = () => 'ui://角色系统/组件_角色系统_变更装饰';
}

class LayerPlayerExteriorMain extends GameLayer<PlayerExteriorMain> {
  override readonly closesForOthers = true;

  override init(tab?: number): void {
    // The position in tabs is the tab number used by callers: 按钮_称号 comes fourth, so its index is
    // 3. Reordering the entries changes what `load(3)` opens.
    for (const [index, [key, page]] of Object.entries(tabs).entries()) {
      this.proxy.addTab(page);
      this.com.tm(key).setClick(() => {
        DI.CtrlMgr.CtrlAudio.playSound('dianji1');
        this.changeTab(index);
      });
    }
    this.com.tm('btn_back').setClick(this.backToProfile, this);
    this.changeTab(tab);
  }

  override onReload(tab?: number): void {
    // Only the tab changes; init has already added the tabs and click handlers.
    this.changeTab(tab);
  }

  private changeTab(index = 0): void {
    this.com.tm('bar').setSelectedIndex('标签', index);
    this.proxy.switchTab(Object.values(tabs)[index]);
  }

  private backToProfile(): void {
    this.unload();
    DI.CtrlMgr.CtrlPlayer.playerMain().load();
  }
}
