/*
 * Shows a tally beside the one it can be turned into, lists the costs and requests the
 * combination. The recipe found for the shown tally is kept in a field, which the cost list and
 * the button read later. It has to be looked up before anything else is drawn, because the result
 * and the costs depend on it.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { canPay } from '#app/game/hero/gear/gear-cost';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TallyLayer } from './tally-layer';

/** Combines several tallies into a better one. */
export class CatillaCompound extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerCatillaCompound;
  override getUrl = () => 'ui://虎符/组件_虎符_合成';
}

class LayerCatillaCompound extends TallyLayer<Int64> {
  private recipe: RefRow<'composeRef'> | undefined;

  /**
   * The layer is opened with the bare id, so there is nothing to extract.
   */
  protected override idOf = (id: Int64): Int64 => id;

  override init(): void {
    const { com } = this;
    com.tm('btn_comp').setClick(this.make, this);
    com.tm('list_cost', List).init(this, this.showCost);
    super.init();
  }

  protected override show({ id, refId, intensify }: CmdCatillaVO): void {
    this.recipe = DI.ModelMgr.ModelCatilla.checkCanCompound(id);
    this.showSide(1, refId, intensify);
    // Without a recipe the result side repeats the same tally, at intensify 0.
    this.showSide(2, this.recipe?.showGoods ?? refId, 0);
    this.showCosts();
  }

  private showSide(at: 1 | 2, refId: number, intensify: number): void {
    const { name, quality } = factsOf(refId);
    const cell = this.com.tm(`com_icon${at}`, ViewGoods);
    cell.updateByRefId(refId, 0, 0, intensify);
    // Only the result shows its details on a tap.
    cell.showTips = at === 2;
    UIExtendUtil.setText(this.com.tm(`lb_desc${at}`), FW.G_W(name), Utils.getItemColor(quality));
  }

  protected override showCosts(): void {
    // Without a recipe the list is given undefined in place of goods.
    this.com.tm('list_cost', List).update(this.recipe?.consumeGoods);
  }

  private showCost(_index: number, row: Component, { refId, number }: Goods): void {
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
    row.tm('com_icon', ViewGoods).updateByRefId(refId);
    // With 3 owned and 5 needed, the text is 3/5 in red. Exactly 5 is enough and stays white.
    UIExtendUtil.setText(row.tm('lb_num'), words, owned < number ? textColor.Red : textColor.white);
  }

  private make(): void {
    const { recipe } = this;
    // The button isn't disabled here, so a missing recipe or goods that fall short must stop the
    // request at this point.
    if (!recipe || !canPay(recipe.consumeGoods)) return;
    // Each request makes one piece.
    void this.askOnce(() => DI.ModelMgr.ModelBag.requestComposeItem([{ refId: recipe.refId, count: 1 }]));
  }
}
