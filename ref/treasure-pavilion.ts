/*
 * Builds the menu of a treasure pavilion and, in full, its altar: the items, the prize pool, the
 * chests for repeated draws, a shop ware and the help text. `gifts` is the centre. Its class ids
 * link the weights in `poolRef` to the goods in `poolItemRef`, and the odds in the help text are
 * computed from the same list, so they follow when a weight changes.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { altarPoolId, ePOOL_PRICE } from '#app/enum/summon';
import type { Tables } from '#app/ref/ref-rows';
import { drawShares, percent } from '#app/utils/pool-odds';
import { heroes } from './hero';
import { beadId } from './jewel';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { shardsOf } from './shared/hero-shards';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
const {
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  choiceChest,
  rebirthStone,
  ironEssence,
  shardsOf4Stars,
  shardsOf5Stars,
} = Item;
/**
 * The voucher pays for a draw. The dragon soul is both the top prize and the item that
 * `itemRewardRef` lets players exchange for fragments.
 */
const [voucher, dragonSoul] = [200021, 200022];
/**
 * Level from which the voucher is sold in the shop.
 */
const altarLevel = 33;

/**
 * Read by the pool settings and by the help text, so both name the same limit.
 */
const drawsADay = 100;

/** Prizes of the altar with their weights, the best first. */
const gifts = [
  { name: '龙魂', refId: dragonSoul, number: 1, weight: 1, guarantee: 50 },
  { name: '五星武将碎片', refId: shardsOf5Stars, number: 10, weight: 5 },
  { name: '轮回石', refId: rebirthStone, number: 1, weight: 5 },
  { name: '玄铁之精', refId: ironEssence, number: 1, weight: 9 },
  { name: '军需自选箱', refId: choiceChest, number: 1, weight: 10 },
  { name: '四星武将碎片', refId: shardsOf4Stars, number: 10, weight: 15 },
  { name: '突破丹', refId: ascensionPill, number: 100, weight: 20 },
  { name: '经验匣', refId: experienceChest, number: 3, weight: 15 },
  { name: '铜钱箱', refId: goldChest, number: 3, weight: 20 },
].map((gift, index) => ({ ...gift, classRefId: altarPoolId * 10 + index + 1 }));

/**
 * Needs the class ids given in `gifts`, since the shares are looked up by them. The ids are the
 * pool's id times ten plus the position, which leaves room for nine prizes: a tenth would get the
 * first number of the next pool's range.
 */
const odds = drawShares(gifts);
/**
 * The `!` relies on `drawShares` having an entry for each gift; every lookup uses an id from the
 * list that was passed in.
 */
const oddsText = gifts.map(({ name, classRefId }) => `${name}${percent(odds.get(classRefId)!)}`).join('，');

/** Beads that can be found, the best first. */
const beads = [4, 3, 2, 1].map((order, at) => ({ refId: beadId(order, at + 1), number: 1 }));

/** Heroes whose fragments a dragon soul can be exchanged for. */
const immortals = heroes.filter(({ camp, initialStar }) => (camp === 4 || camp === 5) && initialStar === 5);

/**
 * Only 龙魂 has a `guarantee`; for the others `guarantee && …` gives undefined, whose spread adds no
 * column. Ten draws cost 1800 diamonds instead of 2000. Some numbers are written twice and have to
 * be changed together: the guarantee of 50 and the chest steps 10, 30, 60 and 100 appear again in
 * the help text, and the 30 fragments of `itemRewardRef` in the description of 龙魂. Row ids there
 * follow the order of `immortals`, so a new hero can shift them.
 */
export default {
  treasurePavilionRef: [
    { refId: eCARD_FUNCTION_TYPE.longhun, tips: '龙魂祭坛', icon: 'hall/dragon-altar' },
    { refId: eCARD_FUNCTION_TYPE.sixiangbaozhu, tips: '宝珠探索', icon: 'altar/star', reward: beads },
    { refId: eCARD_FUNCTION_TYPE.battleHorseCardPool, tips: '皇家马场', icon: 'hall/stable' },
  ],

  itemRef_2: [
    item(voucher, '祭龙符', 5, '在龙魂祭坛祭祀所用。', {
      tips: '作用于:龙魂祭坛',
      goto: eCARD_FUNCTION_TYPE.longhun,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
    item(dragonSoul, '龙魂', 6, '石龙所守之魂，可化为任意一名神魔武将的碎片三十枚。', {
      tips: '自选宝箱',
      effectType: ITEM_EFFECT_TYPE.SELE_OPTION,
      obtainMethod: [eCARD_FUNCTION_TYPE.longhun],
    }),
  ],

  itemRewardRef: immortals.map(({ refId }, index) => ({
    id: altarPoolId * 10 + index + 1,
    itemRefId: dragonSoul,
    rewardId: shardsOf(refId),
    number: 30,
  })),

  poolInfoRef: [
    {
      refId: altarPoolId,
      type: ePOOL_PRICE.ACTIVITY,
      sort: 1,
      freeCount: 1,
      callVoucher: [{ refId: voucher, number: 1 }],
      oncePrice: [{ refId: diamonds, number: 200 }],
      tenPrice: [{ refId: diamonds, number: 1800 }],
    },
  ],

  poolRef: gifts.map(({ classRefId, weight, guarantee }) => ({
    poolRefId: altarPoolId,
    classRefId,
    weight,
    ...(guarantee && { guarantee }),
  })),

  poolItemRef: gifts.map(({ classRefId, refId, number }) => ({ classRefId, itemRefId: [{ refId, number }] })),

  poolConfigRef: [
    { key: 'dragonGlobalMax', value: drawsADay },
    {
      key: 'dragonBoxReward',
      value: {
        10: [
          { refId: diamonds, number: 100 },
          { refId: ascensionPill, number: 100 },
        ],
        30: [
          { refId: diamonds, number: 200 },
          { refId: rareVoucher, number: 2 },
        ],
        60: [
          { refId: choiceChest, number: 2 },
          { refId: rareVoucher, number: 3 },
        ],
        100: [
          { refId: dragonSoul, number: 1 },
          { refId: diamonds, number: 500 },
        ],
      },
    },
  ],

  shopRef: [wareRow(itemShop, 111, diamonds, ['祭龙符', voucher, 1, 160, weekly(30), fromLevel(altarLevel)])],

  systemDescRef: [
    helpText(
      NormalInfoType.longhunjitan,
      '龙魂祭坛',
      `祭祀所得：${oddsText}。`,
      '每50次祭祀必得龙魂，每日首次祭祀免费。',
      '祭龙符不足时，可以元宝代替。',
      '累计祭祀10、30、60、100次，各可开启一只宝箱；满百次后重新累计。',
      `每日至多祭祀${drawsADay}次。`,
    ),
  ],
} satisfies Tables;
