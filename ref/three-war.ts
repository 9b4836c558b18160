/*
 * Turns one list of four side fronts into two sets of rows: menu entries in the default export and
 * opening hints in `columns`. Both read `functionId` from the same entry, so a front added to
 * `fields` appears in both.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { ornamentGoods } from './shared/hero-ornament-goods';
import { whenOpen } from './shared/when-open';

const { gold, diamonds, relicStones } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const { whetstone, casket } = ornamentGoods;
/**
 * A plain goods id that stands beside the named ones in the `goods` lists.
 */
const captures = 1500002;

/** Entries of the side fronts' menu in their order. */
const fields = [
  {
    key: 'shenmoyizhi',
    bgImg: 'front/field-ruins',
    desc: '五门残阵，逢日而开',
    functionId: eCARD_FUNCTION_TYPE.ElementPlane,
    goods: [relicStones, ascensionPill, diamonds, gold],
  },
  {
    key: 'xuzhouzhizhan',
    bgImg: 'front/field-xuzhou',
    desc: '五将一命，层层破敌',
    functionId: eCARD_FUNCTION_TYPE.xuzhouzhizhan,
    goods: [diamonds, rareVoucher, shardsOf5Stars, ascensionPill],
  },
  {
    key: 'yilingzhizhan',
    bgImg: 'front/field-yiling',
    desc: '火烧连营，灵饰尽出',
    functionId: eCARD_FUNCTION_TYPE.yilingzhizhan,
    goods: [casket, whetstone, ornamentGoods.coin, diamonds],
  },
  {
    key: 'qiqinqizong',
    bgImg: 'front/field-south',
    desc: '攻心为上，七擒蛮王',
    functionId: eCARD_FUNCTION_TYPE.qiqinqizong,
    goods: [captures, diamonds, ascensionPill, gold],
  },
];

/**
 * Gives each front's function the text that `whenOpen` derives from its id, so no opening times
 * are written here.
 */
export const columns = {
  functionOpenRef: fields.map(({ functionId }) => ({ refId: functionId, tips: whenOpen(functionId) })),
};

/**
 * `goods` is taken out before the rest is spread, so the row carries `reward` instead. Its entries
 * hold ids without amounts. `order` counts from 1.
 */
export default {
  threeWarMainRef: fields.map(({ goods, ...field }, index) => ({
    order: index + 1,
    ...field,
    reward: goods.map(refId => ({ refId })),
  })),
} satisfies Tables;
