import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

const { bossServer_1, bossServer_2, bossServer_3 } = enumBattleType;

/** Three teams attack the server boss one after another. The player can't lose, as only the damage counts. */
const mode: BattleMode = {
  sameBattleTypes: new Set([bossServer_1, bossServer_2, bossServer_3]),
  isWon: () => true,
};

export default { [bossServer_1]: mode, [bossServer_2]: mode, [bossServer_3]: mode } satisfies BattleModes;
