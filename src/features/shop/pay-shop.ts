import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { buyOffer, loadPurchases, priceInYuan, timesBought } from './offers';

/** Packs for money. */
export class PayShop extends GameLayerProxy {
  static override __cname = 'PayShop';

  override getUIClass = () => LayerPayShop;
  override getUrl = () => 'ui://活动_实付商城/组件_实付商城';
}

class LayerPayShop extends GameLayer<PayShop> {
  static override __cname = 'LayerPayShop';

  override readonly tables = ['rechargeTypeRef_3501', 'rechargeRef'] as const;

  private purchases: CmdRechargeTypeInfo | undefined;

  override init(): void {
    this.com.tm('list', List).init(this, this.showPack);
    this.listen(DI.Net, 'CmdPayBC', this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    const purchases = await loadPurchases(RechargeType.shopshifu);
    if (!purchases || !this.isValid) return;
    this.purchases = purchases;
    const { ModelAct } = DI.ModelMgr;
    const amountOf = ({ goodsId = '' }: RechargeRow) => ModelAct.getRechargeAmount(goodsId) ?? 0;
    const packs = DI.Ref.RefMgrrechargeTypeRef_3501.getRefAll();
    this.com.tm('list', List).update(packs.toSorted((a, b) => amountOf(a) - amountOf(b)));
  }

  private showPack(_index: number, row: Component, pack: RechargeRow): void {
    const { name = '', reward, price = 0, count = 0, buyType = 0 } = pack;
    const bought = timesBought(this.purchases, pack.refId);
    const isSoldOut = count > 0 && bought >= count;
    row.tm('文本_名字').text = FW.G_W(name);
    DI.CtrlMgr.CtrlCommon.setRewardList(row.tm('list', List), reward);
    row.tm('文本_原价', Label).setVar('price', String(price)).flushVars();
    row.setSelectedPage('折扣', !isSoldOut && !DI.ModelMgr.ModelPublicData.isTiShenServer);
    row.setSelectedIndex('限购类型', buyType);
    const limit = row.tm('文本_限购', Label);
    limit.visible = count > 0;
    limit.setVar('cur', String(bought)).setVar('max', String(count)).flushVars();
    const key = row.tm('按钮_购买');
    key.enabled = !isSoldOut;
    key.text = isSoldOut ? FW.G_W('售罄') : StringUtil.format(FW.G_W('{0}元'), priceInYuan(pack));
    key.setClick(() => buyOffer(RechargeType.shopshifu, pack, this));
  }
}
