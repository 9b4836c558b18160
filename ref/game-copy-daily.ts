/*
 * Builds the daily copies, seven kinds with fifteen stages each, together with their sweep prices
 * and help text. The copies list is the source: the tables walk over it and the stages, and derive
 * names, levels, enemies and rewards from the stage number. A trial row and its battle stage are
 * made separately and meet through stageId. Growth of the enemies depends on the player level of a
 * stage, so the unlock level of a copy also sets how hard it is.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { DailyInstanceType } from '#app/enum/copies';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { sweepPriceType } from '#features/gameCopy/trial-prices';
import { chapters } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { fragmentsOf } from './shared/fragments';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { beastStones, illusionStones, qiongqi, shapeJades, soulStones, yinglong } from './shared/pet-goods';
import type { Privileges } from './shared/privilege';
import { runeGoods } from './shared/rune-goods';
import { growthAlongCampaign, powerAgainst, troop } from './shared/troops';

const { gold, heroExperience } = Currency;
const {
  ascensionPill,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  refiningStone,
  luckyCharm,
  beastPill,
  beastBook,
} = Item;

const [fateBoxes, drillBooks, generalCards] = [200353, 200411, 200412];
/** Vice generals whose fragments the tiers give: 周仓, 曹洪, 马岱, 李典 and 丁奉. */
const generals = [2_000_001, 2_000_003, 2_000_006, 2_000_009, 2_000_011];
const mine = 1015;

/**
 * The number of tiers sets the number of stages. A longer list also needs another entry in
 * generals.
 */
const tiers = ['普通', '精英', '困难', '噩梦', '地狱'];
const stepsInTier = 3;
const stages = numbers(1, tiers.length * stepsInTier);

/**
 * All that differs between copies; the stages themselves are computed.
 */
interface Copy {
  name: DailyInstanceType;
  /**
   * Must differ between copies: it is part of the stage ids, the name of the stage table and the
   * price type. It also shifts the choice of army and default scene.
   */
  fightType: enumBattleType;
  /** Part of the names of its pictures. */
  sign: string;
  /** Player level that unlocks it. */
  level: number;
  /** Scene of its battles. Default: one of the campaign's. */
  scene?: number;
  /** Reward of a stage, from 1. */
  reward(stage: number): Goods[];
}

/**
 * Stages 1 to 3 give 1, stage 4 gives 2 and stage 15 gives 5.
 */
const tierOf = (stage: number) => Math.ceil(stage / stepsInTier);

/**
 * The position gives the ids in dailycopyRef and trialZonesRef and the hundreds in trialId, so a
 * new copy belongs at the end.
 */
const copies: Copy[] = [
  {
    name: DailyInstanceType.铜钱副本,
    fightType: enumBattleType.gameCopyGold,
    sign: '铜钱',
    level: 14,
    scene: mine,
    // From 60,000 at stage 1 to about 1.77 million at stage 15.
    reward: stage => [goods(gold, rounded(60_000 * stage ** 1.25)), goods(campaignChest, 1)],
  },
  {
    name: DailyInstanceType.经验副本,
    fightType: enumBattleType.gameCopyExp,
    sign: '经验',
    level: 14,
    // Experience grows from 12,000 to about 532,000, the pills from 5 to 25 in steps of a tier.
    reward: stage => [
      goods(heroExperience, rounded(12_000 * stage ** 1.4)),
      goods(ascensionPill, 5 * tierOf(stage)),
    ],
  },
  {
    name: DailyInstanceType.武将副本,
    fightType: enumBattleType.gameCopyHero,
    sign: '武将',
    level: 14,
    // Shards of 5 stars begin with the third tier: stage 7 gives 125 pills, 4 shards of 4 stars
    // and 2 of 5 stars.
    reward: stage => [
      goods(ascensionPill, 20 + 15 * stage),
      goods(shardsOf4Stars, 1 + tierOf(stage)),
      ...(tierOf(stage) > 2 ? [goods(shardsOf5Stars, tierOf(stage) - 1)] : []),
    ],
  },
  {
    name: DailyInstanceType.神兽副本,
    fightType: enumBattleType.gameCopyPet,
    sign: '神兽',
    level: 24,
    // Goods are added by tier: soul and illusion stones from stage 4, shape jades from stage 7.
    // The fragment changes at stage 7 too, from qiongqi to yinglong. Stage 4 gives 60 pills, 13
    // books, 6 beast stones, 1 soul stone and 8 illusion stones.
    reward: stage => [
      goods(beastPill, 20 + 10 * stage),
      goods(beastBook, 5 + 2 * stage),
      goods(beastStones, 2 + stage),
      ...(tierOf(stage) > 1 ? [goods(soulStones, tierOf(stage) - 1), goods(illusionStones, 2 * stage)] : []),
      ...(tierOf(stage) > 2 ? [goods(shapeJades, stage)] : []),
      goods(fragmentsOf(tierOf(stage) > 2 ? yinglong : qiongqi), 1),
    ],
  },
  {
    name: DailyInstanceType.天命副本,
    fightType: enumBattleType.gameCopyRune,
    sign: '天命',
    level: 40,
    reward: stage => [goods(runeGoods.dust, 15 + 5 * stage), goods(fateBoxes, tierOf(stage))],
  },
  {
    name: DailyInstanceType.副将副本,
    fightType: enumBattleType.gameCopyHeroAssistant,
    sign: '副将',
    level: 45,
    // Each tier has its own general, taken from generals by position. The card comes from stage 4
    // on.
    reward: stage => [
      goods(drillBooks, 10 + 5 * stage),
      goods(fragmentsOf(generals[tierOf(stage) - 1]), 2),
      ...(tierOf(stage) > 1 ? [goods(generalCards, 1)] : []),
    ],
  },
  {
    name: DailyInstanceType.精炼副本,
    fightType: enumBattleType.jinglian_fuben,
    sign: '精炼',
    level: 50,
    scene: mine,
    // From 6 stones at stage 1 to 34 at stage 15, with a charm from stage 7.
    reward: stage => [
      goods(refiningStone, 4 + 2 * stage),
      ...(tierOf(stage) > 2 ? [goods(luckyCharm, 1)] : []),
    ],
  },
];

/**
 * Takes the position of the copy, from 0: the first copy has 101 to 115, the seventh 701 to 715.
 */
const trialId = (copy: number, stage: number) => (copy + 1) * 100 + stage;
/**
 * Depends on the fight type and not on the position, unlike trialId.
 */
const stageId = ({ fightType }: Copy, stage: number) => fightType * 1_000_000 + stage;

/** Player level for which a stage is balanced. */
const levelOf = ({ level }: Copy, stage: number) => level + 6 * (stage - 1);
/** Growth of the soldiers: the same as in the campaign at this player level. */
const growthOf = (copy: Copy, stage: number) =>
  growthAlongCampaign(Math.max(Math.round(levelOf(copy, stage) * 1.5) - 14, 0));

/**
 * Uses nameOf from further down; this works because it is first called in the export, when that
 * constant is set.
 */
const stageRows = (copy: Copy) => {
  return stages.map(stage => {
    // The three stages of a tier face the same army, and the next tier moves on by one chapter.
    // The remainder wraps around at the end of the list.
    const { army, captain } = chapters[(copy.fightType + tierOf(stage)) % chapters.length];
    // Stages 3, 6, 9, 12 and 15 bring the captain and five men, the others four men and no
    // captain.
    const isLastOfTier = stage % stepsInTier === 0;
    return {
      stageRefId: stageId(copy, stage),
      fightType: copy.fightType,
      stageName: `${copy.name}·${nameOf(stage)}`,
      scene: copy.scene ?? 101 + (copy.fightType % 7),
      pow: powerAgainst(growthOf(copy, stage)),
      enemy: troop({
        army,
        captain: isLastOfTier ? captain : undefined,
        growth: growthOf(copy, stage),
        turn: stage,
        men: isLastOfTier ? 5 : 4,
      }),
      reward: copy.reward(stage),
    };
  });
};

/**
 * Stage 5 is the second step of the second tier, so it is called 精英2.
 */
const nameOf = (stage: number) => `${tiers[tierOf(stage) - 1]}${((stage - 1) % stepsInTier) + 1}`;

export const privileges = {
  goldChallengePurchaseCount: {
    type: 201,
    name: '日常副本扫荡购买',
    // Levels 0 and 1 allow one purchase, level 2 allows two, level 5 three. The eight prices in
    // gamePriceRef are enough up to level 15.
    atVip: level => 1 + Math.floor(level / 2),
    line: times => `日常副本每日各可购买${times}次扫荡`,
  },
} satisfies Privileges;

/**
 * Within a copy, a stage names the one before it in preRefId, and the first has 0. The power shown
 * in commonTrialRef is 60% of the stage's pow. Each copy gets a stage table of its own, named
 * after its fight type.
 */
export default {
  dailycopyRef: copies.map(({ name, sign }, index) => ({
    id: index + 1,
    name,
    nameIcon: `战役_文字_${sign}`,
    itemIcon: `图标_${sign}`,
    bgIcon: `战役_文字_${name}`,
  })),

  trialZonesRef: copies.map(({ name, fightType }, index) => ({
    trialZonesRefId: index + 1,
    name,
    fightType: String(fightType),
  })),

  commonTrialRef: copies.flatMap((copy, index) =>
    stages.map(stage => ({
      refId: trialId(index, stage),
      type: copy.fightType,
      stageRefId: stageId(copy, stage),
      name: nameOf(stage),
      playerLevel: levelOf(copy, stage),
      power: rounded(powerAgainst(growthOf(copy, stage)) * 0.6),
      preRefId: stage > 1 ? trialId(index, stage - 1) : 0,
    })),
  ),

  ...Object.fromEntries(copies.map(copy => [`stageRef_${copy.fightType}`, stageRows(copy)])),

  gamePriceRef: copies.flatMap(({ fightType }) => {
    // The type comes from the feature's own function, so the rows and the code that looks up a
    // price agree on it.
    const type = sweepPriceType(fightType);
    // The first sweep costs 40 diamonds and the eighth 180.
    return numbers(1, 8).map(time => ({
      refId: type * 1000 + time,
      type,
      time,
      cost: [{ refId: Currency.diamonds, number: 20 + 20 * time }],
    }));
  }),

  systemDescRef: [
    helpText(
      NormalInfoType.DAILY_INSTANCE,
      '日常副本',
      '每种副本分普通、精英、困难、噩梦、地狱五等，每等三关，逐关挑战。',
      '通关之后即可扫荡，直接获得该关奖励。每种副本每日可免费扫荡两次，次数零点恢复。',
      '免费次数用尽后，可花费元宝继续扫荡，VIP等级越高，可购买的次数越多。',
    ),
  ],
} satisfies Tables;
