/*
 * Gives the daily copies' battle types one shared mode object, so changing an option changes it
 * for each type listed here; the enemy's title is simply the stage name.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

/** Options of battles in the daily copies. */
const mode: BattleMode = { enemyTitle: stageName => stageName, canBeLeft: true };

export default {
  [enumBattleType.gameCopyGold]: mode,
  [enumBattleType.gameCopyExp]: mode,
  [enumBattleType.gameCopyHero]: mode,
  [enumBattleType.gameCopyPet]: mode,
  [enumBattleType.gameCopyRune]: mode,
  [enumBattleType.gameCopyHeroAssistant]: mode,
  [enumBattleType.jinglian_fuben]: mode,
} satisfies BattleModes;
