import type { CmdLeftOrRightVO } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import type { Rune } from './rune';

/** Where a rune is looked at decides what can be done with it: the pages of 状态. */
export enum RuneInfoType {
  onHero = 0,
  inBag = 1,
  inReward = 2,
}

/** A rune, and the side of the hero who wears it or is to do so. */
export interface RuneSlotParams {
  /** Nothing for an empty place. */
  rune?: Rune | null;
  leftOrRight: CmdLeftOrRightVO;
  monsterUniqueId: Int64 | null;
  type: RuneInfoType;
}
