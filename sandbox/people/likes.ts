import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';

/**
 * Records that a player likes another one. This is possible once a day for each.
 *
 * @param liked - players liked today
 * @param max - maximum number of likes per day
 */
export function like(player: Player, other: Int64, liked: Int64[], max = Number.POSITIVE_INFINITY): void {
  if (other === player.id) refuse('不能给自己点赞');
  if (liked.includes(other)) refuse('不能重复点赞');
  if (liked.length >= max) refuse('今日点赞次数已用完');
  liked.push(other);
}
