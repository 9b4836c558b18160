/*
 * Reads the goods and buffs gained so far from the model once, when the screen opens, and fills a
 * list with each. Each group has its own page setting, so one can be empty while the other is
 * shown. Goods are drawn by a shared helper, whereas buffs come as bare ids that `showGift` looks
 * up in the table.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Utils } from '#app/utils/utils';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards of the journey so far: contents of opened chests, and the chosen buffs. */
export class ExpeditionListShow extends GameLayerProxy {
  override getUIClass = () => LayerExpeditionListShow;
  override getUrl = () => 'ui://将军远征/组件_将军远征_所获';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionListShow extends GameLayer<ExpeditionListShow> {
  override readonly closesForOthers = true;
  override readonly tables = ['epicBuffRef'] as const;

  override init(): void {
    const { com } = this;
    const { ModelExpediton } = DI.ModelMgr;
    const goods = Utils.mergeGoods(ModelExpediton.getAllItemBox());
    com.setSelectedPage('奖励', goods.length > 0);
    showGoods(com.tm('list_reward', List), goods);

    const gifts = ModelExpediton.getAllItemBuff();
    com.setSelectedPage('增益', gifts.length > 0);
    com.tm('list_buff', List).init(this, this.showGift);
    com.tm('list_buff', List).update(gifts);
  }

  private showGift(_index: number, row: Component, gift: number): void {
    // An id without a table row keeps its place in the list, with blank texts and no icon, instead
    // of causing an error.
    const { name = '', desc = '', icon = '' } = DI.Ref.RefMgrepicBuffRef.getRef('refId', gift) ?? {};
    row.tm('icon').icon = icon;
    row.tm('lb_name').text = FW.G_W(name);
    // The row itself has room for icon and name; the description appears on a tap.
    row.setClick(() => DI.showTipFW(desc));
  }
}
