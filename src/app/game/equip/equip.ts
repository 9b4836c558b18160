import { DI } from '#app/controller/di';
import type { CmdEquipmentVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** What is known of the hero who wears a piece. */
export interface EquipOwner {
  readonly monsterUniqueId: Int64;
}

/** A piece of equipment. What it tells is always what its record says now. */
export class Equip {
  static readonly __cname = 'Equip';

  /** Nothing while the record says who wears it, null for nobody. */
  private boundTo: EquipOwner | null | undefined;

  constructor(readonly data: CmdEquipmentVO) {}

  /** Any piece of a kind, which nobody owns. */
  static preview(equipmentRefId: number): Equip {
    return new Equip({ equipmentRefId, equipmentUniqueId: 0, monsterUniqueId: 0, new: false });
  }

  get ref(): RefRow<'equipmentRef'> | undefined {
    return DI.Ref.RefMgrequipmentRef.getRef('refId', this.data.equipmentRefId);
  }

  /** The player's hero who wears it. */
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

  /** Lets somebody wear it, or nobody, whatever its record says. */
  addToMonster(owner: EquipOwner | null): void {
    this.boundTo = owner;
  }
}
