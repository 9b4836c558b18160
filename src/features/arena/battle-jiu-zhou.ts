import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of the tournament, at home and between servers. They are only watched. */
export default {
  [enumBattleType.jiuzhou]: { scene: 1012, hasResult: false },
  [enumBattleType.jiuzhoucs]: { scene: 1011, hasResult: false },
} satisfies BattleModes;
