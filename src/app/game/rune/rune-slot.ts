import type { CmdLeftOrRightVO } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import type { Rune } from './rune';

/** Where the details are opened from, which decides their buttons: the pages of 状态. */
export enum RuneInfoType {
  onHero = 0,
  inBag = 1,
  inReward = 2,
}

/** A rune and the hero's slot for it. */
export interface RuneSlotParams {
  /** Empty for an empty slot. */
  rune?: Rune | null;
  leftOrRight: CmdLeftOrRightVO;
  monsterUniqueId: Int64 | null;
  type: RuneInfoType;
}
