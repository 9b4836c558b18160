import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of the tournament, at home and between servers. They are only watched. */
export default {
  [enumBattleType.jiuzhou]: { hasResult: false },
  [enumBattleType.jiuzhoucs]: { hasResult: false },
} satisfies BattleModes;
