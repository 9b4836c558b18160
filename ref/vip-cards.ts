/*
 * Turns one list of privilege cards into rows for the sale, payment and privilege tables. The list
 * holds names, prices and goods, while a card's effects come from allPrivileges, where givenBy
 * looks them up by card id. The filtered list onSale feeds both the sale rows and the privilege
 * rows, so the two tables cover the same cards. The constants are evaluated from top to bottom
 * when the module loads, so the lookup has to be defined before the filter that calls it.
 */
import { Currency, Item, PLAYER_RES } from '#app/enum/goods';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods, SystemEffect } from '#app/ref/row-shapes';
import { allPrivileges } from './shared/all-privileges';
import { lastingButton } from './shared/event-button';
import { goods } from './shared/goods';
import type { Privilege } from './shared/privilege';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  beastPill,
  beastBook,
  refiningStone,
  luckyCharm,
} = Item;

/**
 * A card as entered by hand, before prices become product keys and diamonds.
 */
interface Card {
  /**
   * Serves as refId in both tables and as the key into byCard, so two cards must not share an id.
   */
  id: PrivilegeType;
  name: string;
  /** Price and original price in yuan. */
  price: readonly [number, number];
  /** Player level from which the card is useful. */
  level?: number;
  /** Goods that the player gets at once, in addition to the diamonds for the price. */
  reward: Goods[];
  /**
   * Columns spread last into the sale row, so they replace computed ones such as goodsId or desc.
   * Setting this also keeps a card on sale when no privilege names it.
   */
  more?: Partial<RefRow<'rechargeTypeRef_801'>>;
}

/** The only card that can't be paid with vouchers. */
const lifetimePrice = 98;
/**
 * Gives card_9800. The card row and the payment channel have to use the same key, which is why
 * both read this constant.
 */
const lifetimeKey = `card_${lifetimePrice * 100}`;

/**
 * The order here is the row order in both tables. An entry without `more` disappears from sale
 * unless some privilege lists its id in byCard. The chain function can be called here because
 * function declarations are hoisted.
 */
const cards: Card[] = [
  {
    id: PrivilegeType.ZhiZunZhongShenKa,
    name: '至尊终身卡',
    price: [lifetimePrice, 328],
    reward: [goods(rareVoucher, 10), goods(ascensionPill, 300)],
    more: {
      goodsId: lifetimeKey,
      dayReward: [
        goods(diamonds, 100),
        goods(commonVoucher, 1),
        goods(ascensionPill, 30),
        goods(experienceChest, 2),
      ],
    },
  },
  {
    id: PrivilegeType.TianXuanTeQuan,
    name: '天选特权',
    price: [30, 98],
    reward: [goods(commonVoucher, 10), goods(experienceChest, 10)],
    more: { days: 30, dayReward: [goods(diamonds, 60), goods(experienceChest, 3), goods(goldChest, 1)] },
  },
  ...chain(PrivilegeType.SaoDangTeQuan, '扫荡特权', [30, 68, 128]),
  ...chain(PrivilegeType.GuaJiTeQuan, '挂机特权', [30, 68, 98, 128, 198]),
  {
    id: PrivilegeType.WuXianZhaoHuan,
    name: '无限召唤',
    price: [128, 388],
    reward: [goods(rareVoucher, 10)],
    more: { dayReward: [goods(commonVoucher, 5), goods(rareVoucher, 1)] },
  },
  {
    id: PrivilegeType.Ore,
    name: '矿脉特权',
    price: [68, 198],
    level: 39,
    reward: [goods(gold, 1_000_000), goods(goldChest, 20)],
  },
  {
    id: PrivilegeType.ElementPlan,
    name: '神魔特权',
    price: [68, 198],
    level: 42,
    reward: [goods(ascensionPill, 500), goods(commonVoucher, 20)],
  },
  {
    id: PrivilegeType.Silk,
    name: '丝绸特权',
    price: [68, 198],
    level: 41,
    reward: [goods(gold, 1_000_000), goods(commonVoucher, 20)],
    more: { desc: '驼铃不歇。<ul/>运输恢复缩短20%<li/>低品升阶免费<li/>' },
  },
  {
    id: PrivilegeType.SKYBOOK,
    name: '奇策特权',
    price: [68, 198],
    level: 37,
    reward: [goods(200_427, 20), goods(gold, 500_000)],
    more: { desc: '谋者先行。<ul/>永久开启特权鉴析孔位<li/>可多鉴析一份残章<li/>' },
  },
  {
    id: PrivilegeType.Level,
    name: '冲级特权',
    price: [30, 98],
    reward: [goods(experienceChest, 50)],
  },
  {
    id: PrivilegeType.Godbeast,
    name: '神兽特权',
    price: [68, 198],
    level: 22,
    reward: [goods(beastPill, 100), goods(beastBook, 30)],
    more: { dayReward: [goods(beastPill, 10), goods(beastBook, 3)] },
  },
  {
    id: PrivilegeType.Refine,
    name: '精炼特权',
    price: [68, 198],
    level: 50,
    reward: [goods(refiningStone, 100), goods(luckyCharm, 5)],
    more: { dayReward: [goods(refiningStone, 10), goods(luckyCharm, 1)] },
  },
];

/** Cards that have to be bought one after the other, with their prices. */
function chain(first: PrivilegeType, name: string, prices: readonly number[]): Card[] {
  // Each step's id is 100 above the previous one, and privilegeRef relies on that distance to find
  // the card to buy first. For the prices 30, 68 and 128 the original prices are 90, 204 and 384,
  // and the third step gives 30 chests and 300 pills.
  return prices.map((price, index) => ({
    id: first + 100 * index,
    name,
    price: [price, 3 * price],
    reward: [goods(experienceChest, 10 * (index + 1)), goods(ascensionPill, 100 * (index + 1))],
  }));
}

// ---- Privileges of the cards

const givenBy = (id: PrivilegeType) =>
  allPrivileges.flatMap(([, privilege]) => {
    // A card that is missing from byCard, or listed with 0, yields nothing. Otherwise the
    // privilege is copied with this card's number, so the shared entry stays unchanged.
    const number = privilege.byCard?.[id];
    return number ? [{ ...privilege, number }] : [];
  });

/**
 * Ratios are stored in ten-thousandths, so 2500 reads as +25%, while other numbers are printed as
 * they are.
 */
const lineOf = ({ name, isRatio, number }: Privilege & SystemEffect) =>
  `${name} +${isRatio ? `${number / 100}%` : number}`;

/** Cards without any privilege or goods aren't sold. */
const onSale = cards.filter(({ id, more }) => more || givenBy(id).length);

/**
 * A price of 30 yuan becomes the product pay_30 and puts 300 diamonds ahead of the card's own
 * goods. The spread of `more` has to stay last, or the lifetime card would keep pay_98 instead of
 * its own key. The predecessor is searched among the cards on sale, so the first step of a chain,
 * or one whose predecessor was filtered out, gets undefined.
 */
export default {
  functionActOpenRef: [lastingButton('Privilege', '特权', 3)],

  rechargeRef: [{ refId: 801, key: RechargeType.Privilege }],

  payChannelRef: [
    {
      id: 8001,
      key: lifetimeKey,
      price: lifetimePrice * 100,
      isInFen: true,
      vipExp: lifetimePrice * 10,
    },
  ],

  rechargeTypeRef_801: onSale.map(({ id, name, price: [price, originalPrice], level, reward, more }) => ({
    refId: id,
    name,
    goodsId: `pay_${price}`,
    count: 1,
    originalPrice,
    reward: [goods(diamonds, price * 10), ...reward],
    condition: level ? [{ type: 'res', subType: PLAYER_RES.LEVEL, value: level }] : undefined,
    desc: `<ul/>${givenBy(id).map(lineOf).join('<li/>')}`,
    ...more,
  })),

  privilegeRef: onSale.map(({ id, name }) => ({
    refId: id,
    name,
    preRefId: onSale.find(card => card.id === id - 100)?.id,
    effect: givenBy(id).map(({ type, number }) => ({ type, number })),
  })),
} satisfies Tables;
