import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RequestServerGroupFunction } from '#app/generated/requests';
import { contestsById } from './contest';

/** Where the player is going. Whoever turns elsewhere meanwhile isn't led there any more. */
let destination = 0;

/**
 * Leads the player into a contest between servers, as its file `contest-….ts` says: asks whether it is played now, lets
 * him into its group of servers and opens its first screen. Gives whether it has opened. If not, he has read why.
 *
 * ```ts
 * if (await enterContest(eCARD_FUNCTION_TYPE.silkroad)) this.unload();
 * ```
 */
export async function enterContest(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<boolean> {
  // A second tap changes nothing.
  if (destination === id || !DI.ModelMgr.ModelTask.checkOpen(id)) return false;
  destination = id;
  const isIn = await goIn(id, parameter).catch(error => {
    reportError(error);
    return false;
  });
  if (destination === id) destination = 0;
  return isIn;
}

async function goIn(id: number, parameter: unknown): Promise<boolean> {
  const contest = contestsById.get(id);
  if (!contest?.open) return false;
  const times = await DI.Net.send(new RequestServerGroupFunction());
  if (!times) DI.showTipFW('未能得知赛事近况，请稍后重试');
  if (!times || destination !== id) return false;
  const obstacle = contest.obstacle?.(times);
  if (obstacle) {
    DI.showTipFW(obstacle);
    return false;
  }
  const group = contest.group?.(times);
  if (group && !(await DI.ModelMgr.ModelServer.enterGroup(group))) return false;
  if (destination !== id) return false;
  await contest.open(parameter);
  return true;
}
