/*
 * Gives the rules for the red dots of the task centre. The total joins daily tasks, achievements
 * and training. The first two follow from task lists, while training has one badge for each
 * `modelRefId`, fed by the server.
 */
import { DI } from '#app/controller/di';
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDTaskShowAll: anyOf('RDTaskDaily', 'RDTaskAchievement', 'RDTaskAdvanceTrailAll'),
  RDTaskDaily: fromTasks(TaskShowType.Daily),
  RDTaskAchievement: fromTasks(TaskShowType.Achievement),
  RDTaskAdvanceTrailAll: perKey(
    () => DI.Ref.RefMgradvancedTargetModelRef.getRefAll().map(({ modelRefId }) => modelRefId),
    'RDTaskAdvanceTrailBtn',
    model => fromServer(CmdRedPointType.task_advancedTarget, model),
  ),
} satisfies BadgeRules;
