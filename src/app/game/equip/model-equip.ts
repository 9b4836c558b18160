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
    /** The player has other equipment, or somebody wears something else. */
    [DIEventType.UPDATE_EQUIP]: [];
  }
}

/**
 * Knows the player's equipment, and asks the server for all that is done with it.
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
    const tell = () => DelayUtil.addDelayCallFunc(this.tellOfChange, 'tellOfChange', this);
    this.listen(DI.CacheMgr.changed, 'CmdEquipmentVO', tell);
  }

  private tellOfChange(): void {
    DI.DIEvent.dispatchEvent(DIEventType.UPDATE_EQUIP);
  }

  // ---- The player's pieces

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

  /** For `sort`: the best pieces first. */
  readonly sortEquip = (left: Equip, right: Equip): number =>
    (right.ref?.score ?? 0) - (left.ref?.score ?? 0) || right.itemRefId - left.itemRefId;

  /** How many of a kind he has, worn or not. */
  findEquipCount(refId: number): number {
    return DI.CacheMgr.getTlCmdEquipmentVO().filter(({ equipmentRefId }) => equipmentRefId === refId).length;
  }

  /** What a hero wears, to try changes on. */
  equipDataOf(hero: MonsterVO): EquipData {
    const equipment = new EquipData(hero);
    equipment.initMonsterEquipsByVO(hero.serverVO?.equipments);
    return equipment;
  }

  // ---- What a piece gives, and what can become of it

  getProsAllByEquip({ ref }: Equip): EquipProVO[] {
    return ref ? Utils.getEquipPros(ref) : [];
  }

  /** What the place where it is worn gives beside it. */
  getExtProsAllByEquip({ itemRefId }: Equip): EquipProVO | undefined {
    return this.getExtProsAllByEquip2(itemRefId);
  }

  getExtProsAllByEquip2(refId: number): EquipProVO | undefined {
    const [effect] = DI.Ref.RefMgrequipmentRef.getRef('refId', refId)?.placeEffect ?? [];
    return effect && new EquipProVO(effect.type, effect.addValue ?? 0, true);
  }

  /** Whether it can become one of another suit. */
  getCanEquipReset(refId: number): boolean {
    return !!DI.Ref.RefMgrequipmentRecastRef.getRef('refId', refId);
  }

  /** What another star costs; nothing for a piece that can have none. */
  getTlEquipUpgradeItem(refId: number): readonly Goods[] {
    return DI.Ref.RefMgrequipmentGradeRef.getRef('refId', refId)?.cost ?? [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelEquip: ModelEquip;
  }
}
