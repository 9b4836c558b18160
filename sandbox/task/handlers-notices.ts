import { TaskShowType } from '#app/enum/task';
import { extension } from '#sandbox/battle/challenge';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { achievedTasks } from './tasks';

/** The lists whose tasks players read of as soon as they are done. */
const lists = [TaskShowType.Achievement, TaskShowType.Daily];
const notice = 'task_achieved';

/** Tasks that wait for their reward, and that the player has read of. */
const known = playerState('knownTasks', () => ({ ids: [] as number[] }));

/** Notes which tasks wait already: a player who comes back isn't told what he knows. */
export function enter(player: Player): void {
  known(player).ids = claimableTasks(player);
}

/** One notice at a time: the others follow with the next requests. */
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
