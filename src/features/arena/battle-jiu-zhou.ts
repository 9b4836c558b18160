import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Tournament battles, on one server and between servers. They are replays, so they have no result screen. */
export default {
  [enumBattleType.jiuzhou]: { hasResult: false },
  [enumBattleType.jiuzhoucs]: { hasResult: false },
} satisfies BattleModes;
