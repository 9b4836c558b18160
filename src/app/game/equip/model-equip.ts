import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { onePerRecord } from '#app/game/hero/gear/one-per-record';
import type { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { EquipProVO } from '#app/utils/attributes/equip-pro-vo';
import { Utils } from '#app/utils/utils';
import { DelayUtil } from '#framework/delay-util';
import type { Int64 } from '#framework/proto/int64';
import { Equip } from './equip';
import { EquipData } from './equip-data';
import { EquipForge } from './equip-forge';
import { EquipRequests } from './equip-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's equipment has changed, or who wears it. */
    [DIEventType.UPDATE_EQUIP]: [];
  }
}

/**
 * Model of the player's equipment.
 *
 * ```ts
 * const { ModelEquip } = DI.ModelMgr;
 * const unworn = ModelEquip.equips.filter(({ owner }) => !owner);
 * ModelEquip.CmdEquipmentOncePutOnOrTakeOffReqMsg(EquipPutOnOrTakeOffType.PutOn, hero.monsterUniqueId);
 * ```
 */
export class ModelEquip extends modelOf({ requests: EquipRequests, forge: EquipForge }) {
  declare static readonly instance: ModelEquip;

  override readonly tables = [
    'equipmentRef',
    'equipmentSuitRef',
    'equipmentGradeRef',
    'equipmentRecastRef',
    'composeRef',
    'equipRefineRef',
    'equipRefineAttrRef',
    'equipRefineConfigRef',
    'equipRefineSkillInfoRef',
    'equipmentCastingRef',
    'equipmentCastingConfigRef',
  ] as const;

  private readonly pieceOf = onePerRecord(Equip);

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const tell = () => DelayUtil.addDelayCallFunc(this.notifyChange, 'notifyChange', this);
    this.listen(DI.CacheMgr.changed, 'CmdEquipmentVO', tell);
  }

  private notifyChange(): void {
    DI.DIEvent.dispatchEvent(DIEventType.UPDATE_EQUIP);
  }

  // ---- Owned equipment

  get equips(): Equip[] {
    return DI.CacheMgr.getTlCmdEquipmentVO().map(record => this.pieceOf(record));
  }

  getEquipVo(uniqueId: Int64): Equip | undefined {
    const record = DI.CacheMgr.getCmdEquipmentVO(uniqueId);
    return record && this.pieceOf(record);
  }

  getEquipOfType(type: CmdEquipmentType): Equip[] {
    return this.equips.filter(({ ref }) => ref?.type === type);
  }

  /** Comparator for `sort`: highest score first. */
  readonly sortEquip = (left: Equip, right: Equip): number =>
    (right.ref?.score ?? 0) - (left.ref?.score ?? 0) || right.itemRefId - left.itemRefId;

  /** Number of owned pieces of a kind, including equipped ones. */
  findEquipCount(refId: number): number {
    return DI.CacheMgr.getTlCmdEquipmentVO().filter(({ equipmentRefId }) => equipmentRefId === refId).length;
  }

  /** A hero's equipment, as a copy that can be changed for previews. */
  equipDataOf(hero: MonsterVO): EquipData {
    const equipment = new EquipData(hero);
    equipment.initMonsterEquipsByVO(hero.serverVO?.equipments);
    return equipment;
  }

  // ---- Bonuses and upgrades

  getProsAllByEquip({ ref }: Equip): EquipProVO[] {
    return ref ? Utils.getEquipPros(ref) : [];
  }

  /** Bonus of the slot in which the piece is worn. */
  getExtProsAllByEquip({ itemRefId }: Equip): EquipProVO | undefined {
    return this.getExtProsAllByEquip2(itemRefId);
  }

  getExtProsAllByEquip2(refId: number): EquipProVO | undefined {
    const [effect] = DI.Ref.RefMgrequipmentRef.getRef('refId', refId)?.placeEffect ?? [];
    return effect && new EquipProVO(effect.type, effect.addValue ?? 0, true);
  }

  /** Whether the piece can be changed into one of another suit. */
  getCanEquipReset(refId: number): boolean {
    return !!DI.Ref.RefMgrequipmentRecastRef.getRef('refId', refId);
  }

  /** Price of the next star. Empty if the piece can't get another one. */
  getTlEquipUpgradeItem(refId: number): readonly Goods[] {
    return DI.Ref.RefMgrequipmentGradeRef.getRef('refId', refId)?.cost ?? [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelEquip: ModelEquip;
  }
}
