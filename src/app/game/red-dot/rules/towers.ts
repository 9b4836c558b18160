/*
 * Ties the tower badges to their sources: three take their state from server red points, three
 * from tasks of one show type each.
 */
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { type BadgeRules, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * `satisfies` checks the rules without widening them, so `RulesIn<typeof rules>` still sees the
 * exact names.
 */
const rules = {
  RDTower: fromServer(CmdRedPointType.climb_tower),
  RDTowerS: fromServer(CmdRedPointType.trial_tower),
  RDTowerCamp: fromServer(CmdRedPointType.camp_tower),
  RDTaskTower1: fromTasks(TaskShowType.Tower1),
  RDTaskTowerS0: fromTasks(TaskShowType.ShiLian0),
  RDTaskTowerS1: fromTasks(TaskShowType.ShiLian1),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
