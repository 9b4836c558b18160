import { DI } from '#app/controller/di';
import type { CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** An ornament. What it tells is always what its record says now. */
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

  /** The slot that it fits. */
  get type(): DecorationType {
    return this.decorationRef.type;
  }

  get hadPutOn(): boolean {
    return !!this.data.monsterUniqueId;
  }

  /** The hero who wears it; 0 for nobody. */
  get monUniqueId(): Int64 {
    return this.data.monsterUniqueId;
  }

  get heroName(): string {
    const hero = DI.CacheMgr.getCmdMonsterVO(this.monUniqueId);
    return DI.Ref.RefMgrmonsterRef.getRef('refId', hero?.monsterRefId)?.name ?? '';
  }

  /** With the level to which it was raised: "3星攻击玉佩+5". */
  get getName(): string {
    const { intensify } = this.data;
    return this.decorationRef.name + (intensify ? `+${intensify}` : '');
  }
}

/** The places on a hero's belt. */
export enum DecorationType {
  yuPei = 1,
  xiangLian = 2,
  jieZhi = 3,
  yaoDai = 4,
}

/** The names of the slots, in their order. */
export const slotNames = ['玉佩', '项链', '戒指', '腰带'];
