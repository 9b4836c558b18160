import { DI } from '#app/controller/di';
import type { CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** An ornament. Its properties always reflect the current record. */
export class Decoration {
  static readonly __cname = 'Decoration';

  constructor(readonly data: CmdDecorationVO) {}

  get vo(): CmdDecorationVO {
    return this.data;
  }

  get uniqueId(): Int64 {
    return this.data.id;
  }

  get refId(): number {
    return this.data.refId;
  }

  get itemRefId(): number {
    return this.data.refId;
  }

  get new(): boolean {
    return this.data.new;
  }

  get decorationRef(): RefRow<'decorationRef'> {
    return DI.Ref.RefMgrdecorationRef.getRef('refId', this.data.refId)!;
  }

  /** Slot that the ornament fits. */
  get type(): DecorationType {
    return this.decorationRef.type;
  }

  get hadPutOn(): boolean {
    return !!this.data.monsterUniqueId;
  }

  /** The hero who wears the ornament; 0 if there is none. */
  get monUniqueId(): Int64 {
    return this.data.monsterUniqueId;
  }

  get heroName(): string {
    const hero = DI.CacheMgr.getCmdMonsterVO(this.monUniqueId);
    return DI.Ref.RefMgrmonsterRef.getRef('refId', hero?.monsterRefId)?.name ?? '';
  }

  /** Name with the level: "3星攻击玉佩+5". */
  get getName(): string {
    const { intensify } = this.data;
    return this.decorationRef.name + (intensify ? `+${intensify}` : '');
  }
}

/** Slots for a hero's ornaments. */
export enum DecorationType {
  yuPei = 1,
  xiangLian = 2,
  jieZhi = 3,
  yaoDai = 4,
}

/** Names of the slots, in order. */
export const slotNames = ['玉佩', '项链', '戒指', '腰带'];
