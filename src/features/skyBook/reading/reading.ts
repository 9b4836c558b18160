import type { CmdAppreciateMessage } from '#app/generated/messages';

/** What a slot has gathered by now: both the client and the stand-in server count with it. @param now - in seconds */
export function progressOf(
  {
    lastUpdateAppreciateTime: since,
    lastUpdateApprecaiteNum: points,
  }: Pick<CmdAppreciateMessage, 'lastUpdateAppreciateTime' | 'lastUpdateApprecaiteNum'>,
  speed: number,
  now: number,
): number {
  // The client's clock may be a moment behind.
  return Math.max(now - since, 0) * speed + points;
}
