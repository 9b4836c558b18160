/*
 * Offers the tallies that a hero can wear, each row with its level and attributes. The choosing
 * itself comes from `GearChoice`; this class supplies the kind of gear, the slot and the look of a
 * row, and adds a button that leads to the shop.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import { showShortAttribute } from '#app/game/bag/popups/show-attribute';
import { GearChoice } from '#app/game/hero/gear/gear-choice';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Catilla } from './catilla';
import { randomEffects } from './tally-effects';
import { tallies } from './tally-kind';

/** The player selects the tally that a hero wears. */
export class CatillaList extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerCatillaList;
  override getUrl = () => 'ui://虎符/组件_虎符_列表';
}

class LayerCatillaList extends GearChoice<Int64, Catilla> {
  protected override readonly kind = tallies;
  protected override readonly staysAfterTakeOff = true;

  override init(): void {
    super.init();
    this.com.tm('btn_more').setClick(() => DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.captureCityShop));
  }

  protected override heroSlotOf(heroId: Int64) {
    // The slot is 0 for every hero, since a hero wears a single tally.
    return { heroId, slot: 0 };
  }

  protected override showPiece(row: Component, { refId, data }: Catilla): void {
    row.tm('com_icon', ViewGoods).updateByRefId(refId, 0, 0, data.intensify);
    const list = row.tm('list_pro', List);
    list.init(this, (_index, line: Component, effect: AttributeEffect) => showShortAttribute(line, effect));
    // Base attributes at the tally's present level come first, then its own random ones. Both have
    // the same shape, so one renderer draws them.
    list.update([...DI.ModelMgr.ModelCatilla.getBaseProps(refId, data.intensify), ...randomEffects(data)]);
  }
}
