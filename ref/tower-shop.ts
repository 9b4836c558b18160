/*
 * Defines the two shops of the trial tower, one for tokens and one for star stones. Many wares
 * stay locked until the player has enough stars, which links the shops to progress in the tower.
 * `shop` turns each list into a label and wares, and the export gathers these into two tables in
 * the same order.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { shards } from './shared/hero-shards';
import { trialGoods } from './shared/tower-goods';
import { daily, inAll, monthly, reduced, shop, weekly } from './shared/wares';

const {
  goldChest,
  experienceChest,
  shardsOf5Stars,
  commonVoucher,
  rareVoucher,
  ascensionPill,
  rebirthStone,
  ironEssence,
  titleStone,
} = Item;

/** Unlocks an item at a number of stars in the trial tower. */
const fromStars = (stars: number) => ({ parameter: `${stars}` });

/**
 * Currency of the first shop. The second uses it once: its 突破丹 overrides the shop's own currency
 * with a price of 500 tokens.
 */
const currency = trialGoods.tokens;
/**
 * Spread into both shops, so they share one refresh time.
 */
const weeklyShop = { refreshParam: { week: 1, hour: 0 } };

/**
 * After name, goods, amount and price come the extras: limits, discounts and star gates.
 * `shards(…)` fills the opening entries for a hero's fragments. The highest gate is 200 stars,
 * within the 240 that eighty floors with three stars can give.
 */
const shops = [
  shop({ id: 410, key: 'trialTower1', name: '试炼兑换', currency, ...weeklyShop }, [
    ['求贤令', commonVoucher, 5, 300, weekly(5)],
    ['突破丹', ascensionPill, 50, 240, weekly(10)],
    ['铜钱', Currency.gold, 100_000, 200, daily(3)],
    ['经验匣', experienceChest, 3, 180, weekly(10)],
    ['铜钱箱', goldChest, 3, 180, weekly(10)],
    ['招贤令', rareVoucher, 1, 900, reduced(80), weekly(5), fromStars(15)],
    ['五星武将碎片', shardsOf5Stars, 10, 1500, weekly(3), fromStars(30)],
    ['称号石', titleStone, 5, 480, weekly(5), fromStars(45)],
    ['轮回石', rebirthStone, 1, 1600, weekly(2), fromStars(60)],
    ['玄铁之精', ironEssence, 1, 1900, reduced(75), weekly(2), fromStars(90)],
    [...shards('孙尚香'), 10, 2400, monthly(5), fromStars(120)],
    [...shards('赵云'), 10, 2400, monthly(5), fromStars(150)],
  ]),
  shop({ id: 411, key: 'trialTower2', name: '星辉兑换', currency: trialGoods.starStones, ...weeklyShop }, [
    ['招贤令', rareVoucher, 2, 12, weekly(5)],
    ['五星武将碎片', shardsOf5Stars, 10, 10, weekly(3)],
    ['突破丹', ascensionPill, 100, 500, weekly(5), { price: [{ refId: currency, number: 500 }] }],
    [...shards('关羽'), 30, 60, inAll(2), fromStars(60)],
    [...shards('吕布'), 30, 80, inAll(2), fromStars(120)],
    ['玄铁之精', ironEssence, 5, 70, inAll(3), fromStars(150)],
    [...shards('项羽'), 30, 120, inAll(2), fromStars(200)],
  ]),
];

export default {
  shopLabelRef: shops.map(({ label }) => label),
  shopRef: shops.flatMap(({ wares }) => wares),
} satisfies Tables;
