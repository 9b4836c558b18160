import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles between guilds for a city. */
export default { [enumBattleType.guildWar]: { scene: 1018 } } satisfies BattleModes;
