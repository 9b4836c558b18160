/*
 * Holds what the towers have in common: daily sweeps as privileges, the rising prices of bought
 * sweeps, the two currencies of the trial tower and the help texts. `privileges` is exported apart
 * from the tables, since its entries are rules by level rather than rows.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { bySweepCard, type Privilege, type Privileges } from './shared/privilege';
import { trialGoods } from './shared/tower-goods';

const trialTower = eCARD_FUNCTION_TYPE.SHI_LIAN_TA;

const freeSweeps = (type: number, name: string): Privilege => ({
  type,
  name: `${name}免费扫荡`,
  // Two sweeps at level 0 and one more for every five levels: 3 at level 5, 4 at level 10.
  atVip: level => 2 + Math.floor(level / 5),
  byCard: bySweepCard(1),
});
const boughtSweeps = (type: number, name: string): Privilege => ({
  type,
  name: `${name}扫荡购买`,
  // Grows faster than the free count: 3 at level 2 and 7 at level 10.
  atVip: level => 2 + Math.floor(level / 2),
  line: times => `${name}每日可购买${times}次扫荡`,
});

/**
 * The six camp towers have a single pair of entries, in line with the help text, which says that
 * they share their daily sweeps.
 */
export const privileges = {
  climbTowerFreeCount: freeSweeps(2201, '通天塔'),
  climbTowerBuyCount: boughtSweeps(2202, '通天塔'),
  trialTowerFreeCount: freeSweeps(2203, '试炼塔'),
  trialTowerBuyCount: boughtSweeps(2204, '试炼塔'),
  campTowerFreeCount: freeSweeps(14101, '阵营塔'),
  campTowerBuyCount: boughtSweeps(14102, '阵营塔'),
} satisfies Privileges;

/**
 * Each further purchase costs half the first price more. From 40 the prices run 40, 60, 80 up to
 * 420 for the twentieth; from 60 they end at 630. Ids join type and time, so the rows of two types
 * don't collide.
 */
const prices = (type: eActivityCopyPrice, first: number) =>
  numbers(1, 20).map(time => ({
    refId: type * 1000 + time,
    type,
    time,
    cost: [{ refId: Currency.diamonds, number: first + (first / 2) * (time - 1) }],
  }));

const lines = (...texts: string[]): string => texts.join('<br/>');

export default {
  gamePriceRef: [...prices(eActivityCopyPrice.CLIMB, 40), ...prices(eActivityCopyPrice.CAMP_TOWER, 60)],

  itemRef_2: [
    item(trialGoods.tokens, '试炼令', 4, '闯过试炼塔者得之，可在塔中商城换取珍物。', {
      tips: '作用于:试炼塔商城',
      goto: trialTower,
      obtainMethod: [trialTower],
    }),
    item(trialGoods.starStones, '星陨石', 5, '坠入塔中的星辰，唯塔中商城识其价。', {
      tips: '作用于:试炼塔商城',
      goto: trialTower,
      obtainMethod: [trialTower],
    }),
  ],

  systemDescRef: [
    {
      key: 'tongtiantashuoming',
      desc: lines(
        '通天塔共二百层，每层皆有守军，胜者方可更上一层。',
        '首次通关一层，可得首通奖励；每五层另有层数奖励。',
        '已通关的楼层可以扫荡，每日有免费次数，也可用元宝购买。',
      ),
    },
    {
      key: 'shiliantashuoming',
      desc: lines(
        '试炼塔每层有三颗星，达成一项条件即得一星，可以重复挑战来补齐。',
        '总星数可以领取历程奖励，也能解锁商城中的货物。',
        '已通关的楼层可以扫荡，每日有免费次数，也可用元宝购买。',
      ),
    },
    {
      key: 'zhenyingta',
      desc: lines(
        '六座营塔各有开启之日，周日全部开启。',
        '只有本阵营的武将可以入塔。',
        '六座营塔共用每日的扫荡次数。',
      ),
    },
  ],
} satisfies Tables;
