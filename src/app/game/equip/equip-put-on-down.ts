/*
 * Adapts the general `GearChoice` popup to equipment: it tells it the kind of gear, the event that
 * signals changes, the names of the controls and the hero's slot to fill, and adds the equipment's
 * own texts to each row.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { GearChoice } from '#app/game/hero/gear/gear-choice';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import type { Equip } from './equip';
import { equipment } from './equipment-kind';

interface EquipPutOnDownParams {
  /** The hero's unique id or record. */
  monsterUniqueId: Int64 | CmdMonsterVO;
  equipType: CmdEquipmentType;
}

/** Popup to choose the equipment for one of a hero's slots. */
export class EquipPutOnDown extends GameLayerProxy<EquipPutOnDownParams> {
  override getUIClass = () => LayerEquipPutOnDown;
  override getUrl = () => 'ui://装备天命工坊/组件_选择装备';
}

class LayerEquipPutOnDown extends GearChoice<EquipPutOnDownParams, Equip> {
  protected override readonly kind = equipment;
  protected override readonly changes = DIEventType.UPDATE_EQUIP;
  protected override readonly names = { list: 'list_mid', putOn: 'btn_put_up', takeOff: 'btn_put_down' };
  /**
   * The popup stays open after a piece is taken off, so the player can pick a replacement at once.
   */
  protected override readonly staysAfterTakeOff = true;

  protected override heroSlotOf({ monsterUniqueId: hero, equipType }: EquipPutOnDownParams) {
    // Callers may pass a record or a bare id. The `typeof` test tells them apart, which requires
    // that an `Int64` is never an object.
    return { heroId: typeof hero === 'object' ? hero.monsterUniqueId : hero, slot: equipType };
  }

  protected override showPiece(row: Component, piece: Equip): void {
    const [first] = DI.ModelMgr.ModelEquip.getProsAllByEquip(piece);
    if (first) row.tm('lb_attack').text = first.getTitle + first.getValue;
    else this.error('no attributes', piece.itemRefId);
    row.tm('lb_score').text = StringUtil.format(FW.G_W('评分：{0}'), Math.floor(piece.ref?.score ?? 0));
  }
}
