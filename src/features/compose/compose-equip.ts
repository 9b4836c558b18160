/*
 * Shows the equipment of one type that has a recipe, and forges the selected piece in a chosen
 * number or the whole type at once. Choosing a type leads to `select`, which stores the product
 * with its readiness, and then to `setCount`, which derives the number and the price from that
 * readiness. Forging everything takes two requests: the first asks for a preview, whose answer
 * arrives as an event and opens a dialog, and the second follows when the player agrees there.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import { EquipComposeType, equipmentRecipe } from '#app/enum/equip';
import { NormalInfoType } from '#app/enum/help-text';
import type { ForgeReadiness } from '#app/game/equip/equip-forge';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentForgeRspMsg } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewEquipItem } from '#app/widgets/goods/view-equip-item';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { ComposeMainParams } from './compose-main';
import { WorkshopTab, WorkshopTabProxy } from './workshop-tab';

/** Piece of equipment, and the recipe for it. */
interface Product {
  refId: number;
  recipe: RefRow<'composeRef'>;
}

const types = [
  CmdEquipmentType.Weapon,
  CmdEquipmentType.Helmet,
  CmdEquipmentType.Clothes,
  CmdEquipmentType.Ring,
];
/**
 * Readiness while no product is selected. Its `totalNum` of 0 keeps the number at 0 and the forge
 * button grey.
 */
const nothing: ForgeReadiness = { equipHas: 0, equipNeed: 0, otherCostPer: 0, tipLabel: '', totalNum: 0 };

/** Forges several pieces of equipment into a better one. */
export class ComposeEquip extends WorkshopTabProxy<ComposeMainParams> {
  override getUIClass = () => TabComposeEquip;
  override getUrl = () => 'ui://装备天命工坊/组件_装备';
}

class TabComposeEquip extends WorkshopTab<ComposeEquip> {
  override readonly tables = ['composeRef', 'equipmentRef', 'playerResRef'] as const;
  protected override readonly help = NormalInfoType.zhuangbeihecheng;

  private selectType = CmdEquipmentType.Weapon;
  private selected: Product | undefined;
  /**
   * Belongs to `selected`. `select` replaces both together, and `setCount` and `forge` rely on
   * that.
   */
  private readiness = nothing;
  /** Number of pieces to make. */
  private nowNum = 0;

  override init(params: ComposeMainParams): void {
    super.init(params);
    const { com } = this;
    for (const type of types) com.tm2(`com_type.btn_type_${type}`).setClick(() => this.showType(type));
    com.tm('list_mid', List).initVirtualList(this, this.showProduct, (_index, _row, product: Product) => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      this.select(product);
    });
    com.tm('btn_add').setClick(() => this.setCount(this.nowNum + 1));
    com.tm('btn_sub').setClick(() => this.setCount(this.nowNum - 1));
    com.tm('btn_compose').setClick(this.forge, this);
    // Sends only the request for the preview. The dialog opens in `confirmAll`, once
    // EQUIP_COMPOSE_PREVIEW arrives.
    com.tm('btn_one_compose').setClick(() => this.ask(EquipComposeType.PREVIEW));
    com.tm('btn_record').setClick(() => DI.CtrlMgr.CtrlEquip.EquipComposeRecord.load());
    for (const name of ['com_pos_cp', 'com_pos_choose']) com.tm(name, ViewGoods).showTips = true;
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDComposeAll, this.showTypeBadges);
    this.showTypeBadges();
    this.refresh();
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.UPDATE_EQUIP, this.refresh);
    this.listen(DIEvent, DIEventType.EQUIP_COMPOUND, this.showTypeBadges);
    this.listen(DIEvent, DIEventType.EQUIP_COMPOSE_PREVIEW, this.confirmAll);
  }

  override refresh(): void {
    this.showType(this.selectType);
  }

  // ---- Products

  private showType(type: CmdEquipmentType): void {
    this.selectType = type;
    // The index is one less than the type, so type 1 shows index 0.
    this.com.tm('com_type').setSelectedIndex('类型', type - 1);
    const products = productsOf(type);
    this.com.tm('btn_one_compose').grayed = !products.some(({ refId }) => canMake(refId));
    this.com.tm('list_mid', List).update(products);
    // Keeps the selected piece if the type contains it. It is compared by `refId`, since
    // `productsOf` builds new objects on each call. Otherwise the first product is taken, or
    // undefined if the type has none.
    this.select(products.find(({ refId }) => refId === this.selected?.refId) ?? products[0]);
  }

  private showProduct(_index: number, row: Component, { refId }: Product): void {
    row.tm('com_icon', ViewEquipItem).updateByRefId(refId);
    row.setSelectedPage('选中', refId === this.selected?.refId);
    row.setSelectedPage('红点', canMake(refId));
  }

  private showTypeBadges(): void {
    const badges = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDComposeTabEquipAll);
    for (const type of types) {
      // A type without badge data counts as inactive.
      const isActive = badges?.getRDSubByKey(type)?.getIsActive();
      this.com.tm2(`com_type.btn_type_${type}`).setSelectedPage('红点', !!isActive);
    }
  }

  private select(product: Product | undefined): void {
    const { com } = this;
    this.selected = product;
    this.readiness = product ? DI.ModelMgr.ModelEquip.getCanCompose(product.refId) : nothing;
    const { equipHas, equipNeed, totalNum } = this.readiness;
    const isShort = equipHas < equipNeed;
    UIExtendUtil.setText(
      com.tm('lb_has_num'),
      `${equipHas}/${equipNeed}`,
      isShort ? textColor.Red : textColor.white,
    );
    showOrHide(com.tm('com_pos_cp', ViewGoods), product?.recipe.showGoods);
    showOrHide(com.tm('com_pos_choose', ViewGoods), product?.recipe.consumeGoods[0].refId);
    // The rows compare themselves with `selected`, so they are redrawn after it has changed.
    com.tm('list_mid', List).refreshVirtualList();
    com.tm('btn_compose').grayed = !totalNum;
    // Starts with the highest possible number. With 20 pieces owned, 3 needed for each and enough
    // money, that is 6.
    this.setCount(totalNum);
  }

  private setCount(count: number): void {
    const { totalNum, otherCostPer } = this.readiness;
    // Keeps the number between 0 and `totalNum`, so the plus and minus buttons need no checks of
    // their own. With a total of 6, a step up from 6 gives 7 and is cut back to 6; a step down
    // from 0 gives -1 and is raised to 0.
    this.nowNum = Math.min(Math.max(count, 0), totalNum);
    this.com.tm('lb_cp_num').text = String(this.nowNum);
    // Rounds down once, after the multiplication, so that a fractional price per piece doesn't
    // lose its fraction for each piece.
    this.com.tm('lb_cost').text = BigNum.shortNumNew(Math.floor(this.nowNum * otherCostPer));
  }

  // ---- Forging

  private forge(): void {
    const { tipLabel, totalNum } = this.readiness;
    if (tipLabel || !totalNum) DI.showTip(tipLabel);
    else if (!this.nowNum) DI.showTipFW('选择合成的数量为0');
    else this.ask(EquipComposeType.NORMAL_FORGE_TYPE, this.nowNum);
  }

  /**
   * The count matters for normal forging; the preview and the forging of a whole type leave it at
   * 0.
   */
  private ask(operation: EquipComposeType, count = 0): void {
    if (!this.selected) return;
    // This is the id of the recipe, not of the piece that it yields.
    const { refId } = this.selected.recipe;
    void this.askOnce(() =>
      DI.ModelMgr.ModelEquip.CmdEquipmentForgeReqMsg(refId, count, operation, this.selectType),
    );
  }

  /** Shows the cost and the result of forging all pieces of the type. */
  private confirmAll({ otherConsume, reward, costUniqueIds }: CmdEquipmentForgeRspMsg): void {
    if (!this.selected) return;
    // The first of the other consumed goods is taken as the price. It is undefined if the answer
    // lists none; the dialog then shows 0 and the check on agreement is skipped.
    const [gold] = otherConsume?.tlCmdGoods ?? [];
    DI.CtrlMgr.CtrlEquip.EquipOneComposeDialog.load({
      composeRef: this.selected.recipe,
      totalNum: this.readiness.totalNum,
      costNum: gold?.number ?? 0,
      rewardGoods: reward ?? undefined,
      consumed: costUniqueIds.flatMap(id => DI.ModelMgr.ModelEquip.getEquipVo(id) ?? []),
      cb: () => {
        // Checked at the moment of agreement, because the player's money can change while the
        // dialog is open.
        if (gold && !DI.ModelMgr.ModelBag.checkGoodsEnough([gold])) DI.showTipFW('铜币不足');
        else this.ask(EquipComposeType.ALL_FORGE_TYPE);
      },
    });
  }
}

/** Whether the player can pay for at least one piece. */
const canMake = (refId: number): boolean => DI.ModelMgr.ModelEquip.getCanCompose(refId).totalNum > 0;

/** Returns all equipment of a type that has a recipe. */
function productsOf(type: CmdEquipmentType): Product[] {
  const recipes = DI.Ref.RefMgrcomposeRef.getTlRef('type', equipmentRecipe);
  return DI.Ref.RefMgrequipmentRef.getTlRef('type', type).flatMap(({ refId }) => {
    // Takes the first recipe that has the piece among its targets. A recipe without targets counts
    // as an empty list and matches nothing.
    const recipe = recipes.find(({ targetGoods = [] }) => targetGoods.some(target => target.refId === refId));
    // The empty array makes `flatMap` drop equipment that has no recipe.
    return recipe ? { refId, recipe } : [];
  });
}
