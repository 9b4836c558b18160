/*
 * Defines when the red dots of the welfare screens, the activity center and the seven-day events
 * are lit. Leaf badges draw on server red points, tasks of a show type or a count from
 * `ModelWelfareCenter`, and group badges name their leaves. The daily sign-in group needs a class
 * of its own, because its number can be forced to 0. The seven-day groups have one badge per day.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { exchangeActType } from '../../enum/shop';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, counted, fromServer, fromTasks, perKey } from '../badge-rules';
import type { RulesIn } from '../known-rules';
import { RDAllBase } from '../rd-all-base';
import { RedDotType } from '../red-dot-type';

/**
 * Keys of both seven-day groups. Each day is also passed to `fromServer`, so day 3 reads the red
 * point of its kind with the sub-key 3.
 */
const days = [1, 2, 3, 4, 5, 6, 7];

/**
 * The model is looked up inside the callback, so nothing is read from `DI.ModelMgr` while this
 * module loads.
 */
const exchange = (shop: exchangeActType) => counted(() => DI.ModelMgr.ModelWelfareCenter.getExchangeRD(shop));

/** Shows no number any more when the last day of the month is signed. */
class RDWelfareCenterDailyAll extends RDAllBase {
  static override __cname = 'RDWelfareCenterDailyAll';

  /**
   * The sign-in flag wins over the children: once it is set the result is 0, even if one of the
   * two badges below is still lit. Otherwise the base class works out the number from them.
   */
  override getNumber(): number {
    return DI.ModelMgr.ModelWelfareCenter.getIsSignFlagLast() ? 0 : super.getNumber();
  }
}

/**
 * The two week cards belong to `RDWelfareCenterAll`, although their rules stand beside those of
 * `RDActivityCenterAll`. Adding a leaf rule doesn't light a group; its name must be listed in the
 * group as well.
 */
const rules = {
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
  // A factory instead of `anyOf`, since the group needs the overriding class. Both children use
  // the same kind of server red point and differ by the extra argument 1.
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

  RDActFreeGift: fromTasks(TaskShowType.FreeGift),
  RDSignInAct: fromServer(CmdRedPointType.signin),

  RDActivityCenterAll: anyOf(
    'RDACAccumulativeDay',
    'RDACRechargeSeckill',
    'RDACRechargeWeekly',
    'RDACRechargeMonthly',
  ),
  RDACAccumulativeDay: fromServer(CmdRedPointType.ac_accumulative_day),
  RDACRechargeSeckill: fromServer(CmdRedPointType.ac_recharge_seckill),
  RDACRechargeWeekly: fromServer(CmdRedPointType.ac_recharge_weekly),
  RDACRechargeMonthly: fromServer(CmdRedPointType.ac_recharge_monthly),
  RDACWeekCard: fromServer(CmdRedPointType.ac_normal_week_card_day),
  RDACSuperiorWeekCard: fromServer(CmdRedPointType.ac_vip_week_card_day),

  RDSevenDayGoalAll: perKey(
    () => days,
    'RDSevenDayGoal',
    day => fromServer(CmdRedPointType.seven_day_goal, day),
  ),
  RDSevenManeuverAll: perKey(
    () => days,
    'RDSevenManeuver',
    day => fromServer(CmdRedPointType.seven_day_maneuver, day),
  ),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
