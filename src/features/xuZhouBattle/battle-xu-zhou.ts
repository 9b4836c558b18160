import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles for Xuzhou. A few words tell of a victory, and the map shows what it has changed. */
export default {
  [enumBattleType.xuZhou]: { canBeLeft: true, showVictory: () => DI.showTipFW('挑战成功') },
} satisfies BattleModes;
