import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** A victory shows only a short message; the map shows the rest. */
export default {
  [enumBattleType.xuZhou]: { canBeLeft: true, showVictory: () => DI.showTipFW('挑战成功') },
} satisfies BattleModes;
