/*
 * Builds a chain of 300 waves with growing enemies and rewards, plus the ranking rewards, the
 * buffs to choose from and the help text. The wave number decides everything about a stage:
 * growth, army, scene, captain and goods. Armies and scenes change every ten waves, while captains
 * and first rewards come every five. Figures for the best ranks depend on the order of the
 * imported heroes.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TrialBuff } from '#app/ref/rows/game-copy-endless-trial';
import { heroes } from './hero';
import { chapters } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { helpText } from './shared/help-text';
import { powerAgainst, troop } from './shared/troops';

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/**
 * With firstWave this gives the stage ids 28000001 to 28000300, and growth runs from 71 to 490.
 */
const waves = 300;
const firstWave = 28_000_001;
/** Number of waves before the next army. */
const wavesPerArmy = 10;
/** Every fifth wave has a captain and a reward for the first victory. */
const wavesPerGoal = 5;

/** Growth of the enemies. New players pass about twenty waves. */
const growthOf = (wave: number): number => 70 + Math.floor(1.4 * wave);

const { maxHp, atk, def, speed, critRate, dodgeRate } = AttributeType;

/**
 * The position gives the refId, counting from 1, so new buffs belong at the end. A buff has gains,
 * heal or revive. Gains count hundredths of a percent, 2000 for 20%, and may be negative, as in
 * 背水; heal and revive are plain percents. The texts repeat these numbers by hand.
 */
const buffs: Omit<TrialBuff, 'refId'>[] = [
  {
    name: '破军',
    desc: '全队攻击提高20%',
    icon: '技能_破军_紫',
    quality: 4,
    gains: [{ type: atk, addValue: 2000 }],
  },
  {
    name: '铁壁',
    desc: '全队防御提高30%',
    icon: '技能_盾_蓝',
    quality: 3,
    gains: [{ type: def, addValue: 3000 }],
  },
  {
    name: '厚土',
    desc: '全队生命提高20%',
    icon: '技能_固本_蓝',
    quality: 3,
    gains: [{ type: maxHp, addValue: 2000 }],
  },
  {
    name: '疾风',
    desc: '全队速度提高25%',
    icon: '技能_疾风_蓝',
    quality: 3,
    gains: [{ type: speed, addValue: 2500 }],
  },
  {
    name: '鹰眼',
    desc: '全队暴击率提高20%',
    icon: '技能_鹰视雷霆_紫',
    quality: 4,
    gains: [{ type: critRate, incValue: 2000 }],
  },
  {
    name: '流云',
    desc: '全队闪避率提高12%',
    icon: '技能_闪避_紫',
    quality: 4,
    gains: [{ type: dodgeRate, incValue: 1200 }],
  },
  {
    name: '背水',
    desc: '全队攻击提高40%，防御降低20%',
    icon: '技能_怒火_红',
    quality: 6,
    gains: [
      { type: atk, addValue: 4000 },
      { type: def, addValue: -2000 },
    ],
  },
  {
    name: '龙胆',
    desc: '全队攻击与防御提高15%',
    icon: '技能_龙_橙',
    quality: 5,
    gains: [
      { type: atk, addValue: 1500 },
      { type: def, addValue: 1500 },
    ],
  },
  { name: '回春', desc: '未阵亡的武将立即恢复35%生命', icon: '技能_回春_蓝', quality: 3, heal: 35 },
  { name: '甘霖', desc: '未阵亡的武将立即恢复60%生命', icon: '技能_水_橙', quality: 5, heal: 60 },
  { name: '还魂', desc: '阵亡的武将立即以40%生命重返战场', icon: '技能_万木回春_红', quality: 6, revive: 40 },
];

/**
 * Ranks include both ends and follow on without gaps up to 1000. The value scales all goods: rank
 * 1 gets 200 diamonds, 100 souls and 50 pills, the last group 40, 20 and 10. A hero's name has to
 * match its entry in heroes exactly, since its position there gives the figure. Groups without a
 * hero get figure 0 and an empty tip.
 */
const places = [
  { rangeMin: 1, rangeMax: 1, hero: '项羽', tip: '西楚霸王', value: 10 },
  { rangeMin: 2, rangeMax: 2, hero: '吕布', tip: '人中飞将', value: 8 },
  { rangeMin: 3, rangeMax: 3, hero: '赵云', tip: '常山子龙', value: 7 },
  { rangeMin: 4, rangeMax: 10, value: 5 },
  { rangeMin: 11, rangeMax: 50, value: 4 },
  { rangeMin: 51, rangeMax: 100, value: 3 },
  { rangeMin: 101, rangeMax: 1000, value: 2 },
];
/** Id of the first hero's figure. Others follow in the order of the heroes. */
const firstFigure = 331_001;

/**
 * Grows evenly with the wave: before rounding, wave 1 gives 4 souls, 8130 experience and 11,175
 * gold, wave 300 gives 14, 47,000 and 63,500.
 */
function rewardOf(wave: number): Goods[] {
  return [
    { refId: heroSouls, number: 4 + Math.floor(wave / 30) },
    { refId: heroExperience, number: rounded(8000 + 130 * wave) },
    { refId: gold, number: rounded(11_000 + 175 * wave) },
  ];
}

function firstRewardOf(wave: number): Goods[] {
  // A remainder means that the wave is no goal, and its first victory adds nothing.
  if (wave % wavesPerGoal) return [];
  // True for every 25th wave, which is every fifth goal.
  const isGreat = wave % (5 * wavesPerGoal) === 0;
  // Wave 5 gives 30 diamonds, a common voucher, 3 shards and 11 pills; wave 25 gives 100 diamonds,
  // a rare voucher, 10 shards and 15 pills.
  return [
    { refId: diamonds, number: isGreat ? 100 : 30 },
    isGreat ? { refId: rareVoucher, number: 1 } : { refId: commonVoucher, number: 1 },
    { refId: shardsOf5Stars, number: isGreat ? 10 : 3 },
    { refId: ascensionPill, number: 10 + Math.floor(wave / 5) },
  ];
}

/**
 * The preview lists the same three goods that rewardOf gives, so a change there belongs here too.
 */
export default {
  stageRef_28: numbers(1, waves).map(wave => {
    // Subtracting 1 keeps wave 10 with the first army; wave 11 brings the second. After the last
    // chapter the armies start over.
    const { army, captain } = chapters[Math.floor((wave - 1) / wavesPerArmy) % chapters.length];
    // Used for both pow and the troop, so the stated power fits the enemies.
    const growth = growthOf(wave);
    // Wave 2 names 28000001 as its preStage, and wave 1 has 0. The captain appears under the same
    // condition as the first reward. Scenes run from 101 to 107 and repeat after seventy waves,
    // whatever the number of chapters.
    return {
      stageRefId: firstWave + wave - 1,
      fightType: enumBattleType.endlessTrail,
      preStage: wave > 1 ? firstWave + wave - 2 : 0,
      stageName: `第${wave}波`,
      pow: powerAgainst(growth),
      scene: 101 + (Math.floor((wave - 1) / wavesPerArmy) % 7),
      enemy: troop({ army, captain: wave % wavesPerGoal ? undefined : captain, growth, turn: wave }),
      reward: rewardOf(wave),
      firstReward: firstRewardOf(wave),
    };
  }),

  endlessTrialRankRewardRef: places.map(({ rangeMin, rangeMax, hero, tip = '', value }, index) => ({
    refId: index + 1,
    rangeMin,
    rangeMax,
    reward: [
      { refId: diamonds, number: 20 * value },
      { refId: heroSouls, number: 10 * value },
      { refId: ascensionPill, number: 5 * value },
    ],
    defaultTip: tip,
    defaultModelId: hero ? firstFigure + heroes.findIndex(({ name }) => name === hero) : 0,
  })),

  endlessTrailRewardPreviewRef: [{ id: 4, reward: [heroSouls, heroExperience, gold] }],

  endlessTrialConfigRef: [
    { key: 'buffs', value: buffs.map((buff, index) => ({ refId: index + 1, ...buff })) },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.ENDLESS_TRIAL,
      '神将试炼',
      '敌军一波接着一波，越往后越强。每过一波皆有奖励。',
      '每过五波，可从三种神佑中择其一，助下五波之战。',
      '武将的伤势不会自行恢复，阵亡者当日不能再战。全军覆没后，可换上其他武将接着打。',
      '好友的武将可以雇来助战；派遣自己的武将支援好友，也有奖励。',
      '次日从历史最佳之前二十波重新开始，排名奖励每日以邮件发放。',
    ),
  ],
} satisfies Tables;
