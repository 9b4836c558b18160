/*
 * Builds the rows of an assistant feature: its levels with their rewards, the tasks that yield
 * advice, and two series of packs, one limited in total and one by day. Tasks and packs are short
 * tuples that the export expands into full rows. Their ids come from list positions, so new
 * entries belong at the end.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { charcoal, drawings, ore } from './shared/lord-goods';
import { goalColumns, type TaskGoal, taskGoals } from './shared/task-goals';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher } = Item;

/**
 * Id of the goods that every task and pack here hands out, in differing amounts.
 */
const advice = 1500023;

const highestLevel = 20;

/**
 * The target is used twice, as the count shown and in the columns of the goal, so the two cannot
 * differ. The number called advice is an amount of those goods, paid in addition to the last
 * entry. The seven tasks add up to 170 advice.
 */
const tasks: [name: string, desc: string, goal: TaskGoal, target: number, advice: number, more: Goods][] = [
  ['开源节流', '领取挂机收益', taskGoals.claimIncome, 3, 20, goods(ore, 100)],
  ['兵贵神速', '完成快速作战', taskGoals.fightQuickly, 2, 20, goods(ore, 100)],
  ['运筹帷幄', '挑战主线关卡', taskGoals.fightStages, 5, 30, goods(ore, 150)],
  ['广纳贤才', '招募武将', taskGoals.drawHeroes, 3, 30, goods(commonVoucher, 1)],
  ['互通有无', '在商店购买', taskGoals.buyInShop, 3, 20, goods(drawings, 2)],
  ['锤炼兵甲', '打造装备', taskGoals.forge, 2, 30, goods(ore, 150)],
  ['同气连枝', '赠送友情点', taskGoals.giveFriendship, 3, 20, goods(charcoal, 3)],
];

/**
 * A price of 0 marks a free pack. The count is read together with the BuyLimit that offers
 * receives.
 */
type Pack = [name: string, yuan: number, count: number, reward: Goods[]];

const packs: Pack[] = [
  ['幕僚初到礼', 0, 1, [goods(ore, 300), goods(diamonds, 100), goods(advice, 100)]],
  ['城主助力礼', 6, 3, [goods(diamonds, 60), goods(advice, 120), goods(ore, 300)]],
  ['锦囊妙计礼', 30, 3, [goods(diamonds, 300), goods(advice, 700), goods(drawings, 15)]],
  ['运筹千里礼', 128, 2, [goods(diamonds, 1280), goods(advice, 3200), goods(rareVoucher, 10)]],
];

/**
 * The paid packs hold more advice than those of the same price above: 180 against 120 for 6 yuan,
 * and 900 against 700 for 30.
 */
const packsOfTheDay: Pack[] = [
  ['每日免费礼', 0, 1, [goods(ore, 50), goods(gold, 20_000), goods(advice, 20)]],
  ['每日助力礼', 6, 1, [goods(diamonds, 60), goods(advice, 180), goods(commonVoucher, 3)]],
  ['每日精进礼', 30, 2, [goods(diamonds, 300), goods(advice, 900), goods(ore, 1500)]],
];

/**
 * Appends the position to the type: the third pack of 3201 becomes 320103. Paid packs get a
 * goodsId made from the price, such as pay_6, and free ones get undefined. The type must match a
 * refId in rechargeRef.
 */
const offers = (type: number, buyType: BuyLimit, rows: readonly Pack[]) =>
  rows.map(([name, yuan, count, reward], index) => ({
    refId: type * 100 + index + 1,
    name,
    goodsId: yuan ? `pay_${yuan}` : undefined,
    price: yuan,
    count,
    buyType,
    reward,
  }));

/**
 * Level 1 is the start, so it needs nothing and gives nothing; without the special case it would
 * grant 0 ore and 1 drawing. Level 5 needs 60 * 4 ** 1.5 = 480 before rounding and gives 400 ore
 * and 5 drawings.
 */
export default {
  compomentAssistLevelRef: numbers(1, highestLevel).map(id => ({
    id,
    needExp: id === 1 ? 0 : rounded(60 * (id - 1) ** 1.5),
    reward: id === 1 ? [] : [goods(ore, 100 * (id - 1)), goods(drawings, id)],
  })),

  taskRef_56: tasks.map(([name, desc, goal, target, points, more], index) => ({
    taskRefId: 56_001 + index,
    type: TaskShowType.LordAssist,
    name,
    desc,
    count: target,
    reward: [goods(advice, points), more],
    ...goalColumns(goal, target),
  })),

  rechargeRef: [
    { refId: 3101, key: RechargeType.LordAssist },
    { refId: 3201, key: RechargeType.LordAssistDayLimit },
  ],
  rechargeTypeRef_3101: offers(3101, BuyLimit.inAll, packs),
  rechargeTypeRef_3201: offers(3201, BuyLimit.daily, packsOfTheDay),
} satisfies Tables;
