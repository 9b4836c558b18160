import { DI } from '#app/controller/di';
import type { CmdSkyBookPloyVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

export class SkyBookPloy {
  static readonly __cname = 'SkyBookPloy';

  constructor(readonly vo: CmdSkyBookPloyVO) {}

  get uniqueId(): Int64 {
    return this.vo.uniqueId;
  }

  get refId(): number {
    return this.vo.refId;
  }

  /** Same as `refId`. The bag reads this name. */
  get itemRefId(): number {
    return this.vo.refId;
  }

  get star(): number {
    return this.vo.star;
  }

  get new(): boolean {
    return this.vo.new;
  }

  /** Whether the stratagem is in a slot of the book or of the constellation. */
  get hadPutOn(): boolean {
    return this.vo.use;
  }

  get skyBookPloyRef(): RefRow<'skyBookPloyRef'> {
    return DI.Ref.RefMgrskyBookPloyRef.getRef('refId', this.refId)!;
  }
}

/** Stack of equal stratagems in the bag: one type with the same stars. */
export class CmdBagSkyBookPloy {
  static readonly __cname = 'CmdBagSkyBookPloy';

  private pile: SkyBookPloy[] = [];

  constructor(readonly refId: number) {}

  put(ploy: SkyBookPloy): void {
    this.pile.push(ploy);
  }

  get ploys(): readonly SkyBookPloy[] {
    return this.pile;
  }

  get star(): number {
    return this.pile[0]?.star ?? 0;
  }

  destroy(): void {
    this.pile = [];
  }
}
