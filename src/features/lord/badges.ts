/*
 * Declares how the lord's badges are worked out: from the model, from tasks or from the server.
 * `RDLordAll` names the others by key, so a badge added here reaches it only when its key joins
 * that list.
 */
import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, counted, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDLordAll: anyOf(
    'RDLordLevel',
    'RDLordOfficial',
    'RDLordMainTask',
    'RDLordHelpRecharge',
    'RDLordHelpTask',
    'RDLordHelpUp',
  ),
  RDLordLevel: counted(() => DI.ModelMgr.ModelLord.canUpForgeLevel()),
  RDLordOfficial: fromTasks(TaskShowType.LordOffice),
  RDLordMainTask: fromTasks(TaskShowType.LordMain),
  RDLordHelpRecharge: fromServer(CmdRedPointType.compoment_recharge),
  RDLordHelpTask: fromTasks(TaskShowType.LordAssist),
  RDLordHelpUp: counted(() => DI.ModelMgr.ModelLord.canUpHelpLevel()),
} satisfies BadgeRules;
