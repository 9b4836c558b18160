import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

const { bossServer_1, bossServer_2, bossServer_3 } = enumBattleType;

/** Three teams fight the boss of all servers one after another. Nobody can lose: it is about how much harm is done. */
const mode: BattleMode = {
  countsWith: new Set([bossServer_1, bossServer_2, bossServer_3]),
  isWon: () => true,
};

export default { [bossServer_1]: mode, [bossServer_2]: mode, [bossServer_3]: mode } satisfies BattleModes;
