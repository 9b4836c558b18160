import { DI } from '#app/controller/di';
import type { CmdGemstoneVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** A gem. Its properties always reflect the current record. */
export class Gem {
  static readonly __cname = 'Gem';

  constructor(readonly data: CmdGemstoneVO) {}

  get gemUniqueId(): Int64 {
    return this.data.gemstoneUniqueId;
  }

  get gemRefId(): number {
    return this.data.gemstoneRefId;
  }

  get itemRefId(): number {
    return this.data.gemstoneRefId;
  }

  get gemstoneRef(): RefRow<'gemstoneRef'> {
    return DI.Ref.RefMgrgemstoneRef.getRef('refId', this.data.gemstoneRefId)!;
  }

  get getName(): string {
    return this.gemstoneRef.name;
  }

  get new(): boolean {
    return this.data.new;
  }

  get hadPutOn(): boolean {
    return !!this.data.monsterUniqueId;
  }

  /** The hero who wears the gem; 0 if there is none. */
  get monUniqueId(): Int64 {
    return this.data.monsterUniqueId;
  }

  /** Slot of the hero, from 1 to 4. */
  get getPos(): number {
    return this.data.location;
  }

  /** Whether several of these gems can be fused. */
  get canCompose(): boolean {
    return !this.hadPutOn && !!DI.Ref.RefMgrgemstoneRef.getRef('refId', this.gemRefId + 1);
  }
}
