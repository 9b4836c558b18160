/*
 * Gathers the lord's badges under one parent, from three sources: tasks, a server record, and
 * checks on the client's own model.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, counted, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * The level checks are wrapped in functions so that the model is asked at evaluation and not while
 * this module loads. `RDCounted` turns a result of true into 1 and false into 0.
 */
const rules = {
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
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
