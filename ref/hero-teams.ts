import { AttributeType } from '#app/enum/fight';
import { ServerGroupType } from '#app/enum/server-group';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { fighter, guard, mage, strategist } from './shared/hero-skills';

/** What a team gains from whoever relieves it, by his class. */
const reliefs = [
  [guard, AttributeType.def],
  [fighter, AttributeType.atk],
  [strategist, AttributeType.speed],
  [mage, AttributeType.maxHp],
] as const;
const highestStar = 15;

/** Team with its key and name, the function that opens it, and whether it is always in the list of teams. */
const teams: [refId: number, key: string, name: string, functionOpenRefId: number, show?: 1][] = [
  [1, 'Main', '主线征战', 101, 1],
  [2, 'Platform', '竞技场', 404, 1],
  [3, 'GuildBoss', '联盟敌将', 302],
  [6, 'Expedition', '千里单骑', 206],
  [7, 'ClimbTower', '通天塔', 2201, 1],
  [8, 'TrialTower', '试练塔', 2203, 1],
  [9, 'EndLessTrial', '神将试炼', 211],
  [10, 'DailyCopy', '日常副本', 201],
  [11, 'ElementPlane', '神魔遗址', 3201],
  [12, 'JiuZhou', '九州逐鹿', 406],
  [13, 'JiuZhouCS', '九州逐鹿跨服', 407],
  [14, 'Ladder', '天梯排位', 6601],
  [15, 'XuZhou', '徐州之战', 7101],
  [16, 'Contest', '切磋', 2901],
  [17, 'Silk', '丝路拦截', 7501],
  [18, 'SilkDef', '丝路护送', 7501],
  [19, 'Epic', '远征', 8601],
  [20, 'MineAtk', '矿脉进攻', 8901],
  [21, 'MineDef', '矿脉防守', 8901],
  [22, 'YiLing', '夷陵之战', 9201],
  [23, 'QiQinQiZong', '七擒七纵', 9601],
  [24, 'QiQinQiZong1', '七擒七纵·一队', 9601],
  [25, 'QiQinQiZong2', '七擒七纵·二队', 9601],
  [27, 'ThreeVThree', '三三对抗', 10201],
  [29, 'PeakDuelNormal', '巅峰对决', 10801],
  [30, 'PeakDuelPeak', '巅峰对决·王者', 10801],
  [31, 'Stars', '星辰挑战', 11001],
  [32, 'DG', '地宫探索', 102],
  [33, 'battleHorse', '草原挑战', 12903],
  [36, 'City1', '攻城掠地', 14001],
  [37, 'City2', '攻城掠地·二队', 14001],
  [38, 'City3', '攻城掠地·三队', 14001],
  [39, 'campTower_1', '魏营塔', 14101],
  [40, 'campTower_2', '蜀营塔', 14101],
  [41, 'campTower_3', '吴营塔', 14101],
  [42, 'campTower_4', '神营塔', 14101],
  [43, 'campTower_5', '魔营塔', 14101],
  [44, 'campTower_6', '魂营塔', 14101],
  [45, 'Culmination', '巅峰会武', 14301],
  [46, 'BossServer1', '全服首领·一队', 14401],
  [47, 'BossServer2', '全服首领·二队', 14401],
  [48, 'BossServer3', '全服首领·三队', 14401],
  [49, 'Compoment', '城主府', 14501],
  [50, 'Refine', '精炼副本', 213],
];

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
