/*
 * Defines the currencies and items that a player can own, and what opening or exchanging some of
 * the items yields. Currencies are written as plain rows in two tables, and both pass through
 * `withWays`, which attaches the list of functions where more can be had. Items skip that step and
 * carry their own `obtainMethod`, if they have one. Most chests hold their contents in their own
 * row, while the choice chest is completed by the rows of `itemRewardRef`. The table `itemRef_2`
 * also gets a row from ref/arena.ts, so look there too before choosing a new item id.
 */
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE, ITEM_TYPE, ITEM_USE_TYPE, Item, PLAYER_RES } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { currency, item } from './shared/goods';
import { randomChest } from './shared/random-chest';

/** Functions that give more of a currency, listed when the player has too little. */
const waysToCurrencies: Record<number, number[]> = {
  [Currency.gold]: [
    JumpId.idleIncome,
    eCARD_FUNCTION_TYPE.DIAN_JIN,
    eCARD_FUNCTION_TYPE.TONGQIANFUBEN,
    eCARD_FUNCTION_TYPE.KUAISUZHANDOU,
    JumpId.chests,
  ],
  [Currency.diamonds]: [
    eCARD_FUNCTION_TYPE.RICHANGRENWU,
    eCARD_FUNCTION_TYPE.LEITAIPAIMING,
    eCARD_FUNCTION_TYPE.YUEQIANDAO,
  ],
  [Currency.arenaCoins]: [eCARD_FUNCTION_TYPE.LEITAIPAIMING],
  [Currency.heroExperience]: [
    JumpId.idleIncome,
    eCARD_FUNCTION_TYPE.KUAISUZHANDOU,
    eCARD_FUNCTION_TYPE.JINGYANFUBEN,
    JumpId.chests,
  ],
  [Currency.intelligence]: [JumpId.idleIncome, eCARD_FUNCTION_TYPE.KUAISUZHANDOU],
  [Currency.summonPoints]: [eCARD_FUNCTION_TYPE.GJ_ZHAOMU],
  [Currency.sageCoins]: [eCARD_FUNCTION_TYPE.JUYITING],
  [Currency.heroSouls]: [eCARD_FUNCTION_TYPE.HERO_BACK, eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO],
  [Currency.relicStones]: [eCARD_FUNCTION_TYPE.ElementPlane],
  [Currency.rideCoins]: [eCARD_FUNCTION_TYPE.QIANLIDANJI],
  [Currency.friendshipPoints]: [eCARD_FUNCTION_TYPE.MYFRIEND],
  [Currency.treasurePoints]: [eCARD_FUNCTION_TYPE.DUOBAO, eCARD_FUNCTION_TYPE.LOOT2],
  [Currency.activityPoints]: [eCARD_FUNCTION_TYPE.RICHANGRENWU],
  1500001: [eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI],
  1500002: [eCARD_FUNCTION_TYPE.qiqinqizong],
  1500003: [eCARD_FUNCTION_TYPE.threeVThree],
  1500004: [eCARD_FUNCTION_TYPE.jiuzhouzhulu],
};

/**
 * Looks up the row's `refId` in `waysToCurrencies` and returns a copy of the row with the result,
 * leaving the original unchanged. 1500004, for example, gets the list with `jiuzhouzhulu`. A
 * currency without an entry there, such as `Currency.lordExperience` or 1500022, gets
 * `obtainMethod: undefined`, although the declared type of the record doesn't show that this can
 * happen. The lookup comes after the spread, so it would also replace an `obtainMethod` that the
 * row already had. To give a new currency its ways, add an entry to the record rather than a field
 * to the row.
 */
const withWays = <Row extends { refId: number }>(row: Row) => ({
  ...row,
  obtainMethod: waysToCurrencies[row.refId],
});

/**
 * Amounts appear twice, as numbers and in the Chinese descriptions, and nothing ties them
 * together: `goldChest` gives 50,000 and its text says 五万, `experienceChest` gives 20,000 and says
 * 两万. Change both. The choice chest has no `effect`, because its options are the rows of
 * `itemRewardRef` whose `itemRefId` is the chest. Its text promises three kinds, so adding or
 * removing an option means rewording it. Rewards name currencies and items in the same field, as
 * the third option shows with diamonds, so an id must tell by itself which of the two it is.
 */
export default {
  // `key` is the field in the player's record.
  playerResRef: [
    currency(Currency.gold, 'gold', '铜钱', 3, '养兵百事，皆需铜钱。'),
    currency(Currency.diamonds, 'diamond', '元宝', 5, '珍贵的通用货币。'),
    currency(Currency.arenaCoins, 'pvpMoney', '擂台币', 4, '擂台取胜所得。'),
    currency(Currency.lordExperience, 'levelExp', '君主经验', 4, '提升君主等级。'),
    currency(Currency.heroExperience, 'monsterExpPool', '武将经验', 3, '提升武将等级。'),
    currency(Currency.intelligence, 'informationPoints', '情报', 4, '派遣斥候寻访奇遇。'),
    currency(Currency.summonPoints, 'summonPoints', '招募积分', 4, '高级招募时累积。'),
    currency(Currency.sageCoins, 'sageCoin', '贤士令', 4, '在聚义厅礼聘贤士。'),
    currency(Currency.heroSouls, 'monsterSoul', '将魂', 4, '遣散武将所得，可换良将。'),
    currency(Currency.honourMedals, 'honorCoin', '荣誉勋章', 4, '战功卓著者得之。'),
    currency(Currency.relicStones, 'elementCoin', '遗迹石', 4, '神魔遗址中的古石。'),
    currency(Currency.runeLuck, 'runeFuse', '天命气运', 4, '合成天命时累积。'),
    currency(Currency.rideCoins, 'expeditionPoints', '千里功', 4, '千里单骑所得。'),
    currency(Currency.friendshipPoints, 'friendshipPoints', '友情点', 2, '好友之间互赠。'),
    currency(Currency.treasurePoints, 'treasurePoints', '夺宝积分', 4, '夺宝时累积。'),
    currency(Currency.activityPoints, 'activePoints', '活跃令', 2, '完成日常任务所得。'),
    currency(Currency.beastMana, 'magicCubeMana', '灵魂之力', 4, '唤醒神兽化形。'),
    currency(PLAYER_RES.LEVEL, 'level', '君主等级', 3),
    currency(PLAYER_RES.VIP_LEVEL, 'vipLevel', 'VIP等级', 5),
    currency(Currency.vipExperience, 'vipExp', 'VIP经验', 5, '提升VIP等级。'),
  ].map(withWays),

  sundriesRef: [
    currency(1500001, 'ladderPoints', '天梯勋章', 4, '天梯对战所得。'),
    currency(1500002, 'manzuPoints', '蛮族印记', 4, '七擒七纵所得。'),
    currency(1500003, 'duikangjifen', '对抗积分', 4, '3V3挑战赛所得。'),
    currency(1500004, 'jiuzhouPoints', '九州币', 4, '九州逐鹿竞猜之用。'),
    currency(1500022, 'lordAssistLevel', '助理等级', 4),
    currency(1500023, 'lordAssistExp', '助理经验', 3),
  ].map(withWays),

  itemRef_2: [
    item(Item.commonVoucher, '求贤令', 3, '普通招募所用。', {
      tips: '作用于:普通招募',
      goto: eCARD_FUNCTION_TYPE.ZHAOMU,
      obtainMethod: [eCARD_FUNCTION_TYPE.KUAISUZHANDOU, eCARD_FUNCTION_TYPE.SHENMISHANGDIAN],
    }),
    item(Item.rareVoucher, '招贤令', 5, '高级招募所用，必得良将。', {
      tips: '作用于:高级招募',
      goto: eCARD_FUNCTION_TYPE.GJ_ZHAOMU,
      obtainMethod: [eCARD_FUNCTION_TYPE.RICHANGRENWU, eCARD_FUNCTION_TYPE.SHENMISHANGDIAN],
    }),
    item(Item.ascensionPill, '突破丹', 4, '武将进阶所用。', {
      tips: '作用于:武将进阶',
      goto: eCARD_FUNCTION_TYPE.HERO_LIST,
      obtainMethod: [eCARD_FUNCTION_TYPE.ZHENGZHAN, eCARD_FUNCTION_TYPE.SHENMISHANGDIAN],
    }),
    item(Item.goldChest, '铜钱箱', 3, '打开可得铜钱五万。', {
      tips: '宝箱',
      effectType: ITEM_EFFECT_TYPE.GOOD_REWARD,
      effect: [{ refId: Currency.gold, number: 50_000 }],
    }),
    item(Item.experienceChest, '经验匣', 3, '打开可得武将经验两万。', {
      tips: '宝箱',
      effectType: ITEM_EFFECT_TYPE.GOOD_REWARD,
      effect: [{ refId: Currency.heroExperience, number: 20_000 }],
    }),
    randomChest(Item.campaignChest, '行军宝箱', 4, '打开可得求贤令五枚、突破丹一百颗或元宝五十', [
      { refId: Item.commonVoucher, number: 5 },
      { refId: Item.ascensionPill, number: 100 },
      { refId: Currency.diamonds, number: 50 },
    ]),
    item(Item.shardsOf4Stars, '四星武将碎片', 4, '集齐三十片，可得一名四星武将。', {
      tips: '作用于:武将合成',
      type: ITEM_TYPE.HERO_DEBRIS_RANDOM,
      obtainMethod: [eCARD_FUNCTION_TYPE.ZHENGZHAN, eCARD_FUNCTION_TYPE.WUJIANGFUBEN],
    }),
    item(Item.shardsOf5Stars, '五星武将碎片', 5, '集齐五十片，可得一名五星武将。', {
      tips: '作用于:武将合成',
      type: ITEM_TYPE.HERO_DEBRIS_RANDOM,
      obtainMethod: [eCARD_FUNCTION_TYPE.LEITAIPAIMING, eCARD_FUNCTION_TYPE.WUJIANGFUBEN],
    }),
    item(200009, '旧军令', 2, '旧时的军令，一枚可换一枚求贤令。', {
      tips: '作用于:兑换',
      useType: ITEM_USE_TYPE.N_TO_ITEM,
      effect: [{ refId: Item.commonVoucher, number: 1 }],
      sale: [{ refId: Currency.gold, number: 500 }],
    }),
    item(Item.choiceChest, '军需自选箱', 5, '打开可从三种军需中任选一种。', {
      tips: '自选宝箱',
      effectType: ITEM_EFFECT_TYPE.SELE_OPTION,
    }),
    item(Item.rebirthStone, '轮回石', 5, '在转生神坛置换武将所用。', {
      tips: '作用于:转生神坛',
      goto: eCARD_FUNCTION_TYPE.transformation,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
    item(Item.renameCard, '改名卡', 4, '可更改君主之名。', {
      tips: '作用于:君主',
      goto: eCARD_FUNCTION_TYPE.PlayerChangeName,
    }),
    item(Item.guildRenameCard, '联盟改名卡', 4, '可更改联盟之名。', {
      tips: '作用于:联盟',
      goto: eCARD_FUNCTION_TYPE.GuildChangeName,
    }),
  ],

  itemRewardRef: [
    { id: 1, itemRefId: Item.choiceChest, rewardId: Item.rareVoucher, number: 1 },
    { id: 2, itemRefId: Item.choiceChest, rewardId: Item.ascensionPill, number: 150 },
    { id: 3, itemRefId: Item.choiceChest, rewardId: Currency.diamonds, number: 100 },
  ],
} satisfies Tables;
