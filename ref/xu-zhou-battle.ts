/*
 * Builds the tables of a campaign against strongholds that are grouped into floors of
 * `enemyNumber` defenders. Stages are counted from 0 across all floors, and this one number
 * decides a defender's id, name, level and stars in `holder`. The same floors set the targets of
 * the tasks. The two shops are made first, because the export takes them apart again into labels
 * and wares. Events, bonuses, rank rewards and items come from short lists whose order or keys
 * supply the ids.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskShowType } from '#app/enum/task';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { EventType, XZ_enent } from '#features/xuZhouBattle/event-kinds';
import {
  drugRefId,
  encounterShop,
  enemyNumber,
  firstStageId,
  keyRefId,
  merchantShop,
  poisonRefId,
  resetTimeDay,
  shopRefId,
} from '#features/xuZhouBattle/run-rules';
import { numbers, rounded } from './shared/curves';
import { currency, goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { heroNamed, heroTeam, looksOf } from './shared/hero-team';
import { reduced, shop } from './shared/wares';

const { gold, diamonds, heroExperience } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  shardsOf5Stars,
  goldChest,
  experienceChest,
  rebirthStone,
  ironEssence,
} = Item;

/**
 * Sets both the number of stages and the number of tasks, one per floor. With five defenders to a
 * floor, as in the rows of `holders`, that makes 120 stages.
 */
const floors = 24;

/** The defenders of each floor. The last one can only be attacked after the others. */
const holders = [
  ['乐进', '典韦', '甄宓', '司马懿', '曹操'],
  ['张辽', '貂蝉', '董卓', '张角', '吕布'],
  ['黄盖', '大乔', '甘宁', '周泰', '周瑜'],
  ['廖化', '黄月英', '赵云', '关羽', '张飞'],
  ['蒙恬', '虞姬', '张良', '白起', '项羽'],
];

/** Stage of a defender, who is as strong as a hero of a player who gets this far. */
function holder(stage: number): RefRow<'stageRef_36'> {
  // With five to a floor, stage 37 is place 2 on floor 7, both counted from 0.
  const [floor, place] = [Math.floor(stage / enemyNumber), stage % enemyNumber];
  // After five floors the same names come round again, only stronger: floor 7 uses row 2, so place
  // 2 there is 甘宁. A row needs at least `enemyNumber` names, or the lookup gives undefined.
  const name = holders[floor % holders.length][place];
  // The last defender of a floor stands out by full size and `extraEffect`.
  const isLast = place === enemyNumber - 1;
  // From 60 at stage 0 it rises by 1.3 a stage, rounded down: stage 37 has 60 + 48 = 108, and
  // stage 119 has 214.
  const level = 60 + Math.floor(1.3 * stage);
  // One more star every 30 stages on top of the hero's own, so stage 119 adds three.
  const star = heroNamed(name).initialStar + Math.floor(stage / 30);
  // Star and level go into the row and into the enemy team alike; both have to come from the same
  // values, or the stage would announce another opponent than the one fought.
  return {
    stageRefId: firstStageId + stage,
    fightType: enumBattleType.xuZhou,
    stageName: name,
    scene: 1018,
    modelId: looksOf(name).figure,
    scale: { scale: isLast ? 1 : 0.8 },
    monsterId: heroNamed(name).refId,
    star,
    level,
    extraEffect: isLast,
    enemy: heroTeam([name], { level, star }),
  };
}

/**
 * The key is checked against `XZ_enent`, which also supplies the id in the export, so an unknown
 * event doesn't compile. Icons are written without their extension, which is added there too.
 */
const kinds: [kind: keyof typeof XZ_enent, type: EventType, icon: string][] = [
  ['jinchuangyao', EventType.collected, '道具_金疮药'],
  ['duyao', EventType.collected, '道具_毒药'],
  ['yunyoushangren', EventType.collected, '道具_商人信物'],
  ['baoxiang', EventType.opened, '道具_宝箱'],
  ['xueshitiaozhan1', EventType.opened, '道具_策论'],
  ['xueshitiaozhan2', EventType.opened, '战报'],
  ['changlefang', EventType.opened, '骰子'],
  ['qiyushangdian', EventType.opened, '按钮_商店'],
  ['yaoshi', EventType.pickedUp, '道具_宝箱钥匙'],
  ['junzi', EventType.pickedUp, '道具_粮草'],
];

/** Shops for items that the player finds during a run. They can't be restocked. */
const onTheWay = { currency: diamonds, refreshType: [3], refreshTimesBuyMax: 0 };

/**
 * Differs from the shop below only in id, key, name and wares; currency and refresh rules come
 * from `onTheWay`.
 */
const encounters = shop({ id: encounterShop, key: 'xuzhouBattleQiyu', name: '奇遇商店', ...onTheWay }, [
  ['招贤令', rareVoucher, 1, 280, reduced(70)],
  ['五星武将碎片', shardsOf5Stars, 10, 480, reduced(75)],
  ['轮回石', rebirthStone, 1, 260, reduced(80)],
  ['玄铁之精', ironEssence, 1, 320, reduced(75)],
  ['突破丹', ascensionPill, 200, 240, reduced(50)],
  ['铜钱箱', goldChest, 10, 300, reduced(50)],
  ['经验匣', experienceChest, 10, 300, reduced(50)],
]);

/**
 * Some items are in both shops with numbers of their own: 突破丹 has 200, 240 and `reduced(50)`
 * above, but 100, 120 and `reduced(60)` here.
 */
const merchant = shop({ id: merchantShop, key: 'xuzhouBattleYunYou', name: '云游商人', ...onTheWay }, [
  ['求贤令', commonVoucher, 5, 150, reduced(60)],
  ['招贤令', rareVoucher, 2, 560, reduced(65)],
  ['突破丹', ascensionPill, 100, 120, reduced(60)],
  ['铜钱箱', goldChest, 5, 150, reduced(60)],
  ['经验匣', experienceChest, 5, 150, reduced(60)],
  ['五星武将碎片', shardsOf5Stars, 5, 240, reduced(70)],
  ['轮回石', rebirthStone, 1, 260, reduced(75)],
]);

const { atk, def, maxHp, critRate } = AttributeType;
/**
 * Bonuses in rising order of `stages`; their ids are their positions, counted from 1, so a new one
 * belongs at the end unless the ids may shift. Values are in ten-thousandths, as the descriptions
 * show: 1000 is 10%. The critical rate uses `incValue`, the others `addValue`. The number in
 * `desc` is plain text and has to be kept equal by hand.
 */
const gains: Omit<RefRow<'xuzhouBattleBuffRef'>, 'refId'>[] = [
  {
    name: '士气高昂',
    icon: '技能_擂鼓助威',
    desc: '全体武将攻击提升10%',
    stages: 5,
    effect: [{ type: atk, addValue: 1000 }],
  },
  {
    name: '坚甲利兵',
    icon: '技能_重甲',
    desc: '全体武将防御提升20%',
    stages: 15,
    effect: [{ type: def, addValue: 2000 }],
  },
  {
    name: '粮草充足',
    icon: '技能_守护',
    desc: '全体武将生命提升10%',
    stages: 30,
    effect: [{ type: maxHp, addValue: 1000 }],
  },
  {
    name: '知己知彼',
    icon: '技能_洞察',
    desc: '全体武将暴击率提升10%',
    stages: 50,
    effect: [{ type: critRate, incValue: 1000 }],
  },
  {
    name: '势如破竹',
    icon: '技能_攻',
    desc: '全体武将攻击再提升15%',
    stages: 75,
    effect: [{ type: atk, addValue: 1500 }],
  },
];

/** Last ranks of the reward tiers. */
const places = [1, 2, 3, 10, 30, 100];

/**
 * Each rank tier begins one after the end of the tier before: the fourth, ending at 10, starts at
 * 4, and the first starts at 1 through the fallback to 0. The lists of reward amounts are read by
 * the same index, so a new entry in `places` needs one more number in each of them.
 */
export default {
  stageRef_36: numbers(0, floors * enemyNumber - 1).map(holder),

  xuzhouBattleEventRef: kinds.map(([key, type, icon]) => ({
    id: XZ_enent[key],
    key,
    type,
    icon: `${icon}.png`,
  })),

  xuzhouBattleConfigRef: [
    { key: 'maxMedication', value: 10 },
    { key: 'maxPoison', value: 10 },
    { key: 'poisonPrice', value: [goods(diamonds, 50)] },
    { key: 'healing', value: 50 },
    { key: 'poisoning', value: 30 },
    { key: 'shopRefId', value: shopRefId },
    { key: 'keyRefId', value: keyRefId },
    {
      key: 'boxRewardC',
      value: [
        goods(diamonds, 100),
        goods(rareVoucher, 1),
        goods(shardsOf5Stars, 3),
        goods(ascensionPill, 80),
        goods(ironEssence, 1),
        goods(heroExperience, 200_000),
      ],
    },
    { key: 'guessItem', value: [10_000, 50_000, 100_000, 500_000].map(number => [goods(gold, number)]) },
    {
      key: 'supplies',
      value: [goods(gold, 40_000), goods(heroExperience, 30_000), goods(ascensionPill, 20)],
    },
  ],

  xuzhouBattleBuffRef: gains.map((gain, index) => ({ refId: index + 1, ...gain })),

  xuzhouBattleRankRef: places.map((max, index) => ({
    min: (places[index - 1] ?? 0) + 1,
    max,
    reward: [
      goods(diamonds, [1000, 800, 600, 400, 300, 200][index]),
      goods(ascensionPill, [500, 400, 350, 250, 150, 100][index]),
      goods(rareVoucher, [5, 4, 3, 2, 1, 1][index]),
    ],
  })),

  taskRef_26: numbers(1, floors).map(step => {
    // Counts strongholds from the start, not per floor: with five to a floor, step 3 asks for 15.
    const target = step * enemyNumber;
    // Steps not divisible by 3 give pills, 25 at step 1; the others give vouchers instead, one at
    // step 3, two at step 6 and five at step 24.
    return {
      taskRefId: TaskShowType.XUZHOU_LEVEL * 1000 + step,
      type: TaskShowType.XUZHOU_LEVEL,
      name: `攻破${target}座据点`,
      count: target,
      finishCondition: { type: 'xuZhouStages', target },
      reward: [
        goods(diamonds, 20 + 5 * step),
        step % 3 ? goods(ascensionPill, 20 + 5 * step) : goods(commonVoucher, 1 + Math.floor(step / 6)),
        goods(gold, rounded(20_000 + 10_000 * step)),
      ],
    };
  }),

  sundriesRef: [
    currency(drugRefId, 'xuzhouDrug', '金疮药', 4, '徐州之战中为一名武将恢复五成生命。'),
    currency(poisonRefId, 'xuzhouPoison', '毒药', 4, '徐州之战中削去一名敌将三成生命。'),
    currency(shopRefId, 'xuzhouMerchant', '商人信物', 5, '徐州之战中凭此可请来一位云游商人。'),
    currency(keyRefId, 'xuzhouKey', '宝箱钥匙', 5, '徐州之战中用来开启神秘宝箱。'),
  ].map(row => ({ ...row, obtainMethod: [eCARD_FUNCTION_TYPE.xuzhouzhizhan] })),

  shopLabelRef: [encounters.label, merchant.label],
  shopRef: [...encounters.wares, ...merchant.wares],

  systemDescRef: [
    helpText(
      NormalInfoType.xuzhouzhizhan,
      '徐州之战',
      `每${resetTimeDay}日一轮。开战时选定五名武将，每次派一人攻打一座据点。`,
      '武将与敌将的伤势都会保留，阵亡的武将本轮不能再战。金疮药可疗伤，毒药可削弱敌将。',
      '攻破据点后，路上会留下军资、宝箱与奇遇。前四座据点攻破后，守关大将才会现身。',
      '宝箱需要钥匙；云游商人凭信物相见，每次只卖一件。',
      '一轮结束后按攻破据点的数量排名，奖励由驿站送达；未用完的道具不会保留。',
    ),
  ],
} satisfies Tables;
