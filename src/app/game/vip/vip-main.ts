/*
 * Runs the VIP screen: the layer splits its component among three helpers, for privileges, top-ups
 * and vouchers, and keeps the level display and page switching for itself. Data arrives by request
 * and event. `enter` subscribes first and then asks the server, and each answer event redraws the
 * helper concerned. A payment broadcast asks for the product info again, and a change of the
 * player record redraws the level and asks for the VIP info again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { VipCharges } from './vip-charges';
import { VipPrivileges } from './vip-privileges';
import { VipTickets } from './vip-tickets';

/** Privileges, top-ups, vouchers. */
export type VipPage = 0 | 1 | 2;

/** Screen with the VIP levels, top-ups and vouchers. */
export class VipMain extends GameLayerProxy<VipPage> {
  override getUIClass = () => LayerVipMain;
  override getUrl = () => 'ui://VIP/组件_VIP_VIP特权';
  override getSortOrder = () => LayerOrder.EjectLevelP;

  /** Switches to a page if the screen is open. */
  changePageView(page: VipPage): void {
    // Before `init` has run the layer has no helpers or wired buttons yet, so a call at that time
    // is ignored.
    if (this.ui?.isInit) this.ui.changePageView(page);
  }
}

class LayerVipMain extends GameLayer<VipMain> {
  override readonly tables = ['payChannelRef', 'vipLevelRef', 'rechargeRef', 'rechargeTypeRef_2301'] as const;
  override readonly closesForOthers = true;

  private privileges!: VipPrivileges;
  private charges!: VipCharges;
  private tickets!: VipTickets;

  override init(page: VipPage): void {
    const { com } = this;
    // The helper gets a callback instead of the layer, since closing the screen is all it needs
    // from it.
    this.privileges = new VipPrivileges(com.tm('com_L', Component), () => this.unload());
    this.charges = new VipCharges(com.tm('com_R', Component), this);
    this.tickets = new VipTickets(com.tm('com_P', Component), this);
    // The position in this array is the page index: `btnL` opens 0, `btnM` 1 and `btnR` 2.
    // Reordering the names would swap the pages.
    for (const [at, button] of (['btnL', 'btnM', 'btnR'] as const).entries()) {
      com.tm(button).setClick(() => this.changePageView(at as VipPage));
    }
    this.changePageView(page);
  }

  override enter(): void {
    // The listeners are added before the requests at the end of this method, so that no answer can
    // come before its listener.
    this.listen(DI.Net, 'CmdPayBC', this.askForCharges);
    this.listen(DI.DIEvent, DIEventType.RECHARGE_ITEMS_INFO_RETURN, this.showCharges);
    this.listen(DI.DIEvent, DIEventType.VIP_INFOS_RETURN, () => this.privileges.showBought());
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.showPlayer);
    watchBadges(this, [RedDotType.RDVip], this.showBadge);
    this.showPlayer();
    this.askForCharges();
  }

  changePageView(page: VipPage): void {
    this.com.setSelectedIndex('标签', page);
  }

  private askForCharges(): void {
    DI.ModelMgr.ModelRecharge.cmdProductInfoReqMsg();
  }

  /**
   * Vouchers are loaded here too, so they refresh after each payment along with the top-ups. Their
   * own request runs on without being awaited.
   */
  private showCharges(): void {
    this.charges.show();
    void this.tickets.load();
  }

  /**
   * Draws at once with what is known. The gifts already bought come later with `VIP_INFOS_RETURN`,
   * which calls `showBought`.
   */
  private showPlayer(): void {
    this.showLevel();
    this.privileges.show();
    DI.ModelMgr.ModelRecharge.cmdVipInfoReqMsg();
  }

  /** Shows the progress to the next level, in yuan. */
  private showLevel(): void {
    const { com } = this;
    const { vipLevel = 0, vipExp = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    // No row for the following id means that the highest level is reached. The page `满级` is then
    // selected and the progress fields are left alone.
    const next = DI.Ref.RefMgrvipLevelRef.getRef('id', vipLevel + 1);
    com.tm('lb_vipLvNow').text = String(vipLevel);
    com.setSelectedPage('满级', !next);
    if (!next) return;
    const score = next.vipScore;
    com.tm('lb_vipLvNext').text = String(next.id);
    // Experience and score both count from zero, not from the current level. With a score of 1000
    // and 400 gathered, 600 is missing and the bar stands at 400 of 1000, before `changeGold`
    // converts the texts.
    com.tm('lb_useMoney').text = String(GameConsts.changeGold(score - vipExp));
    const bar = com.tm('bar', ProgressBar);
    bar.max = score;
    bar.value = vipExp;
    bar.tm('text').text = `${GameConsts.changeGold(vipExp)}/${GameConsts.changeGold(score)}`;
  }

  private showBadge(): void {
    this.com.setSelectedPage('左红点', DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDVip]));
  }
}
