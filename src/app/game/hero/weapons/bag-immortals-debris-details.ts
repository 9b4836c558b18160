/*
 * Shows the popup for fragments, which is opened with the refId of the fragments, not of the
 * weapon. Name and description come from the fragments, while type and skill come from the weapon
 * that a recipe makes of them. The buttons lead to the sources, the workshop and the split dialog.
 * The popup closes behind them, but stays if the workshop did not open or there is nothing to
 * split.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showCell } from '#app/game/bag/item-cell';
import { openWorkshop, WorkshopPage } from '#app/game/bag/open-workshop';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { weaponRecipes } from '#app/game/bag/weapon-recipes';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { Label } from '#platform/ui/label';

/** Details of a divine weapon's fragments and of the weapon itself. */
export class BagImmortalsDebrisDetailsts extends GameLayerProxy<number> {
  override getUIClass = () => LayerBagImmortalsDebrisDetailsts;
  override getUrl = () => 'ui://背包/组件_神兵碎片_详情';
}

class LayerBagImmortalsDebrisDetailsts extends GoodsPopup<number> {
  override readonly tables = ['immortalsRef'] as const;

  protected override refIdOf(refId: number): number {
    return refId;
  }

  protected override show(): void {
    const { com, shown: refId } = this;
    const facts = factsOf(refId);
    showCell(com, refId, facts, { cell: 'com_icon' });
    com.tm('name').text = FW.G_W(facts.name);
    com.tm('desc').text = FW.G_W(facts.desc);
    this.showWeapon();
    com.tm('按钮_来源').setClick(this.onClickRes, this);
    com.tm('按钮_合成').setClick(this.onClickCompose, this);
    com.tm('按钮_分解').setClick(this.onClickResolve, this);
  }

  private showWeapon(): void {
    const { com } = this;
    const weapon = weaponOf(this.shown);
    // Takes the first skill, which is the one for star 1. Without a weapon there is no skill
    // either.
    const skill = weapon && DI.Ref.RefMgrskillRef.getRef('id', weapon.skill[0]);
    com.tm('type').text = FW.G_W(weapon?.desc ?? '');
    // Has to precede the early return, so that the skill section is also switched off for a weapon
    // without a skill.
    com.setSelectedPage('技能', !!skill);
    if (!skill) return;
    com.tm('com_skill_icon', ViewSkilltem).updateByRefId(skill.id, skill.level);
    com.tm('skillName', Label).setVar('skillName', FW.G_W(skill.name)).flushVars();
    com.tm('skillDesc').text = FW.G_W(skill.desc);
  }

  override onBackgroundClick(): void {
    this.unload();
  }

  private onClickRes(): void {
    DI.CtrlMgr.CtrlBag.showItemFrom(this.shown);
    this.unload();
  }

  private async onClickCompose(): Promise<void> {
    // Waits for the outcome, so the player keeps the popup if the workshop does not open.
    if (await openWorkshop(WorkshopPage.weapons, this.shown)) this.unload();
  }

  private onClickResolve(): void {
    const refId = this.shown;
    // Checked on the tap because the popup can also be shown for fragments the player does not
    // own.
    if (DI.ModelMgr.ModelBag.getBagItemNum(refId) <= 0) {
      DI.showTipFW('没有可分解物品');
      return;
    }
    DI.CtrlMgr.CtrlBag.showBagImmortalsSplit({ refId });
    this.unload();
  }
}

/**
 * Searches the recipes backwards: the first one that consumes these fragments names the weapon in
 * `showGoods`. Without such a recipe the lookup runs with `undefined`, and `showWeapon` copes with
 * a missing row.
 */
function weaponOf(debris: number) {
  const recipe = weaponRecipes().find(({ consumeGoods }) =>
    consumeGoods.some(({ refId }) => refId === debris),
  );
  return DI.Ref.RefMgrimmortalsRef.getRef('refId', recipe?.showGoods);
}
