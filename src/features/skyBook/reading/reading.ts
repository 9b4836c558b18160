import type { CmdAppreciateMessage } from '#app/generated/messages';

/** Returns the points collected in a slot, for the client and the stand-in server. @param now - in seconds */
export function progressOf(
  {
    lastUpdateAppreciateTime: since,
    lastUpdateApprecaiteNum: points,
  }: Pick<CmdAppreciateMessage, 'lastUpdateAppreciateTime' | 'lastUpdateApprecaiteNum'>,
  speed: number,
  now: number,
): number {
  // The client's clock can be slightly behind.
  return Math.max(now - since, 0) * speed + points;
}
