/*
 * Supplies the popups that use, exchange, sell and compose a chosen amount of an item. Each proxy
 * names its panel class, and the panel overrides parts of `AmountPanel`: the labels, what one
 * piece yields or costs, the starting amount, and `confirm`, which requests the action for the
 * amount.
 */
import { DI } from '#app/controller/di';
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { AmountPanel, AmountPanelProxy } from './amount-panel';

export class ItemUse extends AmountPanelProxy {
  override getUIClass = () => PanelItemUse;
}

class PanelItemUse extends AmountPanel {
  /**
   * The `string` annotation lets `PanelItemConvert` override the label: without it the type would
   * be this one literal.
   */
  protected override readonly title: string = '使用道具';
  protected override readonly action: string = '使用';

  /** Boxes have no preview: their contents are random. */
  protected override yieldPerPiece(): readonly Goods[] {
    const { effectType, effect = [] } = DI.Ref.getItemRefById(this.refId) ?? {};
    return effectType === ITEM_EFFECT_TYPE.BOX ? [] : effect;
  }

  protected override async confirm(count: number): Promise<void> {
    // Closes before the request, so the popup doesn't wait for the reply.
    this.unload();
    await DI.ModelMgr.ModelBag.requestUseItem(this.refId, count);
  }
}

export class ItemConvert extends AmountPanelProxy {
  override getUIClass = () => PanelItemConvert;
}

/** Exchanges an item. The server treats this as using it. */
class PanelItemConvert extends PanelItemUse {
  protected override readonly title = '兑换道具';
  protected override readonly action = '兑换';
}

/** Popup to sell an item. Closes after the sale. */
export class ItemSell extends AmountPanelProxy {
  override getUIClass = () => PanelItemSell;
}

class PanelItemSell extends AmountPanel {
  protected override readonly title = '出售道具';
  protected override readonly action = '出售';

  protected override yieldPerPiece(): readonly Goods[] {
    return DI.ModelMgr.ModelBag.getRefByRefId(this.refId)?.sale ?? [];
  }

  /** Starts at 1, so that nobody sells everything by mistake. */
  protected override initialAmount(): number {
    return 1;
  }

  protected override async confirm(count: number): Promise<void> {
    // Totals for the whole sale: a piece that sells for 50 of some goods gives 150 at a `count` of
    // 3.
    const goods = this.yieldPerPiece().map(({ refId, number }) => ({ refId, number: number * count }));
    const { sell } = aboutGoods(this.refId);
    // A kind with its own `sell` closes the popup here only on a truthy result; a falsy one skips
    // `unload`.
    if (!sell) await DI.ModelMgr.ModelBag.requestSellItem(this.refId, count, goods);
    else if (await sell(this.refId, count, goods)) this.unload();
  }
}

/** Popup to compose an item. Closes afterwards. */
export class ItemCompose extends AmountPanelProxy {
  override getUIClass = () => PanelItemCompose;
}

class PanelItemCompose extends AmountPanel {
  protected override readonly title = '合成道具';
  protected override readonly action = '合成';

  private get recipe() {
    return DI.ModelMgr.ModelBag.getComposeInfo(this.refId).composeRef;
  }

  protected override costPerPiece(): readonly Goods[] {
    return this.recipe?.consumeGoods ?? [];
  }

  protected override async confirm(count: number): Promise<void> {
    // The request takes the id of the recipe, not of the item. Without a recipe nothing is sent.
    const { recipe } = this;
    if (recipe) await DI.ModelMgr.ModelBag.requestComposeItem([{ refId: recipe.refId, count }]);
  }
}
