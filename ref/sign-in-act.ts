import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { goodsOfPairs } from './shared/goods';

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, campaignChest } = Item;
const { xiShi } = HeroId;

/** Name and gifts of each day, the best gift first. */
const days: readonly [name: string, ...gifts: [refId: number, number: number][]][] = [
  ['招贤令', [rareVoucher, 2], [diamonds, 100], [gold, 50_000]],
  ['元宝', [diamonds, 300], [commonVoucher, 5], [heroExperience, 20_000]],
  ['突破丹', [ascensionPill, 200], [diamonds, 100], [gold, 100_000]],
  ['将魂', [heroSouls, 500], [rareVoucher, 2], [heroExperience, 50_000]],
  ['行军箱', [campaignChest, 5], [diamonds, 200], [gold, 200_000]],
  ['元宝', [diamonds, 600], [ascensionPill, 500], [heroExperience, 100_000]],
  ['西施', [xiShi, 1], [rareVoucher, 5], [diamonds, 300], [gold, 500_000]],
];

export default {
  functionActOpenRef: [eventButton('SIGN_IN_ACT', '签到', 30)],

  signInRef: days.map(([desc, ...gifts], index) => {
    const reward = goodsOfPairs(gifts);
    return { signInRefId: index + 1, desc, bestReward: reward[0], reward };
  }),
} satisfies Tables;
