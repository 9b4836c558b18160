import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

/** Options of battles in the ruins. Each site has its own battle type. */
const mode: BattleMode = { enemyTitle: stageName => stageName, canBeLeft: true };

const { WeiSite, ShuSite, WuSite, GodSite, DevilSite } = enumBattleType;

export default {
  [WeiSite]: mode,
  [ShuSite]: mode,
  [WuSite]: mode,
  [GodSite]: mode,
  [DevilSite]: mode,
} satisfies BattleModes;
