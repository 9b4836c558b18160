import { DI } from '#app/controller/di';
import type { AttributeType } from '#app/enum/fight';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentVO, CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { equipmentEffects, suitEffects } from '#app/utils/attributes/fight-power-property';
import type { Int64 } from '#framework/proto/int64';
import { Equip, type EquipOwner } from './equip';

/** Hero whose record is updated when pieces are equipped or taken off here. */
interface Wearer extends EquipOwner {
  readonly serverVO?: Pick<CmdMonsterVO, 'equipments'>;
}

/** A number of pieces of one suit. */
class EquipSuit {
  constructor(
    readonly suitRefId: number,
    readonly getSuitNum: number,
  ) {}

  /** Bonus for this number of pieces. */
  get getSuitPros(): AttributeEffect[] {
    return suitEffects(DI.Ref.RefMgrequipmentSuitRef.getRef('refId', this.suitRefId), this.getSuitNum);
  }
}

/**
 * Equipment of one hero, with its suits and bonuses. Can be changed locally to preview the effect:
 *
 * ```ts
 * const { equipData } = MonsterVO.of(Func.deepClone(hero));
 * equipData.addEquip(piece);
 * equipData.getSuitDescList.length;
 * ```
 */
export class EquipData {
  static readonly __cname = 'EquipData';

  private pieces: Equip[] = [];

  constructor(private readonly owner: Wearer) {}

  /** In the order in which they were equipped. */
  get equips(): readonly Equip[] {
    return this.pieces;
  }

  // ---- Equipped pieces

  initMonsterEquipsByVO(records: readonly CmdEquipmentVO[] = []): void {
    this.bind(records.map(record => new Equip(record)));
  }

  /** Sets the equipment from the player's pieces with these ids. */
  initMonsterEquips(uniqueIds: readonly Int64[] = []): void {
    this.bind(uniqueIds.flatMap(id => DI.ModelMgr.ModelEquip.getEquipVo(id) ?? []));
  }

  private bind(pieces: Equip[]): void {
    this.pieces = pieces;
    for (const piece of pieces) piece.addToMonster(this.owner);
  }

  /** Equips a piece. Replaces the one of the same type. */
  addEquip(piece: Equip): void {
    this.unLoadEquip(piece);
    piece.addToMonster(this.owner);
    this.pieces.push(piece);
    this.owner.serverVO?.equipments.push(piece.data);
  }

  /** Takes off the equipped piece of the same type. */
  unLoadEquip({ ref }: Equip): void {
    const old = ref && this.getOldEquipOfType(ref.type);
    if (old) this.removeEuqip(old.uniqueId);
  }

  removeEuqip(uniqueId: Int64): void {
    const piece = this.pieces.find(worn => worn.uniqueId === uniqueId);
    if (!piece) return;
    piece.addToMonster(null);
    this.pieces = this.pieces.filter(worn => worn !== piece);
    const { serverVO } = this.owner;
    if (serverVO) {
      serverVO.equipments = serverVO.equipments.filter(worn => worn.equipmentUniqueId !== uniqueId);
    }
  }

  /** Takes off all pieces. Doesn't change the hero's record. */
  clearEquips(): void {
    for (const piece of this.pieces) piece.addToMonster(null);
    this.pieces = [];
  }

  getOldEquipOfType(type: CmdEquipmentType): Equip | null {
    return this.pieces.find(({ ref }) => ref?.type === type) ?? null;
  }

  /** Unique id of the equipped piece of this type. 0 without one. */
  getOldEquipIdOfType(type: CmdEquipmentType): Int64 {
    return this.getOldEquipOfType(type)?.uniqueId ?? 0;
  }

  // ---- Bonuses

  getSuits(): Map<number, EquipSuit> {
    const ids = this.pieces.map(({ ref }) => ref?.suitRefId ?? 0).filter(id => id);
    return new Map(ids.map(id => [id, new EquipSuit(id, ids.filter(other => other === id).length)] as const));
  }

  getSuitCount(suitRefId: number): number {
    return this.getSuits().get(suitRefId)?.getSuitNum ?? 0;
  }

  /** Suits with at least two pieces, which give a bonus. */
  get getSuitDescList(): EquipSuit[] {
    return [...this.getSuits().values()].filter(({ getSuitNum }) => getSuitNum > 1);
  }

  getPropertyByType(type: AttributeType): number {
    return total(
      this.pieces.flatMap(({ ref }) => (ref ? equipmentEffects(ref) : [])),
      type,
    );
  }

  getSuitPropertyByType(type: AttributeType): number {
    return total(
      this.getSuitDescList.flatMap(({ getSuitPros }) => getSuitPros),
      type,
    );
  }
}

function total(effects: readonly AttributeEffect[], type: AttributeType): number {
  return effects
    .filter(effect => effect.type === type)
    .reduce((sum, { incValue = 0, addValue = 0 }) => sum + incValue + addValue, 0);
}
