/*
 * Sets up three red dots: one follows tasks, one a server notice, and the combined one shows when
 * either does.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDThreeVThreeAll: anyOf('RDThreeVThree', 'RDThreeVThreeChallenge'),
  RDThreeVThree: fromTasks(TaskShowType.ThreeVThree),
  RDThreeVThreeChallenge: fromServer(CmdRedPointType.threeVThree),
} satisfies BadgeRules;
