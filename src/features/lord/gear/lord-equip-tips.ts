/*
 * Opens a layer with the details of one worn piece. The piece passed to `load` arrives in `enter`,
 * which leaves the drawing to `showGear`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { CmdCompomentVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { showGear } from './show-gear';

/** Details of a piece of gear that the lord wears. */
export class LordEquipTips extends GameLayerProxy<CmdCompomentVO> {
  override getUIClass = () => LayerLordEquipTips;
  override getUrl = () => 'ui://城主府/组件_城主府_装备详情';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerLordEquipTips extends GameLayer<LordEquipTips> {
  override readonly tables = ['compomentRef', 'attributeRef'] as const;

  override enter(piece: CmdCompomentVO): void {
    // The piece is compared with itself, so none of its attributes is marked as new.
    showGear(this.com.tm('com_item', Component), piece, piece);
  }
}
