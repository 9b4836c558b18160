import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

/** `true` if the server accepted the request. Otherwise the player has already seen the reason. */
export type Done = true | undefined;

const pendingRequests = new Set<string>();

/**
 * Sends a request unless an identical one is still unanswered. Prevents that a double tap pays twice, or claims a
 * reward again and shows an error.
 *
 * ```ts
 * const answer = await sendOnce(new RequestTaskTakeReward({ taskRefId }));
 * ```
 *
 * Models use it for purchases and claims. If the second tap would send a different request, because the first has
 * changed the state, the screen uses its own `askOnce`.
 *
 * @param send - sends the request to another server, as `askGroupOnce` does. Default: the player's own server
 */
export async function sendOnce<Answer>(
  request: RequestMsg<unknown, Answer>,
  send = (request: RequestMsg<unknown, Answer>) => DI.Net.send(request),
): Promise<Answer | undefined> {
  const key = request.getReqMsgProtoName() + JSON.stringify(request.cmdReqMsg, int64ToText);
  if (pendingRequests.has(key)) return undefined;
  pendingRequests.add(key);
  try {
    return await send(request);
  } finally {
    pendingRequests.delete(key);
  }
}
