import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** A horse in the bag. */
export class BattleHorseVO {
  static readonly __cname = 'BattleHorseVO';

  vo: CmdBattleHorseVO | undefined;

  constructor(horse: CmdBattleHorseVO) {
    this.vo = horse;
  }

  get uniqueId(): Int64 {
    return this.vo?.uniqueId ?? 0;
  }

  get refId(): number {
    return this.vo?.refId ?? 0;
  }

  get level(): number {
    return this.vo?.level ?? 0;
  }

  /** Who rides it; 0 for nobody. */
  get monsterUniqueId(): Int64 {
    return this.vo?.monsterUniqueId ?? 0;
  }

  get isNew(): boolean {
    return !!this.vo?.new;
  }

  /** Lets go of the record: the bag has been read anew. */
  destory(): void {
    this.vo = undefined;
  }
}
