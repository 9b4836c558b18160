/*
 * Collects the badges of several side modes, mostly from server records and tasks, and computes
 * one from the challenges that are left.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { eCARD_FUNCTION_TYPE } from '../../enum/function-id';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, counted, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

const rules = {
  RDThreeWarAll: anyOf('RDElementPlaneTab', 'RDXuZhouAll', 'RDYiLingWar', 'RDQiQinQiZong'),
  RDElementPlaneTab: counted(() => {
    // The count applies just while the function is open; otherwise the number is 0, even if
    // challenges are left.
    const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ElementPlane, false);
    // Without `challengeInfo` or a count in it, the result is 0. With 3 challenges left it is 3,
    // which becomes the number on the badge.
    return isOpen ? Number(DI.ModelMgr.ModelElementPlane.challengeInfo?.challengeLeftCount ?? 0) : 0;
  }),
  RDYiLingWar: fromServer(CmdRedPointType.yi_ling),
  RDQiQinQiZong: fromServer(CmdRedPointType.qiqinqizong),

  RDXuZhouAll: anyOf('RDXuZhouLevelTask', 'RDXuZhouOpen', 'RDTaskBountyXuZhou'),
  RDXuZhouLevelTask: fromTasks(TaskShowType.XUZHOU_LEVEL),
  RDXuZhouOpen: fromServer(CmdRedPointType.xuzhou_open),
  RDTaskBountyXuZhou: fromTasks(TaskShowType.XuZhou),

  RDQXJQ: fromServer(CmdRedPointType.rise_of_hero),
  RDShenMoWuShuang: fromServer(CmdRedPointType.god_demon),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
