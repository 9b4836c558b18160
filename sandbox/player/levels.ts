import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';

/** Sets a player's level and resets the experience. */
export function setLevel({ role }: Player, level: number): void {
  if (!findRow('playerLevelRef', level, 'playerLevelRefId')) refuse('没有这个等级');
  Object.assign(role, { level, levelExp: 0 });
}
