import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestServerGroupFunction } from '#app/generated/requests';
import { contestsById } from './contest';

/** A way that the player is going. */
interface Way {
  readonly to: eCARD_FUNCTION_TYPE;
}

let way: Way | undefined;

/** For contests that servers have and this client doesn't know yet. */
export const unknownContestText = '功能研发中,敬请期待..';

/**
 * Leads the player into a contest between servers, as its file `contest-….ts` says: asks whether it is played now, lets
 * him into its group of servers and opens its first screen. Gives whether it has opened. If not, he has read why, or has
 * turned elsewhere while he had to wait.
 *
 * ```ts
 * if (await enterContest(eCARD_FUNCTION_TYPE.silkroad)) this.unload();
 * ```
 */
export async function enterContest(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<boolean> {
  // A second tap changes nothing.
  if (way?.to === id || !DI.ModelMgr.ModelTask.checkOpen(id)) return false;
  const own: Way = { to: id };
  way = own;
  DI.DIEvent.addEvent(DIEventType.OPEN_FIRST_LAYER, own, turnBack);
  const isIn = await goIn(own, parameter).catch(error => {
    reportError(error);
    return false;
  });
  DI.DIEvent.removeEvent(DIEventType.OPEN_FIRST_LAYER, own, turnBack);
  if (way === own) turnBack();
  return isIn;
}

/** Forgets where the player was going: whoever has left is not led there any more. */
export function turnBack(): void {
  way = undefined;
}

async function goIn(own: Way, parameter: unknown): Promise<boolean> {
  const contest = contestsById.get(own.to);
  if (!contest?.open) {
    DI.showTipFW(unknownContestText);
    return false;
  }
  const times = await DI.Net.send(new RequestServerGroupFunction());
  if (!times) DI.showTipFW('未能得知赛事近况，请稍后重试');
  if (!times || way !== own) return false;
  const obstacle = contest.obstacle?.(times);
  if (obstacle) {
    DI.showTipFW(obstacle);
    return false;
  }
  const group = contest.group?.(times);
  if (group && !(await DI.ModelMgr.ModelServer.enterGroup(group))) return false;
  if (way !== own) return false;
  await contest.open(parameter);
  return true;
}
