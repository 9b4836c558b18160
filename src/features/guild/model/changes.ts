import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { sendOnce } from '#app/net/send-once';
import type { RequestMsg } from '#framework/proto/request-msg';

/**
 * Asks for something that changes the guild, once for two quick taps. Gives whether it was carried out: then the open
 * screens ask for the guild and its members anew.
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
