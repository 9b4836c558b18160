/*
 * Builds an activity's shop from a short list of offers. The list is expanded into table rows
 * behind one opening gift that has no goods id, and the activity serves these rows together with
 * its button settings at the times that the calendar gives.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from '#ref/shared/goods';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { type EventPack, packs } from '#sandbox/events/packs';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, choiceChest } = Item;

/** Name, price, limit and additional goods of each offer. All include three times the usual diamonds. */
const offers: [name: string, yuan: number, count: number, beside: Goods[]][] = [
  ['三倍元宝·初享', 6, 3, [goods(commonVoucher, 3)]],
  ['三倍元宝·小礼', 30, 3, [goods(commonVoucher, 10), goods(goldChest, 5)]],
  ['三倍元宝·中礼', 68, 2, [goods(rareVoucher, 3), goods(ascensionPill, 200)]],
  ['三倍元宝·大礼', 198, 2, [goods(rareVoucher, 10), goods(ascensionPill, 600)]],
  ['三倍元宝·豪礼', 328, 1, [goods(rareVoucher, 18), goods(choiceChest, 15)]],
  ['三倍元宝·至尊', 648, 1, [goods(rareVoucher, 40), goods(choiceChest, 30)]],
];

/**
 * Ids follow the position in the list, so a new offer belongs at the end, or the ids of later ones
 * shift. The first offer gets the id 1110101, `pay_6` and 6 * 30 = 180 diamonds.
 */
const rows: EventPack[] = [
  { refId: 1_110_100, name: '见面薄礼', count: 1, reward: [goods(diamonds, 30), goods(gold, 30_000)] },
  ...offers.map(([name, yuan, count, beside], index) => ({
    refId: 1_110_101 + index,
    name,
    goodsId: `pay_${yuan}`,
    count,
    reward: [goods(diamonds, yuan * 30), ...beside],
  })),
];

export const activities: Activities = {
  tripleTreasure: {
    name: '三倍元宝',
    ...scheduleOf('sanBeiyuanbao'),
    tables: {
      tripleTreasureConfigRef: buttonSettings('sanBeiyuanbao', '活动_元宝'),
      tripleTreasureRechargeActivityRef: packs(rows),
    },
  },
};
