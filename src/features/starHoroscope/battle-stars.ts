/*
 * Marks battles of type `xingchentiaozhan` as ones that can be left.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

export default {
  [enumBattleType.xingchentiaozhan]: { canBeLeft: true },
} satisfies BattleModes;
