import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';

/** Gives whether a request was carried out. Then the open screens ask for the guild and its members anew. */
export async function changes(request: Promise<object | undefined>): Promise<boolean> {
  const answer = await request;
  if (answer) callRefresh();
  return !!answer;
}

export function callRefresh(): void {
  DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_MAIN);
  DI.DIEvent.dispatchEvent(DIEventType.GUILD_CALL_REFRESH_MEM_LIST);
}
