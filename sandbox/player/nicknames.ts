/*
 * Screens a wanted nickname by its form first, then against the names on the same server.
 */
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';

/**
 * The `+` also rejects an empty name.
 */
const allowed = /^[\u4E00-\u9FA5A-Za-z0-9]+$/;

/** Refuses invalid and taken names. */
export function checkNickname(player: Player, nickname: string, maxLength: number): void {
  if (!allowed.test(nickname) || nickname.length > maxLength) refuse('只能输入中英文或数字');
  if (isTaken(player, nickname)) refuse('名字已被使用');
}

function isTaken({ world, serverId }: Player, nickname: string): boolean {
  // The player's own current name counts as taken.
  return world.allPlayers().some(player => player.serverId === serverId && player.role.nickname === nickname);
}
