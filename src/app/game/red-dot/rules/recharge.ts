/*
 * Maps the badges of purchases and recharge offers to rules. Many stand alone and read one kind of
 * server record, while the preference tab and the week card gather others by name.
 */
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * `RDFirstCharge` and `RDFirstCharge2` share the kind `firstCharge`, and the sub type 1 of the
 * second keeps their records apart. The preference tab has two levels:
 * `RDRechargePreperenceTask15` reaches it through `RDRechargePreperenceTaskAll`. Names in the
 * lists must be spelled exactly like the keys.
 */
const rules = {
  RDVip: fromServer(CmdRedPointType.vip),
  RDExtraVIPReward: fromServer(CmdRedPointType.playerDailyRewardInfo),
  RDPurchaseGold: fromServer(CmdRedPointType.purchase_gold),

  RDFirstCharge: fromServer(CmdRedPointType.firstCharge),
  RDFirstCharge2: fromServer(CmdRedPointType.firstCharge, 1),
  RDRedGift: fromServer(CmdRedPointType.level_gift),
  RDRedGift4: fromServer(CmdRedPointType.gift_cheap),
  RDActDayFirstCharge: fromServer(CmdRedPointType.recharge_daily_first),
  RDDailyRecharge: fromServer(CmdRedPointType.day_accu_recharge),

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

  RDWeekCardAll: anyOf('RDWeekCardRecharge', 'RDWeekCardRechargeLogin'),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
