import { DI } from '#app/controller/di';
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { AmountPanel, AmountPanelProxy } from './amount-panel';

export class ItemUse extends AmountPanelProxy {
  override getUIClass = () => PanelItemUse;
}

class PanelItemUse extends AmountPanel {
  protected override readonly title: string = '使用道具';
  protected override readonly action: string = '使用';

  /** What comes by chance can't be told before. */
  protected override yieldOfOne(): readonly Goods[] {
    const { effectType, effect = [] } = DI.Ref.getItemRefById(this.refId) ?? {};
    return effectType === ITEM_EFFECT_TYPE.BOX ? [] : effect;
  }

  protected override async confirm(count: number): Promise<void> {
    this.unload();
    await DI.ModelMgr.ModelBag.requestUseItem(this.refId, count);
  }
}

export class ItemConvert extends AmountPanelProxy {
  override getUIClass = () => PanelItemConvert;
}

/** Exchanges an item, which the server knows as using it. */
class PanelItemConvert extends PanelItemUse {
  protected override readonly title = '兑换道具';
  protected override readonly action = '兑换';
}

/** Sells an item. It closes when the server has bought it. */
export class ItemSell extends AmountPanelProxy {
  override getUIClass = () => PanelItemSell;
}

class PanelItemSell extends AmountPanel {
  protected override readonly title = '出售道具';
  protected override readonly action = '出售';

  protected override yieldOfOne(): readonly Goods[] {
    return DI.ModelMgr.ModelBag.getRefByRefId(this.refId)?.sale ?? [];
  }

  /** Nobody should sell everything by mistake. */
  protected override firstChoice(): number {
    return 1;
  }

  protected override async confirm(count: number): Promise<void> {
    const goods = this.yieldOfOne().map(({ refId, number }) => ({ refId, number: number * count }));
    const { sell } = aboutGoods(this.refId);
    if (!sell) await DI.ModelMgr.ModelBag.requestSellItem(this.refId, count, goods);
    else if (await sell(this.refId, count, goods)) this.unload();
  }
}

/** Makes an item of others. It closes when the server has made it. */
export class ItemCompose extends AmountPanelProxy {
  override getUIClass = () => PanelItemCompose;
}

class PanelItemCompose extends AmountPanel {
  protected override readonly title = '合成道具';
  protected override readonly action = '合成';

  private get recipe() {
    return DI.ModelMgr.ModelBag.getComposeInfo(this.refId).composeRef;
  }

  protected override costOfOne(): readonly Goods[] {
    return this.recipe?.consumeGoods ?? [];
  }

  protected override async confirm(count: number): Promise<void> {
    const { recipe } = this;
    if (recipe) await DI.ModelMgr.ModelBag.requestComposeItem([{ refId: recipe.refId, count }]);
  }
}
