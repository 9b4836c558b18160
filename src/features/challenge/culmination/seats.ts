import type { CmdCulminationPlayerInfo, CmdPlayerInfo } from '#app/generated/messages';

/** Returns the player who holds a seat. `undefined` while its guard does. */
export function playerOnSeat(
  seats: readonly CmdCulminationPlayerInfo[],
  refId: number,
): CmdPlayerInfo | undefined {
  const holder = seats.find(seat => seat.refId === refId)?.player;
  return holder?.info?.id ? holder : undefined;
}
