/*
 * Marks battles of type `tianminghundian` as ones that can be left.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

export default {
  [enumBattleType.tianminghundian]: { canBeLeft: true },
} satisfies BattleModes;
