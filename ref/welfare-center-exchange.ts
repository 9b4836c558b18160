/*
 * Creates one exchange shop for each entry of the exported list, together with the token that
 * serves as its currency. Every shop sells shards of its own heroes followed by the same five
 * general goods. The order of the list matters beyond this module, since the welfare tasks pick
 * the token of their shop by position.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { exchangeActType } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';
import { shards } from './shared/hero-shards';
import { heroNamed } from './shared/hero-team';
import { monthly, shop, weekly } from './shared/wares';

const { rareVoucher, ascensionPill, rebirthStone, ironEssence, shardsOf5Stars } = Item;

/** The exchange shops in rotation order, with their currencies and heroes. */
export const exchanges = [
  {
    id: exchangeActType.exchangeHebei,
    key: 'exchangeHebei',
    name: '河北庭柱',
    token: { refId: 201350, name: '河北令' },
    heroes: ['赵云', '张飞', '张角', '甄宓'],
  },
  {
    id: exchangeActType.exchangeYuyan,
    key: 'exchangeYuyan',
    name: '玉颜娇媚',
    token: { refId: 201351, name: '玉颜令' },
    heroes: ['貂蝉', '大乔', '虞姬', '西施'],
  },
  {
    id: exchangeActType.exchangeWuzi,
    key: 'exchangeWuzi',
    name: '五子良将',
    token: { refId: 201352, name: '良将令' },
    heroes: ['张辽', '乐进', '典韦', '司马懿'],
  },
  {
    id: exchangeActType.exchangeYonguan,
    key: 'exchangeYonguan',
    name: '勇冠三军',
    token: { refId: 201353, name: '冠军令' },
    heroes: ['关羽', '吕布', '项羽', '白起'],
  },
];

const shops = exchanges.map(({ id, key, name, token, heroes: offered }) =>
  shop({ id, key, name, currency: token.refId }, [
    ...offered.map(hero => {
      // Heroes that start with five stars cost more than twice as much as the others.
      const price = heroNamed(hero).initialStar === 5 ? 20 : 8;
      // The hero's shards supply the leading columns, followed by amount, price and limit as in
      // the rows below. At 20 tokens for 10 shards, 50 shards cost 100 tokens. The const assertion
      // keeps the row a tuple, where a plain array would lose its column types.
      return [...shards(hero), 10, price, weekly(5)] as const;
    }),
    ['五星武将碎片', shardsOf5Stars, 5, 8, weekly(10)],
    ['招贤令', rareVoucher, 1, 6, weekly(10)],
    ['轮回石', rebirthStone, 1, 10, monthly(5)],
    ['玄铁之精', ironEssence, 1, 8, weekly(5)],
    ['突破丹', ascensionPill, 10, 1, weekly(50)],
  ]),
);

/**
 * Four heroes and five goods make nine wares, but the preview takes the first eight, so the ware
 * listed last is left out. Place anything that should be previewed before it.
 */
export default {
  shopLabelRef: shops.map(({ label }) => label),
  shopRef: shops.flatMap(({ wares }) => wares),

  shopConfigRef: [
    { key: 'exchageShopPeriod', value: 7 },
    { key: 'exchageShopOrder', value: exchanges.map(({ id }) => id) },
    {
      key: 'exchageShowRewardItem',
      value: Object.fromEntries(
        shops.map(({ label, wares }) => [label.id, wares.slice(0, 8).flatMap(({ item }) => item)]),
      ),
    },
  ],

  itemRef_2: exchanges.map(({ name, token }) =>
    item(token.refId, token.name, 5, `福利中心豪礼任务所得，可在${name}换取武将。`, {
      tips: `作用于:${name}`,
      goto: eCARD_FUNCTION_TYPE.YUEQIANDAO,
      obtainMethod: [eCARD_FUNCTION_TYPE.YUEQIANDAO],
    }),
  ),
} satisfies Tables;
