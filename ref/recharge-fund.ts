import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { stagesInChapter } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { lastingButton } from './shared/event-button';
import { goods } from './shared/goods';

type FundRow = RefRow<'rechargeTypeRef_503'>;

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** Factor between the diamonds of a fund and those that its price would buy. */
const yieldOf = 5;

interface Fund {
  type: number;
  /** Price in yuan. A product with this price must exist. */
  price: number;
  /** Progress required for each step. */
  steps: readonly number[];
  /** Additional goods of a step, from 1. */
  besides: (step: number) => Goods;
}

/** The rows of a fund: the purchase, and its steps with increasing rewards. */
function fund({ type, price, steps, besides }: Fund): FundRow[] {
  const shares = steps.reduce((sum, _step, index) => sum + index + 4, 0);
  return [
    { refId: type * 1000, goodsId: `pay_${price}`, count: 1, reward: [] },
    ...steps.map((number, index) => ({
      refId: type * 1000 + index + 1,
      round: 1,
      number,
      count: 1,
      reward: [goods(diamonds, rounded((price * 10 * yieldOf * (index + 4)) / shares)), besides(index + 1)],
    })),
  ];
}

/** A fund for a month of logins, with better rewards at the end of each week. */
const days: FundRow[] = [
  { refId: 503_000, goodsId: 'pay_68', count: 1, reward: [] },
  ...numbers(1, 30).map(day => ({
    refId: 503_000 + day,
    round: 1,
    number: day,
    count: 1,
    reward: [
      day % 7 === 0
        ? goods(shardsOf5Stars, 10 + day)
        : [
            goods(diamonds, 120 + 4 * day),
            goods(commonVoucher, 3),
            goods(ascensionPill, 60 + 4 * day),
            goods(diamonds, 150 + 4 * day),
            goods(rareVoucher, 2),
            goods(gold, 100_000 + 10_000 * day),
          ][(day - 1) % 7],
    ],
  })),
];

export default {
  rechargeRef: [
    { refId: 501, key: RechargeType.FundLevel },
    { refId: 502, key: RechargeType.FundClimbTower },
    { refId: 503, key: RechargeType.FundLogin },
    { refId: 504, key: RechargeType.FundMainStage },
    { refId: 505, key: RechargeType.leitaijijin },
    { refId: 506, key: RechargeType.qianlijijin },
  ],

  rechargeTypeRef_501: fund({
    type: 501,
    price: 98,
    steps: [10, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80],
    besides: step => goods(heroExperience, 50_000 * step),
  }),
  rechargeTypeRef_502: fund({
    type: 502,
    price: 98,
    steps: numbers(1, 10).map(step => step * 20),
    besides: step => goods(ascensionPill, 50 + 25 * step),
  }),
  rechargeTypeRef_503: days,
  rechargeTypeRef_504: fund({
    type: 504,
    price: 128,
    steps: numbers(1, 12).map(chapter => chapter * stagesInChapter),
    besides: step => goods(gold, 100_000 * step),
  }),
  rechargeTypeRef_505: fund({
    type: 505,
    price: 68,
    steps: [5, 15, 30, 50, 80, 120, 160, 200, 250, 300],
    besides: step => goods(commonVoucher, 2 + step),
  }),
  rechargeTypeRef_506: fund({
    type: 506,
    price: 68,
    steps: [5, 15, 30, 50, 75, 100, 150, 200, 250, 300],
    besides: step => goods(rareVoucher, 1 + Math.floor(step / 2)),
  }),

  functionActOpenRef: [lastingButton('RECHARGE_FUND', '基金', 4)],
} satisfies Tables;
