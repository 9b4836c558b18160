/*
 * Sets up the treasure hunt and answers its two requests. The prizes, sites and exchange shop come
 * from the game's tables, while the gift packs are written out here. The sites are wrapped in a
 * `HuntBoard`, which holds the rules for drawing; the handlers find it through `eventTable` and
 * pass the kind of board on to it.
 */
import { Currency, Item } from '#app/enum/goods';
import { goods } from '#ref/shared/goods';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import type { Activities } from '#sandbox/events/activities';
import { shopItems } from '#sandbox/events/event-shop';
import { packs } from '#sandbox/events/packs';
import { eventTable } from '#sandbox/events/running-activities';
import { HuntBoard } from './board';

const { diamonds } = Currency;
const { ascensionPill, goldChest, shardsOf5Stars, rebirthStone, ironEssence } = Item;
const [map, key] = [201550, 280012];
/** Value of `buyType`. */
const daily = 1;

/**
 * The hunt takes 4 days of each 7, from day 2, and the lucky star wheel fills the other 3 from day
 * 6, so a change to one schedule needs a change to the other. In the paid packs, the diamonds are
 * ten times the number in `goodsId`: `pay_6` gives 60 and `pay_198` gives 1980. The free pack has
 * no `goodsId`, and the last pack has no `count`.
 */
export const activities: Activities = {
  universeTreasure: {
    name: '乾坤探宝',
    days: 4,
    every: 7,
    from: 2,
    tables: {
      universeTreasureConfigRef: rows('universeTreasureConfigRef').rows,
      universeTreasureRewardRef: rows('universeTreasureRewardRef').rows,
      universeTreasureSiteRef: new HuntBoard(rows('universeTreasureSiteRef').rows),
      universeTreasureExchangeRef: shopItems(rows('universeTreasureExchangeRef').rows),
      huntTreasureGiftRef: packs([
        {
          refId: 1,
          name: '每日免费礼包',
          count: 1,
          buyType: daily,
          reward: [goods(map, 1), goods(goldChest, 1)],
        },
        {
          refId: 2,
          name: '探宝初行礼包',
          goodsId: 'pay_6',
          count: 1,
          reward: [goods(diamonds, 60), goods(map, 3), goods(ascensionPill, 20)],
        },
        {
          refId: 3,
          name: '探宝精选礼包',
          goodsId: 'pay_30',
          count: 3,
          reward: [goods(diamonds, 300), goods(map, 12), goods(key, 3)],
        },
        {
          refId: 4,
          name: '寻龙点穴礼包',
          goodsId: 'pay_68',
          count: 3,
          reward: [goods(diamonds, 680), goods(map, 25), goods(key, 8), goods(ironEssence, 1)],
        },
        {
          refId: 5,
          name: '乾坤礼包',
          goodsId: 'pay_198',
          count: 2,
          reward: [goods(diamonds, 1980), goods(map, 60), goods(key, 30), goods(rebirthStone, 2)],
        },
        {
          refId: 6,
          name: '富甲天下礼包',
          goodsId: 'pay_328',
          reward: [goods(diamonds, 3280), goods(map, 100), goods(key, 50), goods(shardsOf5Stars, 20)],
        },
      ]),
    },
  },
};

export default handlers({
  CmdActivityTreasureInfoReqMsg(player, { type, ...request }) {
    const [board, context] = eventTable(player, request, HuntBoard);
    return { info: board.info(context, type) };
  },

  // The info is read after the draw, so it already includes the new prizes and the draws used.
  // `drawn` adds the reward and the position of the last prize to the reply.
  CmdActivityTreasureStartReqMsg(player, { type, times, ...request }) {
    const [board, context] = eventTable(player, request, HuntBoard);
    const drawn = board.draw(context, type, times);
    return { ...drawn, info: board.info(context, type), times };
  },
});
