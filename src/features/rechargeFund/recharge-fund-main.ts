/*
 * The layer shows a button for each fund and the tab of the chosen one. init adds the tabs to the
 * proxy first, because choose switches to them and showKey reads the rechargeType from them. A tap
 * goes through choose, while recharge and red dot events go straight to showButtons. Both ways
 * redraw the whole list of buttons, so showKey is the one place that decides how a button looks.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import {
  RechargeFundLeitai,
  RechargeFundLevel,
  RechargeFundMopUp,
  RechargeFundQianli,
  RechargeFundTower,
} from './measure-funds';
import { RechargeFundLogin } from './recharge-fund-login';

/** Each name is also the page of its tab. */
const funds = [
  { name: '登录基金', tab: RechargeFundLogin },
  { name: '等级基金', tab: RechargeFundLevel },
  { name: '爬塔基金', tab: RechargeFundTower },
  { name: '扫荡基金', tab: RechargeFundMopUp },
  { name: '擂台基金', tab: RechargeFundLeitai },
  { name: '千里基金', tab: RechargeFundQianli },
] as const;

type Fund = (typeof funds)[number];

/** Funds: bought once, they pay rewards as the player progresses. */
export class RechargeFundMain extends GameLayerProxy {
  override getUIClass = () => LayerRechargeFundMain;
  override getUrl = () => 'ui://超值基金/组件_超值基金_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerRechargeFundMain extends GameLayer<RechargeFundMain> {
  override readonly tables = ['rechargeRef'] as const;
  override readonly closesForOthers = true;

  /**
   * enter opens this fund, so entering the same layer again returns to the last choice.
   */
  private chosen: Fund = funds[0];

  override init(): void {
    for (const { tab } of funds) this.proxy.addTab(tab);
    this.com.tm('list_tab', List).initVirtualList(this, this.showKey, this.tapButton);
  }

  override enter(): void {
    this.choose(this.chosen);
    this.listen(DI.DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.showButtons);
    watchBadges(this, [RedDotType.RDRechargeFundTabAll], this.showButtons);
  }

  private choose(fund: Fund): void {
    // Must be set before showButtons, because showKey compares against it.
    this.chosen = fund;
    this.proxy.switchTab(fund.tab);
    this.com.tm('lb_title').text = FW.G_W(fund.name);
    this.showButtons();
  }

  private showButtons(): void {
    this.com.tm('list_tab', List).update(funds);
  }

  private showKey(_index: number, key: Component, fund: Fund): void {
    const { name, tab } = fund;
    const { ModelRedDot, ModelRechargeFund } = DI.ModelMgr;
    // The funds share one red dot type and differ by a sub-key, the id that the model gives for
    // the tab's recharge type. If the dot or its sub-entry is missing, the button shows none.
    const type = ModelRechargeFund.getRechargeRefIdByType(this.proxy.getTab(tab)!.rechargeType);
    const badge = ModelRedDot.getRD(RedDotType.RDRechargeFundTabAll)?.getRDSubByKey(type);
    key.setSelectedPage('类别', name);
    // Comparing by identity works because `chosen` and the list's items are the same objects from
    // `funds`.
    key.setSelectedPage('选中', fund === this.chosen);
    key.setSelectedPage('红点', !!badge?.getIsActive());
  }

  private tapButton(_index: number, _key: Component, fund: Fund): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.choose(fund);
  }
}
