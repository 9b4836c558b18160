import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestServerGroupFunction } from '#app/generated/requests';
import { contestsById } from './contest';

/** An attempt to enter a contest. */
interface Attempt {
  readonly to: eCARD_FUNCTION_TYPE;
}

let current: Attempt | undefined;

/** Tip for contests that this client doesn't know yet. */
export const unknownContestText = '功能研发中,敬请期待..';

/**
 * Enters a contest between servers: checks whether it is running, logs in to its group of servers and opens its first
 * screen. Returns false if the player can't enter, after a tip with the reason, or has opened another feature
 * meanwhile.
 *
 * ```ts
 * if (await enterContest(eCARD_FUNCTION_TYPE.silkroad)) this.unload();
 * ```
 */
export async function enterContest(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<boolean> {
  // Ignores further taps during the login.
  if (current?.to === id || !DI.ModelMgr.ModelTask.checkOpen(id)) return false;
  const own: Attempt = { to: id };
  current = own;
  DI.DIEvent.addEvent(DIEventType.OPEN_FIRST_LAYER, own, cancelEntry);
  const isIn = await goIn(own, parameter).catch(error => {
    reportError(error);
    return false;
  });
  DI.DIEvent.removeEvent(DIEventType.OPEN_FIRST_LAYER, own, cancelEntry);
  if (current === own) cancelEntry();
  return isIn;
}

/** Cancels the running attempt. Called when the player opens another feature. */
export function cancelEntry(): void {
  current = undefined;
}

async function goIn(own: Attempt, parameter: unknown): Promise<boolean> {
  const contest = contestsById.get(own.to);
  if (!contest?.open) {
    DI.showTipFW(unknownContestText);
    return false;
  }
  const times = await DI.Net.send(new RequestServerGroupFunction());
  if (!times) DI.showTipFW('未能得知赛事近况，请稍后重试');
  if (!times || current !== own) return false;
  const reason = contest.closedReason?.(times);
  if (reason) {
    DI.showTipFW(reason);
    return false;
  }
  const group = contest.group?.(times);
  if (group && !(await DI.ModelMgr.ModelServer.enterGroup(group))) return false;
  if (current !== own) return false;
  await contest.open(parameter);
  return true;
}
