import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

/** What was asked is done. Without it the player has read why not. */
export type Done = true | undefined;

const underway = new Set<string>();

/**
 * Asks the player's server for something, unless he has just tapped for the very same and waits for the answer. A
 * reward is there only once: the server would tell him that he has no right to what he is getting.
 *
 * ```ts
 * const answer = await sendOnce(new RequestTaskTakeReward({ taskRefId }));
 * ```
 *
 * Models send so what a second tap would pay for or take again, whichever screen it comes from. Where the second tap
 * would ask for something else, because the first has changed what it is about, the screen calls its `askOnce`.
 *
 * @param send - asks another server: contests do that with `askGroupOnce`
 */
export async function sendOnce<Answer>(
  request: RequestMsg<unknown, Answer>,
  send = (request: RequestMsg<unknown, Answer>) => DI.Net.send(request),
): Promise<Answer | undefined> {
  const key = request.getReqMsgProtoName() + JSON.stringify(request.cmdReqMsg, int64ToText);
  if (underway.has(key)) return undefined;
  underway.add(key);
  try {
    return await send(request);
  } finally {
    underway.delete(key);
  }
}
