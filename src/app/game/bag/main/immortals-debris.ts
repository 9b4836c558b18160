/*
 * Lists the recipes of divine weapons with their materials, as a tab inside the bag. `enter` fills
 * the outer list, `showRecipe` draws the weapon of a row and fills the row's own list, and
 * `showMaterial` draws the materials there. A change of items fills everything again, because the
 * owned amounts are read while drawing.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { weaponRecipes } from '../weapon-recipes';

/** Sub-page of the bag with the materials of divine weapons. */
export class ImmortalsDebris extends GameTabProxy {
  override getUIClass = () => TabImmortalsDebris;
  override getUrl = () => 'ui://背包/组件_背包_神兵碎片';
}

/** Hidden, because every divine weapon needs this material. */
const commonMaterial = 'item_xuan_tie_zhi_jing';
const nameColour = '#F8EDD3';

class TabImmortalsDebris extends GameTab<ImmortalsDebris> {
  override readonly tables = goodsTables();

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRecipe);
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.fill);
    this.fill();
  }

  private fill(): void {
    this.com.tm('list', List).update(weaponRecipes());
  }

  private showRecipe(_index: number, row: Component, recipe: RefRow<'composeRef'>): void {
    const { ModelBag } = DI.ModelMgr;
    const { showGoods = 0, consumeGoods } = recipe;
    const weapon = row.tm('com_item', ViewGoods);
    weapon.updateByRefId(showGoods, 0, 1);
    weapon.setName(DI.Ref.getItemNameById(showGoods), nameColour);
    weapon.setClick(() => DI.CtrlMgr.CtrlBag.showImmortalsDetails({ refId: showGoods, star: 1 }));
    const materials = row.tm('list', List);
    materials.of(ViewGoods).init(this, this.showMaterial);
    // A material without a table row stays in the list, since `undefined` differs from the key.
    materials.update(
      consumeGoods.filter(({ refId }) => ModelBag.getRefByRefId(refId)?.key !== commonMaterial),
    );
  }

  private showMaterial(_index: number, widget: ViewGoods, { refId }: Goods): void {
    // The amount takes the place of the name. Grey means that the player owns none, not that there
    // are too few for the recipe.
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    widget.updateByRefId(refId, 0);
    widget.showTips = true;
    widget.setName(String(owned), nameColour);
    widget.grayed = owned <= 0;
  }
}
