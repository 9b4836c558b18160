/*
 * Grows players to `startLevel` when they enter at level 1 without experience; the raised level
 * prevents a repetition.
 */
import type { Player } from '#sandbox/core/player';
import { growPlayer } from './grow-player';
import { beginsGrown } from './start';

const startLevel = 100;

export function enter(player: Player): void {
  const { level, levelExp } = player.role;
  const isNew = level === 1 && !levelExp;
  if (isNew && beginsGrown()) growPlayer(player, startLevel);
}
