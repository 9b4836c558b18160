/*
 * Shows a personal service layer with a contact picture, a list of rewards and a box with a daily
 * gift. Opening it fills the static part from the settings and the server's configuration, then
 * asks the server whether today's gift has been taken. That answer is kept in `isTaken`, which
 * decides whether a tap on the box claims the gift or only shows its contents.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { CmdPlayerDailyRewardInfoType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell, showGoods } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

const settingOf = settingsOf('extraVipServiceConfigRef');

/** Personal service for players who have paid much: the contact, and a daily gift. */
export class ExtraVip extends GameLayerProxy {
  override getUIClass = () => LayerExtraVip;
  override getUrl = () => 'ui://超级VIP/组件_额外超级VIP';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

/**
 * Used both to find the gift's entry in the server's answer and to claim it, so that the two
 * concern the same gift.
 */
const type = CmdPlayerDailyRewardInfoType.extraVipReward;

class LayerExtraVip extends GameLayer<ExtraVip> {
  override readonly tables = ['extraVipServiceConfigRef'] as const;

  private isTaken = false;

  override init(): void {
    this.com.tm('btn_box').setClick(() => this.openBox());
    // The cell for the goods sits inside the row as `com_icon`, so the list needs its own function
    // to fill a row.
    this.com.tm('list', List).init(undefined, (_index, row: Component, goods: Goods) => {
      fillCell(row.tm('com_icon'), goods);
    });
  }

  override enter(): void {
    this.showService();
    // A gift taken yesterday no longer counts after the change of day, so the box is checked again
    // while the layer stays open.
    this.whenDayBegins(this.showBox);
    void this.showBox();
  }

  private showService(): void {
    const { com } = this;
    const { ModelPublicData, ModelRecharge } = DI.ModelMgr;
    const limit = settingOf('svipRechargeLimit');
    const isReached = ModelRecharge.trueRechargeNum >= limit;
    const { extraVipOpen } = ModelPublicData.serverBackstageData.serverGameConfig;
    this.log('累计充值元宝:', ModelRecharge.trueRechargeNum);
    com.setSelectedPage('二维码', isReached);
    // `extraVipOpen` is more than a switch: its text is also the path of the picture.
    com.tm('icon').icon = ResourceMgr.handlePath(extraVipOpen ?? '');
    com.tm('list', List).update(settingOf('showReward'));
    // The limit is converted because the tip states it in yuan, unlike the setting.
    if (!isReached) DI.showTip(StringUtil.format(FW.G_W('累计充值{0}元激活'), GameConsts.changeGold(limit)));
  }

  // ---- Daily gift, for players of some channels

  private async showBox(): Promise<void> {
    const { ModelPlayer, ModelPublicData } = DI.ModelMgr;
    const channels = settingOf('dailyRewardBigChannel');
    const { rootChannelName } = ModelPublicData.serverBackstageData.serverGameConfig;
    const box = this.com.tm('btn_box');
    box.visible = channels.includes(rootChannelName);
    // On other channels the box stays hidden and no request is sent.
    if (!box.visible) return;
    const infos = await ModelPlayer.reqDailyRewardInfo();
    // The layer may have been closed during the request, and its components must not be touched
    // then. Without an answer the box keeps its state.
    if (!infos || !this.isValid) return;
    const time = infos.find(info => info.type === type)?.time ?? 0;
    // The server's time is in seconds, `TimeUtil` works in milliseconds. A time of 0, also used
    // when the entry is missing, means the gift wasn't taken.
    this.showTaken(time > 0 && TimeUtil.isSameDay(time * 1000, TimeUtil.now()));
  }

  /**
   * Sets the flag and the look of the box together, so that a tap does what the box shows.
   */
  private showTaken(isTaken: boolean): void {
    this.isTaken = isTaken;
    this.com.tm('btn_box').setSelectedPage('状态', isTaken);
  }

  private async openBox(): Promise<void> {
    if (this.isTaken) {
      this.proxy.addPanel(ExtraVipReward, settingOf('dailyReward'));
      return;
    }
    const info = await DI.ModelMgr.ModelPlayer.reqGetDailyReward(type);
    // Only an answer with a time marks the gift as taken. After a failed request the box can be
    // tapped again.
    if (info?.time && this.isValid) this.showTaken(true);
  }
}

/** Contents of the daily gift. */
class ExtraVipReward extends GamePanelProxy<readonly Goods[]> {
  override getUIClass = () => PanelExtraVipReward;
  override getUrl = () => 'ui://超级VIP/组件_额外超级VIP_每日奖励';
}

class PanelExtraVipReward extends GamePanel<ExtraVipReward> {
  /**
   * The goods are those that `openBox` passes to `addPanel`.
   */
  override init(goods: readonly Goods[]): void {
    this.com.tm('btn_sure').setClick(this.unload, this);
    showGoods(this.com.tm('list', List), goods);
  }
}
