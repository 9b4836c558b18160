/*
 * Maps red dots to the rules that light them: a server flag, tasks of one type, or, for
 * `RDSummonAll`, either of the normal and super summon dots.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDSummonAll: anyOf('RDSummerNormal', 'RDSummerSuper'),
  RDSummerNormal: fromServer(CmdRedPointType.summon, 1),
  RDSummerSuper: fromServer(CmdRedPointType.summon, 2),
  RDSummonHundred: fromTasks(TaskShowType.SummonHundred),
  RDSummonCrazy: fromServer(CmdRedPointType.summon_crazy_thousand),
  RDTaskActSuperGod: fromTasks(TaskShowType.SuperGod),
  RDWushen: fromServer(CmdRedPointType.wushen),
} satisfies BadgeRules;
