/*
 * Declares where the badges of the activities get their state: from a server flag, from tasks, or
 * from other badges. Groups can be nested, so a state climbs in steps: RDNewYearTabJiaoZiCaiLiao
 * feeds RDNewYearTabJiaoZiAll, which in turn feeds RDNewYearAll. The names in a group are plain
 * strings, and some of them, such as RDSummerBanquetDaily, get their own rule in another module.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/**
 * Shared keys of the two seven-day groups. Day 3, for example, becomes a rule that reads
 * seven_day_goal with 3 as its second argument.
 */
const days = [1, 2, 3, 4, 5, 6, 7];

/**
 * The check with satisfies keeps the exact keys of this object in its type, which an annotation
 * with BadgeRules would widen.
 */
export default {
  RDSummerBanquetAll: anyOf(
    'RDSummerBanquetDaily',
    'RDSummerBanquetRecharge',
    'RDSummerBanquetLogin',
    'RDSummerBanquetTarget',
    'RDSummerBanquetGift18',
  ),
  RDNewYearAll: anyOf(
    'RDNewYearTabLogin',
    'RDNewYearTabDuiHuan',
    'RDNewYearTabJiaoZiAll',
    'RDNewYearTabLiBao',
  ),
  RDNewYearTabJiaoZiAll: anyOf('RDNewYearTabJiaoZiCaiLiao', 'RDNewYearTabJiaoZiZhiZuo'),
  RDSweepingDayAll: anyOf(
    'RDSweepingDayTabLogin',
    'RDSweepingDayTabDuiHuan',
    'RDSweepingDayTabJiaoZiAll',
    'RDSweepingDayTabLiBao',
    'RDSweepingDayRecharge',
  ),
  RDSweepingDayTabJiaoZiAll: anyOf('RDSweepingDayTabJiaoZiCaiLiao', 'RDSweepingDayTabJiaoZiZhiZuo'),
  RDHonorableLaborAll: anyOf(
    'RDHonorableLaborTabLogin',
    'RDHonorableLaborTabDuiHuan',
    'RDHonorableLaborTabJiaoZiAll',
    'RDHonorableLaborTabLiBao',
    'RDHonorableLaborRecharge',
  ),
  RDHonorableLaborTabJiaoZiAll: anyOf('RDHonorableLaborTabJiaoZiCaiLiao', 'RDHonorableLaborTabJiaoZiZhiZuo'),
  RDActWineHero: fromServer(CmdRedPointType.boil_wine_hero),
  RDTaskWineHero: fromServer(CmdRedPointType.boil_wine_hero, 1),
  RDShenMoWuShuang: fromServer(CmdRedPointType.god_demon),
  RDActDayFirstCharge: fromServer(CmdRedPointType.recharge_daily_first),
  RDDailyRecharge: fromServer(CmdRedPointType.day_accu_recharge),
  RDWeekCardAll: anyOf('RDWeekCardRecharge', 'RDWeekCardRechargeLogin'),
  RDActFreeGift: fromTasks(TaskShowType.FreeGift),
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
