/*
 * Previews what a fully grown beast gives. The panel takes everything from the reference tables
 * and nothing from the player's own progress, so it looks the same at each stage of the game. It
 * adds up the effects of all levels and of all refinings, and lists the extra skill effects as if
 * they were unlocked.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { showLargeBeast } from '#app/widgets/show-large-beast';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Picture } from '#platform/ui/picture';
import { iconOf, showEffect } from './growth-pages';
import { amountsAndShares, showAttribute } from './show-attributes';

/** Preview of a beast at its maximum level. Opened with its id. */
export class PetMaxInfo extends GamePanelProxy<number> {
  override getUIClass = () => PanelPetMaxInfo;
  override getUrl = () => 'ui://神兽/组件_神兽_满级预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const beastScale = 0.98;

class PanelPetMaxInfo extends GamePanel<PetMaxInfo> {
  override readonly tables = [
    'magicCubeRef',
    'magicCubeLevelRef',
    'magicCubeRefineRef',
    'magicCubeSkillExtraEffectRef',
    'attributeRef',
  ] as const;

  override init(refId: number): void {
    const { com } = this;
    const beast = DI.Ref.RefMgrmagicCubeRef.getRef('refId', refId)!;
    const levels = DI.Ref.RefMgrmagicCubeLevelRef.getRefAll();
    const refinings = DI.Ref.RefMgrmagicCubeRefineRef.getRefAll();
    const name = FW.G_W(beast.name);
    // The highest level is the number of level rows. Refining is counted from 0, so its highest
    // value is one less than the number of rows: 11 rows show 10.
    com
      .tm('lbName', Label)
      .setVar('name', name)
      .setVar('lv', levels.length)
      .setVar('refine', refinings.length - 1)
      .flushVars();
    com.tm('lbDesc').text = name;
    com.tm('img_skill').icon = iconOf(beast);
    showLargeBeast(com.tm('petPos.pet', Picture), beast.name, beastScale);
    // Each row holds only its own share of the effects, so the total at the maximum is the sum
    // over all rows, not the last row.
    this.showSums('list0', sumsOf(levels.flatMap(({ basicEffect }) => basicEffect)));
    this.showSums('list2', sumsOf(refinings.flatMap(({ refineEffect }) => refineEffect)));
    const effects = DI.ModelMgr.ModelPet.getOtherSkillInfos(refId);
    const list = com.tm('list_tips', List);
    list.init(undefined, showEffect);
    list.update(effects.map(effect => ({ ...effect, isActive: true })));
  }

  private showSums(name: string, sums: readonly AttributeSum[]): void {
    const list = this.com.tm(name, List);
    list.init(undefined, (index, row: Component, sum: AttributeSum) => {
      row.setSelectedIndex('底', 1);
      showAttribute(index, row, sum);
    });
    // An attribute with both an amount and a percentage takes up two rows here, as one row can
    // show only one of them.
    list.update(amountsAndShares(sums));
  }
}
