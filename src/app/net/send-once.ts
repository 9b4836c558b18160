import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

const underway = new Set<string>();

/**
 * Asks the player's server for what there is only once, such as a reward. While the same is being asked for already,
 * another tap does nothing: the server would tell the player that he has no right to what he is just getting.
 *
 * ```ts
 * const answer = await sendOnce(new RequestTaskTakeReward({ taskRefId }));
 * ```
 */
export async function sendOnce<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
  const key = request.getReqMsgProtoName() + JSON.stringify(request.cmdReqMsg, int64ToText);
  if (underway.has(key)) return undefined;
  underway.add(key);
  const answer = await DI.Net.send(request);
  underway.delete(key);
  return answer;
}
