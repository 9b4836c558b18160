/*
 * Lists the recipes for divine weapons, shows the fragments and the iron that the selected one
 * needs, and forges it. Every change of the selection runs through `select`, which fills the
 * details and redraws the list. Ownership is read from the bag each time and not stored here, so
 * `refresh` has to run after a successful forging to show the new amounts. Iron essence is one of
 * the consumed goods of a recipe, but it is displayed apart from the fragments.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { weaponRecipes } from '#app/game/bag/weapon-recipes';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewImmortalsItem } from '#app/widgets/goods/view-immortals-item';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { WorkshopTab, WorkshopTabProxy } from './workshop-tab';

type Recipe = RefRow<'composeRef'>;

/** Fragment of the weapon to select first. */
type Params = { immortalsDebrisRefId: number } | undefined;

const { ironEssence } = Item;
const colours = { enough: '#FFFFFF', short: '#FF4E4E' };

/** Forges divine weapons. */
export class ComposeImmortals extends WorkshopTabProxy<Params> {
  override getUIClass = () => TabComposeImmortals;
  override getUrl = () => 'ui://装备天命工坊/组件_工坊合成_神兵';
}

class TabComposeImmortals extends WorkshopTab<ComposeImmortals> {
  override readonly tables = ['composeRef', 'immortalsRef', 'itemRef_2', 'itemRef_30'] as const;
  protected override readonly help = NormalInfoType.immortalsComposeRule;

  /**
   * Unset until the first `refresh` reaches `select`. A row drawn before that is not marked, and
   * `select` redraws the list afterwards.
   */
  private selected!: Recipe;

  override init(params: Params): void {
    super.init(params);
    const { com } = this;
    com
      .tm('list_arm', List)
      .initVirtualList(this, this.showRecipe, (_at, _row, recipe) => this.select(recipe));
    com.tm('list_chip', List).init(this, this.showChip);
    com.tm('btn_compound').setClick(this.forge, this);
    com.tm('com_item', ViewImmortalsItem).showTips = true;
    this.refresh(recipeWith(params));
  }

  override onReload(params: Params): void {
    this.refresh(recipeWith(params));
  }

  /** Updates the list and selects a recipe. Default: the first one that the player can pay for. */
  override refresh(recipe?: Recipe): void {
    const recipes = weaponRecipes();
    const list = this.com.tm('list_arm', List);
    list.update(recipes);
    // A requested recipe comes first, then the first payable one, then the first of all, so that
    // something is selected even if the player can pay for nothing.
    this.select(recipe ?? recipes.find(isPayable) ?? recipes[0]);
    const at = recipes.indexOf(this.selected);
    // Index 0 needs no scrolling, and -1 means that the recipe is not in the list.
    if (at > 0) list.scrollToView(at);
  }

  private select(recipe: Recipe): void {
    const { com } = this;
    this.selected = recipe;
    const weapon = recipe.showGoods ?? 0;
    com.tm('com_item', ViewImmortalsItem).updateByRefId(weapon, 1);
    com.tm('lb_name').text = FW.G_W(DI.Ref.RefMgrimmortalsRef.getRef('refId', weapon)?.name ?? '');
    com.tm('list_chip', List).update(chipsOf(recipe));
    // A recipe without iron shows a need of 0.
    const { number = 0 } = recipe.consumeGoods.find(({ refId }) => refId === ironEssence) ?? {};
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(ironEssence);
    com.tm('icon').icon = DI.ModelMgr.ModelBag.getResIconById(ironEssence);
    const words = `${BigNum.shortNum(owned)}/${BigNum.shortNum(number)}`;
    // Compares the exact amounts, not the shortened words, which can look equal when the amounts
    // differ. Owning exactly the needed amount is enough.
    UIExtendUtil.setText(com.tm('text_cost'), words, number > owned ? colours.short : colours.enough);
    com.tm('list_arm', List).refreshVirtualList();
  }

  private showRecipe(_index: number, row: Component, recipe: Recipe): void {
    const chips = chipsOf(recipe);
    // Counts the kinds of fragments that are complete, not single fragments: 49 of 50 adds
    // nothing. Iron is left out, so a full bar doesn't yet mean that the weapon can be paid for.
    const filled = chips.filter(isOwned).length;
    row.tm('com_icon', ViewImmortalsItem).updateByRefId(recipe.showGoods ?? 0, 1);
    const bar = row.tm('progress', ProgressBar);
    bar.max = chips.length;
    bar.value = filled;
    row.tm('text').text = `${filled}/${chips.length}`;
    row.setSelectedPage('选中', recipe === this.selected);
  }

  private showChip(_index: number, row: Component, { refId, number }: Goods): void {
    const cell = row.tm('com_icon', ViewGoods);
    cell.updateByRefId(refId);
    cell.showTips = true;
    row.tm('text').text = `${DI.ModelMgr.ModelBag.getBagItemNum(refId)}/${number}`;
  }

  private async forge(): Promise<void> {
    const { selected } = this;
    if (!isPayable(selected)) {
      DI.showTipFW('材料不足');
      return;
    }
    const list = [{ refId: selected.refId, count: 1 }];
    // Without an argument, `refresh` selects anew: the first payable recipe or, if there is none,
    // the first in the list. The weapon just forged may therefore lose the selection.
    if (await this.askOnce(() => DI.ModelMgr.ModelBag.requestComposeItem(list))) this.refresh();
  }
}

function recipeWith(params: Params): Recipe | undefined {
  // Without parameters this is undefined, which matches no goods. The result is then undefined
  // too, and `refresh` uses its default.
  const fragment = params?.immortalsDebrisRefId;
  return weaponRecipes().find(({ consumeGoods }) => consumeGoods.some(({ refId }) => refId === fragment));
}

function chipsOf({ consumeGoods }: Recipe): Goods[] {
  return consumeGoods.filter(({ refId }) => refId !== ironEssence);
}

function isPayable({ consumeGoods }: Recipe): boolean {
  // Includes the iron, unlike the progress in the list.
  return consumeGoods.every(isOwned);
}

function isOwned({ refId, number }: Goods): boolean {
  return DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number;
}
