import { DI } from '#app/controller/di';
import type { AttributeType } from '#app/enum/fight';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentVO, CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { equipmentEffects, suitEffects } from '#app/utils/attributes/fight-power-property';
import type { Int64 } from '#framework/proto/int64';
import { Equip, type EquipOwner } from './equip';

/** A hero with his record, which follows what he puts on and takes off here. */
interface Wearer extends EquipOwner {
  readonly serverVO?: Pick<CmdMonsterVO, 'equipments'>;
}

/** So many pieces of a suit. */
class EquipSuit {
  constructor(
    readonly suitRefId: number,
    readonly getSuitNum: number,
  ) {}

  /** What they give together. */
  get getSuitPros(): AttributeEffect[] {
    return suitEffects(DI.Ref.RefMgrequipmentSuitRef.getRef('refId', this.suitRefId), this.getSuitNum);
  }
}

/**
 * The equipment that one hero wears: which suits are in force, and what all of it gives him. Changes can be tried on it
 * without asking the server:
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

  /** In the order in which he put them on. */
  get equips(): readonly Equip[] {
    return this.pieces;
  }

  // ---- What he wears

  initMonsterEquipsByVO(records: readonly CmdEquipmentVO[] = []): void {
    this.bind(records.map(record => new Equip(record)));
  }

  /** The same with the player's own pieces. */
  initMonsterEquips(uniqueIds: readonly Int64[] = []): void {
    this.bind(uniqueIds.flatMap(id => DI.ModelMgr.ModelEquip.getEquipVo(id) ?? []));
  }

  private bind(pieces: Equip[]): void {
    this.pieces = pieces;
    for (const piece of pieces) piece.addToMonster(this.owner);
  }

  /** Puts a piece on, in place of the one of its type. */
  addEquip(piece: Equip): void {
    this.unLoadEquip(piece);
    piece.addToMonster(this.owner);
    this.pieces.push(piece);
    this.owner.serverVO?.equipments.push(piece.data);
  }

  /** Takes off what he wears of the type of a piece. */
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

  /** Takes everything off. His record stays. */
  clearEquips(): void {
    for (const piece of this.pieces) piece.addToMonster(null);
    this.pieces = [];
  }

  getOldEquipOfType(type: CmdEquipmentType): Equip | null {
    return this.pieces.find(({ ref }) => ref?.type === type) ?? null;
  }

  /** 0 where he wears nothing. */
  getOldEquipIdOfType(type: CmdEquipmentType): Int64 {
    return this.getOldEquipOfType(type)?.uniqueId ?? 0;
  }

  // ---- What it gives him

  getSuits(): Map<number, EquipSuit> {
    const ids = this.pieces.map(({ ref }) => ref?.suitRefId ?? 0).filter(id => id);
    return new Map(ids.map(id => [id, new EquipSuit(id, ids.filter(other => other === id).length)] as const));
  }

  getSuitCount(suitRefId: number): number {
    return this.getSuits().get(suitRefId)?.getSuitNum ?? 0;
  }

  /** The suits in force: those of which he wears two pieces or more. */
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
