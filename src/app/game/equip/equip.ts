import { DI } from '#app/controller/di';
import type { CmdEquipmentVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** Hero who wears a piece. */
export interface EquipOwner {
  readonly monsterUniqueId: Int64;
}

/** A piece of equipment. Reads all values from its current record. */
export class Equip {
  static readonly __cname = 'Equip';

  /** Hero set by `addToMonster`, or null for none. `undefined` uses the hero from the record. */
  private boundTo: EquipOwner | null | undefined;

  constructor(readonly data: CmdEquipmentVO) {}

  /** A piece of this kind that nobody owns, for previews. */
  static preview(equipmentRefId: number): Equip {
    return new Equip({ equipmentRefId, equipmentUniqueId: 0, monsterUniqueId: 0, new: false });
  }

  get ref(): RefRow<'equipmentRef'> | undefined {
    return DI.Ref.RefMgrequipmentRef.getRef('refId', this.data.equipmentRefId);
  }

  /** Hero who wears the piece. */
  get owner(): EquipOwner | undefined {
    if (this.boundTo !== undefined) return this.boundTo ?? undefined;
    const { monsterUniqueId } = this.data;
    return monsterUniqueId ? DI.CacheMgr.getCmdMonsterVO(monsterUniqueId) : undefined;
  }

  get equipId(): Int64 {
    return this.data.equipmentUniqueId;
  }

  get uniqueId(): Int64 {
    return this.data.equipmentUniqueId;
  }

  get itemRefId(): number {
    return this.data.equipmentRefId;
  }

  get new(): boolean {
    return !!this.data.new;
  }

  /** Overrides the hero from the record. Null means that nobody wears the piece. */
  addToMonster(owner: EquipOwner | null): void {
    this.boundTo = owner;
  }
}
