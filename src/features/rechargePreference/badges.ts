/*
 * The red dot rules form a tree. Its leaves are one red point from the server and three task
 * lists, and each anyOf joins the rules it names, so a dot on a single task list also lights the
 * one for the whole feature.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDRechargePreferenceTabAll: anyOf(
    'RDRechargePreperenceServerOpenPreference',
    'RDRechargePreperenceTaskAll',
  ),
  RDRechargePreperenceServerOpenPreference: fromServer(CmdRedPointType.server_open_preference),
  RDRechargePreperenceTaskAll: anyOf(
    'RDRechargePreperenceTask14',
    'RDRechargePreperenceTask15',
    'RDRechargePreperenceTask16',
  ),
  RDRechargePreperenceTask14: fromTasks(TaskShowType.SecondsKillWelfare),
  RDRechargePreperenceTask15: fromTasks(TaskShowType.HayFirst),
  RDRechargePreperenceTask16: fromTasks(TaskShowType.ManyArmy),
} satisfies BadgeRules;
