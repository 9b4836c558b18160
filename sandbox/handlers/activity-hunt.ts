import { Currency, Item } from '#app/enum/goods';
import type { Activities } from '../activities';
import { handlers } from '../core/rules';
import { rows } from '../core/tables';
import { packs } from '../events/packs';
import { visit } from '../events/visits';
import { wares } from '../events/wares';
import { HuntBoard } from '../hunt-board';

const { diamonds } = Currency;
const { ascensionPill, goldChest, shardsOf5Stars, rebirthStone, ironEssence } = Item;
const [map, key] = [201550, 280012];
/** The period of a limit. */
const daily = 1;

/** So many of each. */
const goods = (...list: readonly (readonly [refId: number, number: number])[]) =>
  list.map(([refId, number]) => ({ refId, number }));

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
      universeTreasureExchangeRef: wares(rows('universeTreasureExchangeRef').rows),
      huntTreasureGiftRef: packs([
        { refId: 1, name: '每日免费礼包', count: 1, buyType: daily, reward: goods([map, 1], [goldChest, 1]) },
        {
          refId: 2,
          name: '探宝初行礼包',
          goodsId: 'pay_6',
          count: 1,
          reward: goods([diamonds, 60], [map, 3], [ascensionPill, 20]),
        },
        {
          refId: 3,
          name: '探宝精选礼包',
          goodsId: 'pay_30',
          count: 3,
          reward: goods([diamonds, 300], [map, 12], [key, 3]),
        },
        {
          refId: 4,
          name: '寻龙点穴礼包',
          goodsId: 'pay_68',
          count: 3,
          reward: goods([diamonds, 680], [map, 25], [key, 8], [ironEssence, 1]),
        },
        {
          refId: 5,
          name: '乾坤礼包',
          goodsId: 'pay_198',
          count: 2,
          reward: goods([diamonds, 1980], [map, 60], [key, 30], [rebirthStone, 2]),
        },
        {
          refId: 6,
          name: '富甲天下礼包',
          goodsId: 'pay_328',
          reward: goods([diamonds, 3280], [map, 100], [key, 50], [shardsOf5Stars, 20]),
        },
      ]),
    },
  },
};

export default handlers({
  CmdActivityTreasureInfoReqMsg(player, { type, ...request }) {
    const [board, at] = visit(player, request, HuntBoard);
    return { info: board.info(at, type) };
  },

  CmdActivityTreasureStartReqMsg(player, { type, times, ...request }) {
    const [board, at] = visit(player, request, HuntBoard);
    const drawn = board.draw(at, type, times);
    return { ...drawn, info: board.info(at, type), times };
  },
});
