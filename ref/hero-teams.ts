/*
 * Lists the teams that a player can set up for different modes, and the bonuses that reliefs give
 * to a team. The short tuples are expanded to rows in the default export, which also adds a help
 * text for the formation and numbers the server groups. Teams of one mode, such as the three of
 * 七擒七纵, share the function that unlocks them, so `functionOpenRefId` doesn't identify a team,
 * while `refId` and `key` do. The ids have gaps, so they can't be derived from the position in the
 * list.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { fighter, guard, mage, strategist } from './shared/hero-skills';

/** Attribute of the team that a relief raises, by class. */
const reliefs = [
  [guard, AttributeType.def],
  [fighter, AttributeType.atk],
  [strategist, AttributeType.speed],
  [mage, AttributeType.maxHp],
] as const;
/**
 * Highest rank with a relief bonus. The four classes get fifteen rows apiece, sixty in total.
 */
const highestStar = 15;

/** Teams with key, name and the function that unlocks them. `show` lists a team permanently. */
const teams: [refId: number, key: string, name: string, functionOpenRefId: number, show?: 1][] = [
  [1, 'Main', '主线征战', eCARD_FUNCTION_TYPE.ZHENGZHAN, 1],
  [2, 'Platform', '竞技场防守', eCARD_FUNCTION_TYPE.LEITAIPAIMING, 1],
  [3, 'GuildBoss', '联盟敌将', eCARD_FUNCTION_TYPE.GUILD_BOSS],
  [6, 'Expedition', '千里单骑', eCARD_FUNCTION_TYPE.QIANLIDANJI],
  [7, 'ClimbTower', '通天塔', eCARD_FUNCTION_TYPE.SHILIANTA, 1],
  [8, 'TrialTower', '试炼塔', eCARD_FUNCTION_TYPE.SHI_LIAN_TA, 1],
  [9, 'EndLessTrial', '神将试炼', eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN],
  [10, 'DailyCopy', '日常副本', eCARD_FUNCTION_TYPE.DailyCopy],
  [11, 'ElementPlane', '神魔遗址', eCARD_FUNCTION_TYPE.ElementPlane],
  [12, 'JiuZhou', '九州逐鹿', eCARD_FUNCTION_TYPE.jiuzhouzhulu],
  [13, 'JiuZhouCS', '九州逐鹿跨服', eCARD_FUNCTION_TYPE.jiuzhouzhulucs],
  [14, 'Ladder', '天梯排位', eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI],
  [15, 'XuZhou', '徐州之战', eCARD_FUNCTION_TYPE.xuzhouzhizhan],
  [16, 'Contest', '切磋', eCARD_FUNCTION_TYPE.MYFRIEND],
  [17, 'Silk', '丝路拦截', eCARD_FUNCTION_TYPE.silkroad],
  [18, 'SilkDef', '丝路护送', eCARD_FUNCTION_TYPE.silkroad],
  [19, 'Epic', '远征', eCARD_FUNCTION_TYPE.Expidtion_Epic],
  [20, 'MineAtk', '矿脉进攻', eCARD_FUNCTION_TYPE.baoshikuangchang],
  [21, 'MineDef', '矿脉防守', eCARD_FUNCTION_TYPE.baoshikuangchang],
  [22, 'YiLing', '夷陵之战', eCARD_FUNCTION_TYPE.yilingzhizhan],
  [23, 'QiQinQiZong', '七擒七纵', eCARD_FUNCTION_TYPE.qiqinqizong],
  [24, 'QiQinQiZong1', '七擒七纵·一队', eCARD_FUNCTION_TYPE.qiqinqizong],
  [25, 'QiQinQiZong2', '七擒七纵·二队', eCARD_FUNCTION_TYPE.qiqinqizong],
  [27, 'ThreeVThree', '3V3挑战赛', eCARD_FUNCTION_TYPE.threeVThree],
  [29, 'PeakDuelNormal', '巅峰对决', eCARD_FUNCTION_TYPE.PeakDuel],
  [30, 'PeakDuelPeak', '巅峰对决·王者', eCARD_FUNCTION_TYPE.PeakDuel],
  [31, 'Stars', '星辰挑战', eCARD_FUNCTION_TYPE.xingchentiaozhan],
  [32, 'DG', '地宫探索', eCARD_FUNCTION_TYPE.DG],
  [33, 'battleHorse', '草原挑战', eCARD_FUNCTION_TYPE.caoyuantiaozhan],
  [36, 'City1', '攻城掠地', eCARD_FUNCTION_TYPE.gongchengluedi],
  [37, 'City2', '攻城掠地·二队', eCARD_FUNCTION_TYPE.gongchengluedi],
  [38, 'City3', '攻城掠地·三队', eCARD_FUNCTION_TYPE.gongchengluedi],
  [39, 'campTower_1', '魏营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [40, 'campTower_2', '蜀营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [41, 'campTower_3', '吴营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [42, 'campTower_4', '神营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [43, 'campTower_5', '魔营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [44, 'campTower_6', '魂营塔', eCARD_FUNCTION_TYPE.zhenyingta],
  [45, 'Culmination', '巅峰会武', eCARD_FUNCTION_TYPE.Culmination],
  [46, 'BossServer1', '全服首领·一队', eCARD_FUNCTION_TYPE.BossServer],
  [47, 'BossServer2', '全服首领·二队', eCARD_FUNCTION_TYPE.BossServer],
  [48, 'BossServer3', '全服首领·三队', eCARD_FUNCTION_TYPE.BossServer],
  [49, 'Compoment', '城主府', eCARD_FUNCTION_TYPE.LordMain],
  [50, 'Refine', '精炼副本', eCARD_FUNCTION_TYPE.jinglian_fuben],
];

/**
 * A team without `show` gets 0 there, so the field is present in each row. A relief adds 50 per
 * rank, from 50 at rank 1 to 750 at rank 15: the class decides which attribute grows, not by how
 * much. Server groups are numbered from 1 in the order of the enum, so a value inserted in the
 * middle changes the ids after it. This relies on ServerGroupType having string values, since
 * Object.values of a numeric enum would also return the names.
 */
export default {
  teamRef: teams.map(([refId, key, name, functionOpenRefId, show = 0]) => ({
    refId,
    key,
    name,
    show,
    functionOpenRefId,
  })),

  reliefRef: reliefs.flatMap(([job, type]) =>
    numbers(1, highestStar).map(rank => ({ job, rank, effect: [{ type, addValue: 50 * rank }] })),
  ),

  constantConfigRef: [
    {
      key: 'formationHelpTips',
      value: '阵中尚有空位时，援军在第二回合入场。10星及以上的援军计入阵营加成。',
    },
  ],

  serverGroupFunctionRef: Object.values(ServerGroupType).map((key, index) => ({ refId: index + 1, key })),
} satisfies Tables;
