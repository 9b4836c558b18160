/*
 * Combines four red dots into one for the mine. Three come from flags of the server and the fourth
 * from the gem bounty tasks.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDMineAll: anyOf('RDMineOccupy', 'RDMineReward', 'RDMineRecord', 'RDTaskBountyGem'),
  RDMineOccupy: fromServer(CmdRedPointType.mine_occupy),
  RDMineReward: fromServer(CmdRedPointType.mine_reward),
  RDMineRecord: fromServer(CmdRedPointType.mine_record),
  RDTaskBountyGem: fromTasks(TaskShowType.Gem),
} satisfies BadgeRules;
