/*
 * Rules for the event's red dots. The server decides those of the packs and the puzzle, the task
 * list that of the daily tasks, and `RDTongQueAll` joins the first two but leaves out the tasks.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDTongQueAll: anyOf('RDTongQueXunFangYuShuTai', 'RDTongQueXunFangGrilPuzzle'),
  RDTongQueXunFangYuShuTai: fromServer(CmdRedPointType.tong_que, 1),
  RDTongQueXunFangGrilPuzzle: fromServer(CmdRedPointType.tong_que, 2),
  RDTongQueXunFangDailyTask: fromTasks(TaskShowType.TongQueXunFang),
} satisfies BadgeRules;
