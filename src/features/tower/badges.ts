/*
 * Maps each badge name to the rule that lights it: three follow a red point type from the server,
 * and three follow the tasks of one show type.
 */
import { TaskShowType } from '#app/enum/task';
import { type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDTower: fromServer(CmdRedPointType.climb_tower),
  RDTowerS: fromServer(CmdRedPointType.trial_tower),
  RDTowerCamp: fromServer(CmdRedPointType.camp_tower),
  RDTaskTower1: fromTasks(TaskShowType.Tower1),
  RDTaskTowerS0: fromTasks(TaskShowType.ShiLian0),
  RDTaskTowerS1: fromTasks(TaskShowType.ShiLian1),
} satisfies BadgeRules;
