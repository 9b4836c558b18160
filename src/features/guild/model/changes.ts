import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { sendOnce } from '#app/net/send-once';
import type { RequestMsg } from '#framework/proto/request-msg';

/**
 * Sends a request that changes the guild. A second tap before the answer does nothing. Returns whether the server has
 * accepted it. If so, open screens reload the guild and its members.
 */
export async function change<Answer extends object>(request: RequestMsg<unknown, Answer>): Promise<boolean> {
  const answer = await sendOnce(request);
  if (answer) callRefresh();
  return !!answer;
}

export function callRefresh(): void {
  DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_MAIN);
  DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_MEM_LIST);
}
