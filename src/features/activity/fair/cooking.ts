/*
 * Runs the kitchen tab in which materials become treats and treats are opened. `load` fetches the
 * recipe, the first row of the recipes table, and most other methods do nothing useful until it is
 * set. From then on each change of the player's items leads to `showOwned`, which refreshes the
 * buttons and restarts the amount setter at the new maximum. The setter reports back through
 * `showCost`, which redraws the materials. Making is a shop purchase, while opening uses the items
 * in the bag.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { GameColor } from '#app/enum/colours';
import type { Goods } from '#app/ref/row-shapes';
import { AmountSetter } from '#app/widgets/choices/amount-setter';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import type { ShopItemRow } from '#app/widgets/trade/shop-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import type { Fair } from './fair';

/** Makes treats from materials, and opens them. */
export abstract class FairCooking extends GameTabProxy<Fair> {
  override getUIClass = () => TabFairCooking;
}

class TabFairCooking extends GameTab<FairCooking> {
  private amount!: AmountSetter;
  private recipe: ShopItemRow | undefined;
  private actId = '';

  private get fair(): Fair {
    return this.proxy.initParams;
  }

  override init(): void {
    const { com } = this;
    // The callback redraws the material list, whose needed numbers depend on the selected amount.
    this.amount = new AmountSetter(com, () => this.showCost());
    com.tm('list_item', List).of(ViewGoodsItem).init(this, this.showMaterial);
    com.tm('btn_make').setClick(this.make, this);
    com.tm('btn_open').setClick(this.open, this);
    com.tm('btn_preview').setClick(this.preview, this);
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showOwned);
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO, (_answer, made) => {
      // The event also reports purchases from other tables, so the table name is compared. An
      // answer that arrives before the recipe is loaded is ignored too.
      if (made.jsonName !== this.fair.tables.recipes || !this.recipe) return;
      const [{ refId, number }] = this.recipe.item;
      // The recipe states the yield of one purchase: a yield of 1 bought 3 times is shown as 3.
      DI.CtrlMgr.CtrlTip.showRewardGet([{ refId, number: number * made.number }]);
    });
    void this.load();
  }

  private async load(): Promise<void> {
    const { type, tables } = this.fair;
    const recipes = await DI.ModelMgr.ModelAct.tableOf<ShopItemRow>(type, tables.recipes);
    // The tab may have closed during the await, and its components must not be touched then.
    if (!recipes?.[0] || !this.isValid) return;
    // The table carries the id of the running activity beside its rows; `make` sends it with the
    // purchase.
    this.actId = recipes.actId;
    [this.recipe] = recipes;
    const [{ refId, number }] = this.recipe.item;
    this.com.tm('com_item', ViewGoodsItem).updateByRefId(refId, number);
    this.com.tm('com_item', ViewGoodsItem).showTips = true;
    this.com.tm('text_name').text = FW.G_W(factsOf(refId).name);
    this.showOwned();
  }

  /**
   * Item id of the treat, or 0 until the recipe is loaded.
   */
  private get treat(): number {
    return this.recipe?.item[0].refId ?? 0;
  }

  /** Maximum number of treats that the player's materials allow. */
  private get maxAmount(): number {
    const { ModelBag } = DI.ModelMgr;
    const enoughFor = ({ refId, number }: Goods) => Math.floor(ModelBag.getBagItemNum(refId) / number);
    // The scarcest material decides. If a treat takes 2 flour and 1 filling, 7 flour and 5 filling
    // allow min(3, 5) = 3.
    return Math.min(...(this.recipe?.price ?? []).map(enoughFor));
  }

  private showOwned(): void {
    // Items can change while the recipe is still loading, since `enter` subscribes first.
    if (!this.recipe) return;
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(this.treat);
    const key = this.com.tm('btn_open');
    key.text = FW.G_W('打开') + (owned ? `×${BigNum.shortNum(owned)}` : '');
    key.enabled = owned > 0;
    key.setSelectedPage('红点', owned > 0);
    this.com.tm('btn_make').setSelectedPage('红点', this.maxAmount > 0);
    // Selects the maximum again after every change of items, which discards a smaller number that
    // the player chose.
    this.amount.begin(this.maxAmount);
  }

  private showCost(): void {
    this.com.tm('list_item', List).update(this.recipe?.price ?? []);
  }

  private showMaterial(_index: number, item: ViewGoodsItem, { refId, number }: Goods): void {
    // `number` is the price of one treat. With a price of 2 and an amount of 3, an owned 4 is
    // shown as 4/6 in red.
    const needed = number * this.amount.amount;
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    item.updateByRefId(refId);
    item.setCountString(`${BigNum.shortNum(owned)}/${needed}`, owned < needed ? GameColor.CostRed : '');
    item.showTips = true;
  }

  private async make(): Promise<void> {
    const { recipe, actId } = this;
    if (!recipe) return;
    // Compares with the price of a single treat and names only the first material that falls
    // short.
    const lacking = recipe.price.find(goods => !DI.ModelMgr.ModelBag.checkGoodsEnough([goods]));
    if (lacking) {
      DI.showTip(StringUtil.format(FW.G_W('{0}不足'), FW.G_W(factsOf(lacking.refId).name)));
      return;
    }
    // After each purchase, the largest possible amount is selected.
    await this.decideOnce(() =>
      DI.ModelMgr.ModelAct.cmdActivityShopPurchaseReqMsg(
        actId,
        this.fair.tables.recipes,
        recipe.shopRefId,
        this.amount.amount,
      ),
    );
  }

  private open(): void {
    const { ModelBag } = DI.ModelMgr;
    // Uses up all treats in the bag at once, whatever amount is selected for making.
    void ModelBag.reqUseItem(this.treat, ModelBag.getBagItemNum(this.treat));
  }

  private preview(): void {
    // The treat's `effect` holds the goods it may contain; without a row for the item the preview
    // is empty.
    const tlReward = DI.ModelMgr.ModelBag.getRefByRefId(this.treat)?.effect ?? [];
    this.fair.openPreview({ tlReward, tips: FW.G_W('打开后随机获得以下奖励之一') });
  }
}
