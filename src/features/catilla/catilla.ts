/*
 * Wraps a tally's record for the bag and the hero screens, which read it through getters.
 */
import { DI } from '#app/controller/di';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** One of the player's tiger tallies. All values are read from its current record. */
export class Catilla {
  static readonly __cname = 'Catilla';

  constructor(readonly data: CmdCatillaVO) {}

  get uniqueId(): Int64 {
    return this.data.id;
  }

  get refId(): number {
    return this.data.refId;
  }

  get itemRefId(): number {
    // Equals `refId`, because a tally's kind is also its goods id.
    return this.data.refId;
  }

  get new(): boolean {
    return this.data.new;
  }

  get hadPutOn(): boolean {
    // The record holds the wearer's id, and 0 means that nobody wears the tally.
    return !!this.data.monsterId;
  }

  get catillaRef(): RefRow<'catillaRef'> | undefined {
    return DI.Ref.RefMgrcatillaRef.getRef('refId', this.data.refId);
  }
}
