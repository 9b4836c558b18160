import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import systemTasks from '../system-task';

/** Text for players with the level that unlocks a function. */
export function whenOpen(id: eCARD_FUNCTION_TYPE): string {
  const [need] = systemTasks.functionOpenRef.find(({ refId }) => refId === id)!.openNeed;
  return `${need.value}级开启`;
}
