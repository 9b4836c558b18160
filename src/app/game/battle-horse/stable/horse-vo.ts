import { DI } from '#app/controller/di';
import { RDBagNew } from '#app/game/bag/rd-bag-new';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** A horse as the bag shows it. */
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

  /** Id of the rider. 0 without one. */
  get monsterUniqueId(): Int64 {
    return this.vo?.monsterUniqueId ?? 0;
  }

  get new(): boolean {
    return !!this.vo?.new;
  }

  /** Whether the horse is new and the player hasn't tapped on it yet. */
  get isNew(): boolean {
    return !!DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDBagBattleHorse, RDBagNew)?.getNewByVo(this);
  }

  /** Releases the record after the bag has been reloaded. */
  destory(): void {
    this.vo = undefined;
  }
}
