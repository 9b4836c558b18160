import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { asks, type Deed, deeds } from '#ref/shared/deeds';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import type { EventTask } from '#sandbox/events/aims';
import { soulFire } from './soul-fire';

const { banner, jade, fire } = soulGoods;
const {
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf5Stars,
  choiceChest,
  refiningStone,
  luckyCharm,
} = Item;

const callSouls: Deed = { type: 'soulsCalled', way: eCARD_FUNCTION_TYPE.soulRecruit };

const task = (taskRefId: number, name: string, deed: Deed, target: number, ...goods: GoodsPair[]) => ({
  taskRefId,
  sort: taskRefId,
  name,
  count: target,
  ...asks(deed, target),
  reward: goodsOfPairs(goods),
});

/** Most of them fill the boxes. */
export const dailyTasks: readonly EventTask[] = [
  task(101, '登录游戏', deeds.comeEveryDay, 1, [fire, 20], [banner, 1]),
  task(102, '快速作战2次', deeds.fightQuickly, 2, [fire, 20], [goldChest, 2]),
  task(103, '挑战竞技场3次', deeds.fightInArena, 3, [fire, 20], [jade, 10]),
  task(104, '挑战副本2次', deeds.fightInCopies, 2, [fire, 20], [ascensionPill, 20]),
  task(105, '招募武将10次', deeds.drawHeroes, 10, [fire, 20], [jade, 10]),
  task(106, '招募魂将5次', callSouls, 5, [banner, 1], [jade, 20]),
];

/** The boxes stand at equal distances on the bar. */
export const boxes: readonly EventTask[] = [
  [goods(goldChest, 5), goods(jade, 30)],
  [goods(banner, 3), goods(campaignChest, 5)],
  [goods(rareVoucher, 5), goods(jade, 80)],
  [goods(banner, 5), goods(luckyCharm, 3)],
  [goods(banner, 10), goods(shardsOf5Stars, 20)],
].map((reward, index) => {
  const target = (index + 1) * 120;
  return {
    taskRefId: index + 1,
    name: `积分达到${target}`,
    count: target,
    finishCondition: { type: soulFire.type, target },
    reward,
  };
});

/** Each opens the pack of its number, and brings something by itself. */
export const giftTasks: readonly EventTask[] = [
  task(201, '累计登录2天', deeds.comeEveryDay, 2, [banner, 2]),
  task(202, '招募魂将20次', callSouls, 20, [jade, 60]),
  task(203, '招募魂将60次', callSouls, 60, [choiceChest, 3]),
  task(204, '累计登录5天', deeds.comeEveryDay, 5, [banner, 5]),
  task(205, '招募魂将120次', callSouls, 120, [refiningStone, 100]),
];

/** What lets a player choose among the treasures. */
export const wishes: readonly Omit<EventTask, 'reward'>[] = [
  task(1, '招募魂将10次', callSouls, 10),
  task(2, '累计登录3天', deeds.comeEveryDay, 3),
  task(3, '招募魂将30次', callSouls, 30),
  task(4, '招募武将50次', deeds.drawHeroes, 50),
  task(5, '招募魂将60次', callSouls, 60),
  task(6, '累计充值68元', deeds.recharge, 680),
  task(7, '招募魂将100次', callSouls, 100),
];

/** The treasure, and the number of its wish; none for those that are open to everybody. */
const treasureRows: readonly [refId: number, number: number, wish?: number][] = [
  [choiceChest, 3],
  [Currency.diamonds, 500],
  [rareVoucher, 5, 1],
  [refiningStone, 100, 2],
  [banner, 8, 3],
  [luckyCharm, 5, 4],
  [shardsOf5Stars, 25, 5],
  [banner, 15, 6],
  [900402, 50, 7],
];

export const treasures = treasureRows.map(([refId, number, wish], index) => ({
  refId: index + 1,
  taskRefId: wish,
  desc: wishes.find(({ taskRefId }) => taskRefId === wish)?.name ?? '人人可选',
  reward: [goods(refId, number)],
}));
