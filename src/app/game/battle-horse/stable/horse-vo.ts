import { DI } from '#app/controller/di';
import { RDBagNew } from '#app/game/bag/rd-bag-new';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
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

  get new(): boolean {
    return !!this.vo?.new;
  }

  /** Whether it is new and the player has not looked at it yet. */
  get isNew(): boolean {
    return !!DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDBagBattleHorse, RDBagNew)?.getNewByVo(this);
  }

  /** Lets go of the record: the bag has been read anew. */
  destory(): void {
    this.vo = undefined;
  }
}
