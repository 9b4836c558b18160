/*
 * Decides whether the button of a function is lit, from two tables that map a function to the
 * source of its light. A function in the activities table is judged by the red points of its
 * activity, one in the badges table by the red dot model, and one in neither has no answer. The
 * list entryBadges is built once from the badges table alone, without duplicates, so it doesn't
 * cover the functions that are judged by their activity. Nothing is cached in isEntryLit: each
 * call reads the models anew.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';

/**
 * Partial because most lookups may miss: indexing such a table gives the value or undefined, and
 * isEntryLit relies on that to tell which table a function belongs to.
 */
type PerFunction<Value> = Readonly<Partial<Record<eCARD_FUNCTION_TYPE, Value>>>;

/** The badges that light the button of each function. Any of them does. */
const badges: PerFunction<readonly RedDotType[]> = {
  [eCARD_FUNCTION_TYPE.FIRST_CHARGE]: [RedDotType.RDFirstCharge, RedDotType.RDFirstCharge2],
  [eCARD_FUNCTION_TYPE.YUEQIANDAO]: [RedDotType.RDWelfareCenterAll],
  [eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO]: [RedDotType.RDRedGift4],
  [eCARD_FUNCTION_TYPE.SIGN_IN_ACT]: [RedDotType.RDSignInAct],
  [eCARD_FUNCTION_TYPE.SEVEN_DAY_GOAL]: [RedDotType.RDSevenDayGoalAll],
  [eCARD_FUNCTION_TYPE.ACT_SUPER_GOD]: [RedDotType.RDTaskActSuperGod],
  [eCARD_FUNCTION_TYPE.HUODONGZHONGXIN]: [RedDotType.RDActivityCenterAll],
  [eCARD_FUNCTION_TYPE.SUMMON_CRAZY_THOUSAND]: [RedDotType.RDSummonCrazy],
  [eCARD_FUNCTION_TYPE.WUSHENJIANGLIN]: [RedDotType.RDWushen],
  [eCARD_FUNCTION_TYPE.Banquet]: [RedDotType.RDSummerBanquetAll],
  [eCARD_FUNCTION_TYPE.Banquet2]: [RedDotType.RDSummerBanquetAll],
  [eCARD_FUNCTION_TYPE.Banquet3]: [RedDotType.RDSummerBanquetAll],
  [eCARD_FUNCTION_TYPE.Banquet4]: [RedDotType.RDSummerBanquetAll],
  [eCARD_FUNCTION_TYPE.Banquet5]: [RedDotType.RDSummerBanquetAll],
  [eCARD_FUNCTION_TYPE.RECHARGE_FUND]: [RedDotType.RDRechargeFundTabAll],
  [eCARD_FUNCTION_TYPE.SUMMON_HUNDRED]: [RedDotType.RDSummonHundred],
  [eCARD_FUNCTION_TYPE.RECHARGE_PREFERENCE]: [RedDotType.RDRechargePreferenceTabAll],
  [eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG]: [RedDotType.RDWelfareCenterDailySummom],
  [eCARD_FUNCTION_TYPE.RED_GIFT]: [RedDotType.RDRedGift],
  [eCARD_FUNCTION_TYPE.DUOBAO]: [RedDotType.RDLoot0, RedDotType.RDLoot1, RedDotType.RDLoot2],
  [eCARD_FUNCTION_TYPE.XIN_CHUN_HE_XI]: [RedDotType.RDNewYearAll],
  [eCARD_FUNCTION_TYPE.qingmingtaqing]: [RedDotType.RDSweepingDayAll],
  [eCARD_FUNCTION_TYPE.laodongguangrong]: [RedDotType.RDHonorableLaborAll],
  [eCARD_FUNCTION_TYPE.baoshikuangchang]: [RedDotType.RDMineAll],
  [eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI]: [RedDotType.RDSky],
  [eCARD_FUNCTION_TYPE.shenmowushuang]: [RedDotType.RDShenMoWuShuang],
  [eCARD_FUNCTION_TYPE.WineHero]: [RedDotType.RDActWineHero, RedDotType.RDTaskWineHero],
  [eCARD_FUNCTION_TYPE.dailyRecharge]: [RedDotType.RDDailyRecharge],
  [eCARD_FUNCTION_TYPE.qunXiongJueQi]: [RedDotType.RDQXJQ],
  [eCARD_FUNCTION_TYPE.qiqinqizong]: [RedDotType.RDQiQinQiZong],
  [eCARD_FUNCTION_TYPE.serverManeuver]: [RedDotType.RDSevenManeuverAll],
  [eCARD_FUNCTION_TYPE.tongquexunfang]: [RedDotType.RDTongQueAll, RedDotType.RDTongQueXunFangDailyTask],
  [eCARD_FUNCTION_TYPE.threeVThree]: [RedDotType.RDThreeVThreeAll],
  [eCARD_FUNCTION_TYPE.lieyanqilin]: [RedDotType.RDKyLinAll],
  [eCARD_FUNCTION_TYPE.WeekendFish]: [RedDotType.RDJinLi],
  [eCARD_FUNCTION_TYPE.Guildwar]: [RedDotType.RDGuildWarAll],
  [eCARD_FUNCTION_TYPE.DuanWu]: [RedDotType.RDDuanWuAll],
  [eCARD_FUNCTION_TYPE.caishenlingqian]: [RedDotType.RDCaishenlingqian],
  [eCARD_FUNCTION_TYPE.WEEK_CARD]: [RedDotType.RDWeekCardAll],
  [eCARD_FUNCTION_TYPE.shareGift]: [RedDotType.RDShareGiftAll],
  [eCARD_FUNCTION_TYPE.douYinAddShortCut]: [RedDotType.RDDouYinAddShortCut],
  [eCARD_FUNCTION_TYPE.mergeCarnival]: [RedDotType.RDMergeCarnivalAll],
  [eCARD_FUNCTION_TYPE.midAutumn]: [RedDotType.RDMidAutumnAll],
  [eCARD_FUNCTION_TYPE.soulHero]: [RedDotType.RDACTSoulHero],
  [eCARD_FUNCTION_TYPE.panda]: [RedDotType.RDPandaAll],
  [eCARD_FUNCTION_TYPE.soulRecruit]: [RedDotType.RDSoulRecruitAll],
  [eCARD_FUNCTION_TYPE.laodongguangrong2]: [RedDotType.RDMayDayAll],
  [eCARD_FUNCTION_TYPE.godbeast]: [RedDotType.RDActGodBeastAll],
  [eCARD_FUNCTION_TYPE.gongchengluedi]: [RedDotType.RDCaptureCityAll],
  [eCARD_FUNCTION_TYPE.Extra_SVIP]: [RedDotType.RDExtraVIPReward],
  [eCARD_FUNCTION_TYPE.perfectGift]: [RedDotType.RDActPerfectGift],
  [eCARD_FUNCTION_TYPE.freeGift]: [RedDotType.RDActFreeGift],
};

/** Functions whose activity counts itself what waits for the player. */
const activities: PerFunction<CmdActivityTypeEnum> = {
  [eCARD_FUNCTION_TYPE.qianKunPocket]: CmdActivityTypeEnum.universeTreasure,
  [eCARD_FUNCTION_TYPE.luckStar]: CmdActivityTypeEnum.luckyStar,
};

/** Every badge that lights a button. */
export const entryBadges = [...new Set(Object.values(badges).flat())];

/** Whether the button of a function is lit; nothing when it has no badge. */
export function isEntryLit(functionId: eCARD_FUNCTION_TYPE): boolean | undefined {
  const { ModelAct, ModelRedDot, ModelTask } = DI.ModelMgr;
  // The activities table is asked first, so a function entered in both tables would be judged by
  // its activity and its badges ignored.
  const type = activities[functionId];
  // Compared with undefined because a numeric enum may contain 0, which a plain truth test would
  // take for a missing entry. If the model has no record of the activity, the chain ends in
  // undefined and the result is false, not undefined: the button has a light, but it is off. Two
  // red points give true, an empty list gives false.
  if (type !== undefined) return !!ModelAct.getCmdActivitySimpleVO(type)?.redPoint.length;
  const types = badges[functionId];
  // Keeps "has no badge" apart from "badge is off". A caller that only tests for truth sees no
  // difference, but one that handles buttons without a badge separately needs undefined here.
  if (!types) return undefined;
  // Only YUEQIANDAO is also held back by its unlock state. For every other function the comparison
  // fails first and checkOpen isn't called, so their badges can light whether or not the function
  // is open.
  const isLocked = functionId === eCARD_FUNCTION_TYPE.YUEQIANDAO && !ModelTask.checkOpen(functionId, false);
  // A locked function gives false without asking the red dot model. Otherwise the whole list goes
  // over in one call, as the three loot badges of DUOBAO do.
  return !isLocked && ModelRedDot.getIsActive(types);
}
