/*
 * Describes the draw for battle horses: its price, its prizes with their chances, and the rewards
 * for numbers of draws. Each prize gets a `classRefId` from its place in `prizes`, and `poolRef`
 * (chances) and `poolItemRef` (contents) are both made from that list, so the id always joins the
 * right pair. Moving a prize therefore changes its id, and a hundredth prize would run into the
 * next pool's range.
 */
import { Currency } from '#app/enum/goods';
import { ePOOL_PRICE, racecoursePoolId } from '#app/enum/summon';
import type { Tables } from '#app/ref/ref-rows';
import { horseGoods } from './shared/battle-horse-goods';

const { fodder, grain, lasso, teaching, fragments, spirit } = horseGoods;

const horse = (refId: number) => ({ refId, number: 1 });

/** Prizes of a draw, the best first, with their chances in thousandths. */
const prizes = [
  { goods: [horse(2500001), horse(2500004)], weight: 5, guarantee: 100 },
  { goods: [horse(2500002)], weight: 12 },
  { goods: [horse(2500005)], weight: 13 },
  { goods: [{ refId: teaching, number: 1 }], weight: 5 },
  { goods: [horse(2500003)], weight: 25 },
  { goods: [horse(2500006)], weight: 25 },
  { goods: [horse(2500007)], weight: 25 },
  { goods: [horse(2500008)], weight: 70 },
  { goods: [horse(2500009)], weight: 70 },
  { goods: [horse(2500010)], weight: 70 },
  { goods: [{ refId: fragments, number: 2 }], weight: 80 },
  { goods: [{ refId: grain, number: 5 }], weight: 250 },
  { goods: [{ refId: fodder, number: 200 }], weight: 350 },
].map((prize, index) => ({ ...prize, classRefId: racecoursePoolId * 100 + index + 1 }));

/**
 * The weights add up to 1000, so raising one means lowering another if they are to stay
 * thousandths. Only the first prize has a `guarantee`; for the others the spread of undefined adds
 * no column at all. Ten draws at once cost 1800 instead of 2000.
 */
export default {
  poolInfoRef: [
    {
      refId: racecoursePoolId,
      type: ePOOL_PRICE.ACTIVITY,
      sort: 1,
      freeCount: 1,
      callVoucher: [{ refId: lasso, number: 1 }],
      oncePrice: [{ refId: Currency.diamonds, number: 200 }],
      tenPrice: [{ refId: Currency.diamonds, number: 1800 }],
    },
  ],

  poolRef: prizes.map(({ classRefId, weight, guarantee }) => ({
    poolRefId: racecoursePoolId,
    classRefId,
    weight,
    ...(guarantee && { guarantee }),
  })),

  poolItemRef: prizes.map(({ classRefId, goods }) => ({ classRefId, itemRefId: goods })),

  poolConfigRef: [
    { key: 'battleHorseDayDrowMax', value: 200 },
    {
      key: 'battleHorseBoxReward',
      value: {
        10: [
          { refId: fodder, number: 300 },
          { refId: grain, number: 10 },
        ],
        30: [
          { refId: spirit, number: 2 },
          { refId: grain, number: 20 },
        ],
        60: [
          { refId: spirit, number: 3 },
          { refId: fragments, number: 5 },
        ],
        100: [
          { refId: spirit, number: 5 },
          { refId: teaching, number: 1 },
        ],
      },
    },
  ],
} satisfies Tables;
