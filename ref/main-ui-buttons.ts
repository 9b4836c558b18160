/*
 * Turns three lists of function names and icons into button rows. The lists differ in the flags
 * and order numbers that they get from buttons, while the refId comes from the function enum. Two
 * small fixed tables follow: the states of a guild war and two settings of an event.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Tables } from '#app/ref/ref-rows';

/**
 * Limits the lists to names in the enum, so a misspelt one fails to compile instead of giving a
 * row without a refId.
 */
type FunctionName = keyof typeof eCARD_FUNCTION_TYPE;

/** Always there, below the key that folds the buttons away. */
const lasting: [FunctionName, icon: string][] = [
  ['YUEQIANDAO', '福利'],
  ['HUODONGZHONGXIN', '活动'],
];

/** Always there where the publisher offers them. */
const services: [FunctionName, icon: string][] = [
  ['freeGift', '奖励'],
  ['shareGift', '邀请'],
  ['douYinAddShortCut', '桌面'],
  ['CustomerService', '客服'],
  ['SVIP', '特权'],
  ['Extra_SVIP', '君主'],
];

/** There while the server says so. */
const events: [FunctionName, icon: string][] = [
  ['FIRST_CHARGE', '首充'],
  ['SEVEN_DAY_GOAL', '目标'],
  ['SIGN_IN_ACT', '签到'],
  ['SUPER_GIFT', '宝箱'],
  ['dailyRecharge', '充值'],
  ['RECHARGE_FUND', '基金'],
  ['RECHARGE_PREFERENCE', '特惠'],
  ['WEEK_CARD', '周卡'],
  ['Weekend', '特惠'],
  ['WeekendFish', '锦鲤'],
  ['SUMMON_HUNDRED', '招募'],
  ['SUMMON_CRAZY_THOUSAND', '招募'],
  ['QIAN_DAO_SONG_QIAN_CHONG', '签到'],
  ['RED_GIFT', '红包'],
  ['ACT_SUPER_GOD', '神将'],
  ['WUSHENJIANGLIN', '神将'],
  ['serverManeuver', '演武'],
  ['Banquet', '盛宴'],
  ['Banquet2', '盛宴'],
  ['Banquet3', '盛宴'],
  ['Banquet4', '盛宴'],
  ['Banquet5', '盛宴'],
  ['WineHero', '酒'],
  ['DUOBAO', '探宝'],
  ['qianKunPocket', '探宝'],
  ['luckStar', '转盘'],
  ['qunXiongJueQi', '争霸'],
  ['XIN_CHUN_HE_XI', '烟花'],
  ['qingmingtaqing', '花'],
  ['laodongguangrong', '田'],
  ['laodongguangrong2', '田'],
  ['DuanWu', '粽'],
  ['midAutumn', '饼'],
  ['panda', '熊猫'],
  ['mergeCarnival', '烟花'],
  ['caishenlingqian', '元宝'],
  ['soulHero', '魂'],
  ['soulRecruit', '魂'],
  ['godbeast', '神兽'],
  ['lieyanqilin', '麒麟'],
  ['perfectGift', '宝箱'],
  ['shenmowushuang', '八卦'],
  ['tongquexunfang', '美人'],
  ['TIAN_TI_PAI_WEI', '排行'],
  ['jiuzhouzhulu', '争霸'],
  ['jiuzhouzhulucs', '争霸'],
  ['Guildwar', '联盟'],
  ['threeVThree', '挑战'],
  ['gongchengluedi', '城'],
  ['BossServer', '虎'],
  ['Silk_Boss', '骆驼'],
  ['baoshikuangchang', '矿场'],
  ['qiqinqizong', '鼓'],
  ['JINGYINGCESHI', '勋章'],
  ['CrossRechargeRank', '排行'],
];

/**
 * The position in the list sets the order, so a new entry in the middle shifts those behind it.
 * Icons get a common prefix, and several entries may share one. A single function has a key that
 * differs from its enum name; its refId is still looked up by the enum name.
 */
const buttons = (
  list: readonly [FunctionName, string][],
  first: number,
  more: { tip: 0 | 1; disappear: 0 | 1 },
) =>
  list.map(([name, icon], index) => ({
    refId: eCARD_FUNCTION_TYPE[name],
    key: name === 'QIAN_DAO_SONG_QIAN_CHONG' ? 'qiandaosongqianchong' : name,
    icon: `活动_${icon}`,
    order: first + index,
    ...more,
  }));

/**
 * The lasting buttons get orders 1 and 2 and have tip set, and the services get 101 to 106. Events
 * start at 1 again and are the only group with disappear set, so the order alone doesn't tell the
 * groups apart.
 */
export default {
  functionActOpenRef: [
    ...buttons(lasting, 1, { tip: 1, disappear: 0 }),
    ...buttons(services, 101, { tip: 0, disappear: 0 }),
    ...buttons(events, 1, { tip: 0, disappear: 1 }),
  ],

  guildwarStatusRef: [
    { refId: 1, key: 'normal' },
    { refId: 2, key: 'match' },
    { refId: 3, key: 'start' },
    { refId: 4, key: 'end' },
    { refId: 5, key: 'reward' },
  ],

  taskConfigRef: [
    { key: 'boilWineHeroOpenDay', value: 8 },
    { key: 'boilWineHeroPeriod', value: 7 },
  ],
} satisfies Tables;
