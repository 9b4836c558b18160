import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { showPurchases } from '#app/widgets/show-purchases';
import { sellWare, showWare } from '#app/widgets/show-ware';
import { amountToPayWith, type Ware } from '#app/widgets/ware';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Sells for the coins that duels win. */
export class PeakDuelShop extends GamePanelProxy {
  static override __cname = 'PeakDuelShop';

  override getUIClass = () => PanelPeakDuelShop;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_巅峰商城';
}

/** The shop's `key` in `shopLabelRef`. */
const refShopTypeKey = 'peakDuelShop';

const names = {
  item: 'com_icon',
  name: '文本_名称',
  currency: 'icon_item',
  cost: '文本_价格',
  discount: '文本_折扣',
  sold: '文本_购买次数',
};

class PanelPeakDuelShop extends GamePanel<PeakDuelShop> {
  static override __cname = 'PanelPeakDuelShop';

  override readonly tables = ['sundriesRef', 'shopRef', 'shopLabelRef'] as const;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    await DI.ModelMgr.ModelBag.preloadBagRefs();
  }

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, (_index, cell: Component, ware: Ware) => {
      showWare(cell, ware, names);
      cell.tm('按钮_购买').setClick(() => sellWare(ware));
    });
  }

  override enter(): void {
    showPurchases(this, () => this.load());
    void this.load();
  }

  private async load(): Promise<void> {
    const { id, shopLabelRef: currency } = DI.Ref.RefMgrshopLabelRef.getRef('key', refShopTypeKey)!;
    DI.ModelMgr.ModelBag.setResIcon(this.com.tm('icon_item'), currency, false);
    this.com.tm('文本_数量').text = BigNum.shortNum(amountToPayWith(currency));
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(id);
    if (!answer || !this.isValid) return;
    const wares = answer.shops.flatMap(ware => {
      const refShop = DI.Ref.RefMgrshopRef.getRef('shopRefId', ware.shopRefId);
      return refShop ? [{ cmdShopVO: { ...ware, refShopTypeKey }, refShop }] : [];
    });
    const isSoldOut = ({ cmdShopVO }: Ware) => Number(cmdShopVO.sellOut);
    wares.sort((one, other) => isSoldOut(one) - isSoldOut(other) || one.refShop.sort - other.refShop.sort);
    this.com.tm('list', List).update(wares);
  }
}
