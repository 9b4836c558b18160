/*
 * The layer shows a flag for each market and the tab of the chosen one. `markets` ties a flag to
 * its tab and red dots, and the rest works from that list: init adds the tabs, enter opens the
 * chosen one and watches the badges, and showFlag draws a flag from its entry. Taps and badge
 * changes both end in showFlags, which redraws all flags.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { RechargePreferenceCheapShop } from './cheap-shop';
import { RechargePreferenceGitBag } from './gift-bags';
import {
  RechargePreferenceHayFirst,
  RechargePreferenceManyArmy,
  RechargePreferenceSecondsKillWelfare,
} from './task-tabs';

/** Each name is also the page of its flag. */
const markets = [
  {
    name: '特惠商城',
    tab: RechargePreferenceCheapShop,
    badges: [RedDotType.RDRechargePreperenceServerOpenPreference],
  },
  { name: '秒杀礼包', tab: RechargePreferenceGitBag, badges: [] },
  {
    name: '秒杀福利',
    tab: RechargePreferenceSecondsKillWelfare,
    badges: [RedDotType.RDRechargePreperenceTask14],
  },
  { name: '粮草先行', tab: RechargePreferenceHayFirst, badges: [RedDotType.RDRechargePreperenceTask15] },
  { name: '兵多将广', tab: RechargePreferenceManyArmy, badges: [RedDotType.RDRechargePreperenceTask16] },
] as const;

type Market = (typeof markets)[number];

/** Offers and tasks for a player's first days on a server, as the markets of a city. */
export class RechargePreferenceMain extends GameLayerProxy {
  override getUIClass = () => LayerRechargePreferenceMain;
  override getUrl = () => 'ui://开服特惠/组件_开服特惠_主界面';
}

class LayerRechargePreferenceMain extends GameLayer<RechargePreferenceMain> {
  override readonly closesForOthers = true;

  /**
   * Kept while the layer object lives, so enter opens the last market again.
   */
  private chosen: Market = markets[0];

  override init(): void {
    // The tabs have to be added before enter, where choose switches to one of them.
    for (const { tab } of markets) this.proxy.addTab(tab);
    this.com.tm('list_tab', List).initVirtualList(this, this.showFlag, this.tapFlag);
  }

  override enter(): void {
    this.choose(this.chosen);
    // flatMap joins the lists into four red dot types. The gift packs add none, as their list is
    // empty.
    watchBadges(
      this,
      markets.flatMap(({ badges }) => badges),
      this.showFlags,
    );
  }

  private choose(market: Market): void {
    // Set before showFlags, because showFlag marks the flag whose market is this same object.
    this.chosen = market;
    this.proxy.switchTab(market.tab);
    this.showFlags();
  }

  private showFlags(): void {
    // The list's items stay the same. The update makes showFlag run again with the current choice
    // and badges.
    this.com.tm('list_tab', List).update(markets);
  }

  private showFlag(_index: number, flag: Component, market: Market): void {
    flag.setSelectedPage('类型', market.name);
    flag.setSelectedPage('选中', market === this.chosen);
    flag.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive(market.badges));
  }

  private tapFlag(_index: number, _flag: Component, market: Market): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.choose(market);
  }
}
