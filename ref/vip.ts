/*
 * Builds the VIP level table, in which a level is simply the index into the list of payment
 * totals, from 0 to 15. Formulas derive each level's gift, prices and daily goods, and amountsAt
 * collects its privileges, once for the effects and once for the description. The names of all
 * privileges are exported too, including those that no VIP level grants.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { allPrivileges } from './shared/all-privileges';
import { serviceButton } from './shared/event-button';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  experienceChest,
  rebirthStone,
  ironEssence,
  shardsOf5Stars,
} = Item;

/** Total payments in yuan for each VIP level. */
const yuan = [0, 6, 30, 98, 200, 500, 1000, 2000, 3500, 5000, 7500, 10_000, 15_000, 20_000, 30_000, 50_000];

/** Privileges of a VIP level. */
const amountsAt = (level: number) =>
  allPrivileges.flatMap(([, { type, atVip, line }]) => {
    // Privileges without atVip count as 0 and are dropped below, so a level lists just what it
    // really grants.
    const number = atVip?.(level) ?? 0;
    // The text is optional: an undefined line stays in the effects but is skipped when the
    // description is joined.
    return number > 0 ? [{ type, number, line: line?.(number) }] : [];
  });

/** Price of a level's gift, about a third of its value. The first one is free. */
const priceAt = (level: number) => (level ? 40 * level * (level + 2) : 0);

/** Included in every third gift. */
const discountCard = 200378;

/**
 * Level 3 gives 20 common vouchers and level 4 switches to 8 rare ones. Levels 2, 5, 8, 11 and 14
 * get the discount card in place of experience chests.
 */
function giftAt(level: number): Goods[] {
  return [
    level < 4 ? goods(commonVoucher, 5 + 5 * level) : goods(rareVoucher, 2 * level),
    goods(ascensionPill, 50 * (level + 1)),
    level % 3 === 2 ? goods(discountCard, 1) : goods(experienceChest, 5 * (level + 1)),
    goods(gold, 100_000 * (level + 1)),
  ];
}

/**
 * Scores are ten per yuan, so level 3 at 98 yuan needs 980. The displayed gift price is three
 * times the real one: level 1 shows 360 and costs 120. Level 0 has a real price of 0, and the
 * fallback shows 100 there instead of 0.
 */
export default {
  systemEffectRef: allPrivileges.map(([key, { type, name, isRatio }]) => ({ type, key, name, isRatio })),

  vipLevelRef: yuan.map((paid, id) => ({
    id,
    name: `VIP${id}`,
    vipScore: paid * 10,
    effect: amountsAt(id).map(({ type, number }) => ({ type, number })),
    vipGiftReward: giftAt(id),
    vipGiftPrice: `${diamonds}_0_${3 * priceAt(id) || 100}`,
    vipGiftRealPrice: [goods(diamonds, priceAt(id))],
    dec: amountsAt(id)
      .flatMap(({ line }) => line ?? [])
      .join('<br/>'),
    // Daily goods of the lifetime card.
    privilegeCardReward: { 1: [goods(diamonds, 10 * (id + 1)), goods(gold, 20_000 * (id + 1))] },
  })),

  functionActOpenRef: [serviceButton('SVIP', '贵宾', 905), serviceButton('Extra_SVIP', '尊享客服', 906)],

  customerServiceConfigRef: [{ key: 'svipRechargeLimit', value: 20_000 }],

  extraVipServiceConfigRef: [
    { key: 'svipRechargeLimit', value: 2000 },
    { key: 'svipCharacterDayLimit', value: 15 },
    {
      key: 'showReward',
      value: [
        goods(diamonds, 500),
        goods(rareVoucher, 5),
        goods(ascensionPill, 300),
        goods(experienceChest, 20),
        goods(gold, 1_000_000),
        goods(rebirthStone, 5),
        goods(ironEssence, 2),
        goods(shardsOf5Stars, 50),
      ],
    },
    { key: 'dailyRewardBigChannel', value: ['neiwang'] },
    { key: 'dailyReward', value: [goods(diamonds, 50), goods(commonVoucher, 2), goods(gold, 50_000)] },
  ],
} satisfies Tables;
