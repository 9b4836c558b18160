import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** The battle with which the game begins. */
export default {
  [enumBattleType.guide]: { hasResult: false },
} satisfies BattleModes;
