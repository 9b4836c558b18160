/*
 * Derives the badges of this feature from tasks and a server flag. `RDXuZhouAll` combines the
 * other three and refers to them by their keys.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDXuZhouAll: anyOf('RDXuZhouLevelTask', 'RDXuZhouOpen', 'RDTaskBountyXuZhou'),
  RDXuZhouLevelTask: fromTasks(TaskShowType.XUZHOU_LEVEL),
  RDXuZhouOpen: fromServer(CmdRedPointType.xuzhou_open),
  RDTaskBountyXuZhou: fromTasks(TaskShowType.XuZhou),
} satisfies BadgeRules;
