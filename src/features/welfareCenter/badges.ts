/*
 * Declares how each welfare center badge gets its state: from a server red point, from tasks, from
 * a count, or from other badges. The top badge combines the others by name, and the daily one goes
 * through its own class because it needs an extra condition.
 */
import { DI } from '#app/controller/di';
import { exchangeActType } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, counted, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { RDAllBase } from '#app/game/red-dot/rd-all-base';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdRedPointType } from '#app/generated/enums';

/** Doesn't count the draws once today's gifts are claimed. Unclaimed chests still light the badge. */
class RDWelfareCenterDailyAll extends RDAllBase {
  override getNumber(): number {
    // While the flag is false, the number comes from the base class, which was given the two daily
    // badges in the constructor.
    return DI.ModelMgr.ModelWelfareCenter.getIsSignFlagLast() ? 0 : super.getNumber();
  }
}

/**
 * The lookup is wrapped in a function, so the model is read when the badge is counted and not when
 * this module loads.
 */
const exchange = (shop: exchangeActType) => counted(() => DI.ModelMgr.ModelWelfareCenter.getExchangeRD(shop));

/**
 * The names passed to anyOf are keys of this same object, so a renamed key must be renamed there
 * too. The two parts of the daily badge are left out of that list: naming them there would light
 * the top badge without regard to the sign flag.
 */
export default {
  RDWelfareCenterAll: anyOf(
    'RDWelfareCenterDailyAll',
    'RDWelfareCenterWeekend',
    'RDWelfareCenterAdventure',
    'RDWelfareCenterBattleStage',
    'RDWelfareCenterDianJin',
    'RDWelfareCenterExpedition',
    'RDExWelfare',
    'RDJinLi',
    'RDWelfareCenterExchange1',
    'RDWelfareCenterExchange2',
    'RDWelfareCenterExchange3',
    'RDWelfareCenterExchange4',
    'RDACWeekCard',
    'RDACSuperiorWeekCard',
  ),
  // Both parts use the same server red point type. The second one differs by the extra argument 1.
  RDWelfareCenterDailyAll: type =>
    new RDWelfareCenterDailyAll(type, [
      RedDotType.RDWelfareCenterDaily,
      RedDotType.RDWelfareCenterDailySummom,
    ]),
  RDWelfareCenterDaily: fromServer(CmdRedPointType.welfare_monthsignin),
  RDWelfareCenterDailySummom: fromServer(CmdRedPointType.welfare_monthsignin, 1),
  RDWelfareCenterWeekend: fromServer(CmdRedPointType.welfare_startWork),
  RDWelfareCenterAdventure: fromTasks(TaskShowType.Adventure),
  RDWelfareCenterBattleStage: fromTasks(TaskShowType.BattleStage),
  RDWelfareCenterDianJin: fromTasks(TaskShowType.DianJin),
  RDWelfareCenterExpedition: fromTasks(TaskShowType.Expedition),
  RDExWelfare: fromServer(CmdRedPointType.exchange_welfare),
  RDJinLi: fromServer(CmdRedPointType.weekendCarp),
  RDWelfareCenterExchange1: exchange(exchangeActType.exchangeHebei),
  RDWelfareCenterExchange2: exchange(exchangeActType.exchangeYuyan),
  RDWelfareCenterExchange3: exchange(exchangeActType.exchangeWuzi),
  RDWelfareCenterExchange4: exchange(exchangeActType.exchangeYonguan),
  RDACWeekCard: fromServer(CmdRedPointType.ac_normal_week_card_day),
  RDACSuperiorWeekCard: fromServer(CmdRedPointType.ac_vip_week_card_day),
} satisfies BadgeRules;
