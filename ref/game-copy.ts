/*
 * Adds descriptions, opening hints and reward icons to the `functionOpenRef` rows of four copies.
 * They leave through `columns`, keyed by `refId`, while the default export holds no tables of its
 * own.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { whenOpen } from './shared/when-open';

const { gold, heroExperience, rideCoins, diamonds, arenaCoins } = Currency;
const { ascensionPill, beastBook, refiningStone, rareVoucher, shardsOf5Stars } = Item;

/** Descriptions of the copies and their possible rewards. */
const copies: [id: eCARD_FUNCTION_TYPE, desc: string, rewardIds: number[]][] = [
  [
    eCARD_FUNCTION_TYPE.DailyCopy,
    '铜钱经验，每日可取',
    [gold, heroExperience, ascensionPill, beastBook, refiningStone],
  ],
  [eCARD_FUNCTION_TYPE.QIANLIDANJI, '一骑绝尘，连过五关', [rideCoins, diamonds, rareVoucher, ascensionPill]],
  [eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN, '敌阵无尽，能走多远', [diamonds, rareVoucher, shardsOf5Stars, gold]],
  [eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN, '六座神位，强者居之', [arenaCoins, gold]],
];

/**
 * The hint comes from `whenOpen` for the same id. The reward ids carry no amounts and are listed
 * by hand, so a new kind of reward in a stage table does not appear here by itself.
 */
export const columns = {
  functionOpenRef: copies.map(([refId, desc, rewardIds]) => ({
    refId,
    desc,
    tips: whenOpen(refId),
    rewardIds,
  })),
};

export default {} satisfies Tables;
