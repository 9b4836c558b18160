/*
 * Defines when the red dots for tasks are lit. The overall badge is composed of the daily,
 * achievement and advanced-target badges, and the last of these splits into one server-fed badge
 * per `modelRefId` of the advanced-target table.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '../badge-rules';
import type { RulesIn } from '../known-rules';

const rules = {
  RDSystemTaskAll: fromServer(CmdRedPointType.manual),

  RDTaskShowAll: anyOf('RDTaskDaily', 'RDTaskAchievement', 'RDTaskAdvanceTrailAll'),
  RDTaskDaily: fromTasks(TaskShowType.Daily),
  RDTaskAchievement: fromTasks(TaskShowType.Achievement),
  RDTaskAdvanceTrailAll: perKey(
    () => DI.Ref.RefMgradvancedTargetModelRef.getRefAll().map(({ modelRefId }) => modelRefId),
    'RDTaskAdvanceTrailBtn',
    model => fromServer(CmdRedPointType.task_advancedTarget, model),
  ),
} satisfies BadgeRules;
export default rules;

/**
 * Merges these names into `KnownRules`, so a rule added above is declared there without a second
 * list.
 */
declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
