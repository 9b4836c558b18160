import { TaskShowType } from '#app/enum/task';
import { extension } from '#sandbox/battle/challenge';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { achievedTasks } from './tasks';

/** Lists whose completed tasks are announced. */
const lists = [TaskShowType.Achievement, TaskShowType.Daily];
const notice = 'task_achieved';

/** Claimable tasks that were announced or were complete at the login. */
const known = playerState('knownTasks', () => ({ ids: [] as number[] }));

/** Remembers the claimable tasks at the login, so that they aren't announced again. */
export function enter(player: Player): void {
  known(player).ids = claimableTasks(player);
}

/** Shows one notice at a time. Others follow after the next requests. */
export function afterRequest(player: Player): void {
  const notices = player.records.CmdTipsVO;
  const { refId } = getRow('tipsRef', notice, 'key');
  if (notices.find(refId)) {
    notices.delete(refId);
    return;
  }
  const tasks = claimableTasks(player);
  const { ids } = known(player);
  const news = tasks.find(task => !ids.includes(task));
  known(player).ids = tasks.filter(task => ids.includes(task) || task === news);
  if (news) notices.put({ refId, extend: extension('CmdTipsExtendTaskAchieved', { refId: news }) });
}

const claimableTasks = (player: Player): number[] => lists.flatMap(list => achievedTasks(player, list));
