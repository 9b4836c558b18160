/*
 * Generates five sites of twenty stages each, with their opening days, armies, rewards, ranking,
 * prices and shop. `sites` is the source for the site rows and the stages, linked by battle type.
 * `growthAt` drives both the strength of the soldiers and the recommended power, so the two rise
 * together. The stages pay relic stones, which the shop here takes for fragments of five-star
 * heroes of the camps 神 and 魔.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { PrivilegeType } from '#app/enum/recharge';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import heroRows, { heroes } from './hero';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { shards } from './shared/hero-shards';
import { heroNamed, withLeader } from './shared/hero-team';
import type { Privileges } from './shared/privilege';
import { powerAgainst, troop } from './shared/troops';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { gold, diamonds, relicStones } = Currency;
const { ascensionPill, shardsOf5Stars } = Item;
/**
 * Used both as the player level of each site's first stage and as the level from which the wares
 * are sold.
 */
const ruinsLevel = 42;

export const privileges = {
  elementPlaneFreeCount: {
    type: 3201,
    name: '神魔遗址挑战次数',
    // One more attempt per four VIP levels: 5 up to VIP 3, 6 from VIP 4, 7 from VIP 8.
    atVip: level => 5 + Math.floor(level / 4),
    byCard: { [PrivilegeType.ElementPlan]: 2 },
  },
  elementPlaneBuyCount: {
    type: 3202,
    name: '神魔遗址购买次数',
    // One more purchase per three VIP levels: 2 at VIP 0, 3 from VIP 3, 5 from VIP 9.
    atVip: level => 2 + Math.floor(level / 3),
    line: times => `神魔遗址每日可购买${times}次挑战`,
    byCard: { [PrivilegeType.ElementPlan]: 6 },
  },
} satisfies Privileges;

/**
 * These values serve as `refId` of the site, as `fightType` of its stages and as part of each
 * stage id, so they must stay distinct.
 */
const { WeiSite, ShuSite, WuSite, GodSite, DevilSite } = enumBattleType;

/** The sites by battle type, with their guardians, armies and weekdays. */
const sites = [
  {
    refId: WeiSite,
    camp: '魏',
    guardian: '张辽',
    flag: '战马',
    army: '曹军',
    scene: 107,
    background: 'field/snow',
    days: [1, 4, 7],
    explain: '铁骑踏雪，来去如风。宜先稳住阵脚。',
  },
  {
    refId: ShuSite,
    camp: '蜀',
    guardian: '关羽',
    flag: '青龙偃月刀',
    army: '川军',
    scene: 103,
    background: 'field/forest',
    days: [2, 5, 7],
    explain: '青龙偃月，刀下无再合之将。',
  },
  {
    refId: WuSite,
    camp: '吴',
    guardian: '周泰',
    flag: '防御',
    army: '荆州',
    scene: 105,
    background: 'field/river',
    days: [3, 6, 7],
    explain: '遍体金疮，犹立阵前。宜速战速决。',
  },
  {
    refId: GodSite,
    camp: '神',
    guardian: '姜子牙',
    flag: '闪电',
    army: '乌桓',
    scene: 104,
    background: 'map/ruins',
    days: [1, 3, 5, 7],
    explain: '封神台上雷声不绝，后排难安。',
  },
  {
    refId: DevilSite,
    camp: '魔',
    guardian: '张角',
    flag: '蛮族印记',
    army: '黄巾',
    scene: 102,
    background: 'field/tomb',
    days: [2, 4, 6, 7],
    explain: '苍天已死，黄天当立。力士前仆后继。',
  },
];

/**
 * Starts on Monday, while `days` counts from 1, hence `day - 1`: [1, 4, 7] reads 周一、四、日开启. From
 * Monday to Saturday two sites are open, one of the three kingdoms and either 神 or 魔; on Sunday
 * all five are.
 */
const weekdays = ['一', '二', '三', '四', '五', '六', '日'];
const stagesInSite = 20;
/** Every fifth stage has the guardian. */
const guardianEvery = 5;

/**
 * Rises from 145 at the first place to 236 at the twentieth.
 */
const growthAt = (place: number): number => Math.round(140 + 4.8 * place);

/** The recommended power of a stage, a little less than is needed to win. */
const entryPower = (place: number): number => rounded(0.85 * powerAgainst(growthAt(place)));

/**
 * Leaves 1000 ids per site, so the twenty places of one site can't run into the next, and `place -
 * 1` finds the preceding stage.
 */
const stageId = (site: number, place: number): number => 19_000_000 + site * 1000 + place;

/** The hero's skills at the first level, without the basic attack. */
const skillsOf = (name: string): number[] =>
  heroRows.monsterRef
    .find(({ refId }) => refId === heroNamed(name).refId)!
    .skill.slice(1)
    .map(ids => ids[0]);

/** Heroes of the camps 神 and 魔, whose fragments the shop sells. */
const immortals = heroes.filter(({ camp, initialStar }) => (camp === 4 || camp === 5) && initialStar === 5);

/**
 * `skillsOf` asserts that the guardian has a row in `monsterRef`; a guardian without one would
 * throw on loading. Rank rewards multiply one value: the first rank's 10 gives 300 relic stones,
 * 100 diamonds and 50 pills. The first bought attempt costs 40 diamonds and each later one 10
 * more, up to 230 for the twentieth. Ware ids follow the order of `immortals`, so a new hero in
 * the middle shifts the ids after it.
 */
export default {
  elementPlaneRef: sites.map(({ refId, camp, guardian, flag, background, days, explain }) => ({
    refId,
    name: `${camp}之遗址`,
    explain,
    monsterRefId: heroNamed(guardian).refId,
    bgName: background,
    flagName: flag,
    skillId: skillsOf(guardian),
    weekDays: days.join(','),
    dec: `周${days.map(day => weekdays[day - 1]).join('、')}开启`,
  })),

  stageRef_19: sites.flatMap(({ refId, camp, guardian, army, scene }) =>
    numbers(1, stagesInSite).map(place => {
      // Adding the site to `turn` gives the same place a different turn in each site.
      const soldiers = troop({ army, growth: growthAt(place), turn: place + refId });
      // True for places 5, 10, 15 and 20, which changes the name, the enemy and the first reward.
      const isGuarded = place % guardianEvery === 0;
      // The first place has 0 as `preStage`, since nothing precedes it. The required level grows
      // by 2.2 per place, rounded down: 42, 44, 46, up to 83 at the last. Place 5 gives 5 shards,
      // 180 relic stones, 40 pills and 30 diamonds the first time, then 35 relic stones, 9 pills
      // and about 25,000 gold.
      return {
        stageRefId: stageId(refId, place),
        fightType: refId,
        preStage: place > 1 ? stageId(refId, place - 1) : 0,
        stageName: isGuarded ? `${camp}门·${guardian}` : `${camp}门·第${place}关`,
        playerLevel: ruinsLevel + Math.floor(2.2 * (place - 1)),
        pow: entryPower(place),
        scene,
        enemy: isGuarded ? withLeader(guardian, soldiers) : soldiers,
        firstReward: [
          ...(isGuarded ? [goods(shardsOf5Stars, 5)] : []),
          goods(relicStones, 80 + 20 * place),
          goods(ascensionPill, 20 + 4 * place),
          goods(diamonds, 30),
        ],
        reward: [
          goods(relicStones, 20 + 3 * place),
          goods(ascensionPill, 4 + place),
          goods(gold, rounded(10_000 + 3000 * place)),
        ],
      };
    }),
  ),

  elementPlaneRankRef: [
    [1, 1, 10],
    [2, 2, 8],
    [3, 3, 7],
    [4, 10, 5],
    [11, 50, 3],
    [51, 200, 2],
  ].map(([min, max, value]) => ({
    min,
    max,
    reward: [goods(relicStones, 30 * value), goods(diamonds, 10 * value), goods(ascensionPill, 5 * value)],
  })),

  gamePriceRef: numbers(1, 20).map(time => ({
    refId: eActivityCopyPrice.ELEMENT_PLANE * 1000 + time,
    type: eActivityCopyPrice.ELEMENT_PLANE,
    time,
    cost: [goods(diamonds, 40 + 10 * (time - 1))],
  })),

  shopRef: immortals.map(({ name }, index) =>
    wareRow(itemShop, 700 + index, relicStones, [...shards(name), 5, 300, weekly(4), fromLevel(ruinsLevel)]),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.shenmoyizhi,
      '神魔遗址',
      '五座残门各有开启之日，周日全部开启。每门二十关，须逐关攻破。',
      '取胜与扫荡都消耗挑战次数，落败不计。次数每日恢复，也可用元宝购买。',
      '攻破的关卡可以扫荡。次数充足时，可用一键挑战将其全部用于最高一关。',
      '所得遗迹石可在道具商城换取神魔武将的碎片。每日按攻破的关数排名，奖励由驿站送达。',
    ),
  ],
} satisfies Tables;
