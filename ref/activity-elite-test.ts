/*
 * Adds a button and four tasks with rewards for a test period: logging in on 2 and on 5 days, 15
 * quick fights, and 30 hero draws. Only the type of a goal comes from the shared goals; the
 * targets are set here.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { taskGoals } from './shared/task-goals';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/**
 * Each target also appears as a number in its description, so change both together. The two login
 * tasks share a type and differ only by target.
 */
const thanks = [
  {
    desc: '测试期间登录2天',
    icon: '道具_礼包',
    finishCondition: { type: taskGoals.logInOnDays.type, target: 2 },
    reward: [goods(diamonds, 100), goods(commonVoucher, 5), goods(gold, 100_000)],
  },
  {
    desc: '测试期间快速作战15次',
    icon: '货币_活跃令',
    finishCondition: { type: taskGoals.fightQuickly.type, target: 15 },
    reward: [goods(diamonds, 100), goods(ascensionPill, 200)],
  },
  {
    desc: '测试期间招募武将30次',
    icon: '道具_招贤令',
    finishCondition: { type: taskGoals.drawHeroes.type, target: 30 },
    reward: [goods(rareVoucher, 2), goods(commonVoucher, 10)],
  },
  {
    desc: '测试期间登录5天',
    icon: '活动_排行',
    finishCondition: { type: taskGoals.logInOnDays.type, target: 5 },
    reward: [goods(diamonds, 300), goods(rareVoucher, 3), goods(shardsOf5Stars, 20)],
  },
];

export default {
  functionActOpenRef: [eventButton('JINGYINGCESHI', '勋章', 540)],
  shanceRef: thanks,
} satisfies Tables;
