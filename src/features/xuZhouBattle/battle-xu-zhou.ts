import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles for Xuzhou. The map shows what a victory has changed. */
export default {
  [enumBattleType.xuZhou]: { canBeLeft: true, showVictory: () => {} },
} satisfies BattleModes;
