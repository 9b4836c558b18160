import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** The guide's opening battle. */
export default {
  [enumBattleType.guide]: { hasResult: false },
} satisfies BattleModes;
