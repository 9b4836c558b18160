import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { chapters, stagesInChapter } from './shared/chapters';
import { asks, type Deed, deeds } from './shared/deeds';
import { goods } from './shared/goods';

const { gold, diamonds, heroExperience, activityPoints } = Currency;
const { commonVoucher, rareVoucher, ascensionPill } = Item;

// ---- Tasks of the day

/** What a new player can do opens all chests; each feature that opens to him later makes it easier. */
const daily: [points: number, name: string, desc: string, deed: Deed, target: number, reward: Goods][] = [
  [15, '囤积粮秣', '领取挂机收益2次', deeds.takeIncome, 2, goods(gold, 20_000)],
  [15, '兵贵神速', '完成快速作战1次', deeds.fightQuickly, 1, goods(ascensionPill, 20)],
  [20, '沙场点兵', '挑战主线关卡3次', deeds.fightStages, 3, goods(diamonds, 20)],
  [15, '厉兵秣马', '提升武将等级10次', deeds.trainHeroes, 10, goods(heroExperience, 20_000)],
  [20, '求贤若渴', '招募武将1次', deeds.drawHeroes, 1, goods(commonVoucher, 1)],
  [15, '论功行赏', '领取在线奖励2次', deeds.takeOnlineReward, 2, goods(gold, 20_000)],
  [10, '礼尚往来', '赠送友情点1次', deeds.giveFriendship, 1, goods(diamonds, 20)],
  [10, '点石成金', '点金1次', deeds.buyGold, 1, goods(gold, 50_000)],
  [10, '采办军需', '在商店购买1次', deeds.shop, 1, goods(diamonds, 10)],
  [15, '擂台争锋', '挑战擂台3次', deeds.fightInArena, 3, goods(diamonds, 20)],
  [10, '百炼成钢', '打造装备1次', deeds.forge, 1, goods(ascensionPill, 20)],
  [15, '分兵略地', '挑战日常副本2次', deeds.fightInCopies, 2, goods(heroExperience, 50_000)],
  [10, '登高望远', '挑战通天塔1次', deeds.climbTower, 1, goods(ascensionPill, 20)],
  [10, '同舟共济', '向联盟捐献1次', deeds.donate, 1, goods(diamonds, 20)],
  [10, '探囊取物', '夺宝1次', deeds.hunt, 1, goods(gold, 50_000)],
];

const chests: [points: number, ...reward: Goods[]][] = [
  [25, goods(gold, 50_000), goods(commonVoucher, 1)],
  [50, goods(heroExperience, 50_000), goods(ascensionPill, 50)],
  [75, goods(diamonds, 50), goods(commonVoucher, 2)],
  [100, goods(diamonds, 100), goods(rareVoucher, 1)],
];

// ---- Deeds of a whole life

const allStages = chapters.length * stagesInChapter;
const perTenThousand = 10_000;

/** What stands in the place of # is asked for step by step: each follows when the one before is rewarded. */
const achievements: [name: string, desc: string, deed: Deed, steps: number[], unit?: number][] = [
  ['所向披靡', '通关主线#关', deeds.winStages, [5, 10, 20, 30, 45, 60, 80, 100, allStages]],
  ['位极人臣', '君主达到#级', deeds.rise, [5, 10, 15, 20, 30, 40, 50, 60, 80, 100]],
  ['兵强马壮', '队伍战力达到#万', deeds.growStrong, [10, 20, 50, 100, 200, 300, 500, 1000], perTenThousand],
  ['万夫莫敌', '任意武将达到#级', deeds.bestHeroLevel, [10, 20, 40, 60, 80, 100, 130, 160, 200]],
  ['将星闪耀', '任意武将达到#星', deeds.bestHeroStar, [6, 7, 8, 9, 10]],
  ['群贤毕至', '累计招募#次', deeds.drawHeroes, [10, 30, 60, 100, 200, 500, 1000]],
  ['持之以恒', '累计登录#天', deeds.comeEveryDay, [2, 3, 5, 7, 14, 21, 30, 60, 100]],
  ['疾如旋踵', '累计快速作战#次', deeds.fightQuickly, [3, 10, 30, 60, 100, 200]],
  ['擂台常客', '累计挑战擂台#次', deeds.fightInArena, [5, 20, 50, 100, 200, 500]],
  ['聚沙成塔', '累计点金#次', deeds.buyGold, [5, 20, 50, 100, 200]],
  ['巧夺天工', '累计打造装备#次', deeds.forge, [5, 20, 50, 100, 200]],
  ['众志成城', '累计联盟捐献#次', deeds.donate, [3, 10, 30, 60, 100, 200]],
];

/** Later steps take longer, and bring more. */
const stepReward = (step: number): Goods[] => [
  goods(diamonds, 30 + step * 20),
  step % 2 ? goods(ascensionPill, 50 * step) : goods(commonVoucher, 1 + step),
];

export default {
  taskRef_1: achievements.flatMap(([name, desc, deed, steps, unit = 1], series) =>
    steps.map((target, step) => ({
      taskRefId: 1001 + series * 20 + step,
      type: TaskShowType.Achievement,
      name,
      desc: desc.replace('#', String(target)),
      reward: stepReward(step),
      ...asks(deed, target * unit),
    })),
  ),

  taskRef_2: daily.map(([points, name, desc, deed, target, reward], index) => ({
    taskRefId: 2001 + index,
    type: TaskShowType.Daily,
    name,
    desc,
    reward: [goods(activityPoints, points), reward],
    ...asks(deed, target),
  })),

  activeRewardRef: chests.map(([points, ...reward], index) => ({
    activeRewardRefId: index + 1,
    needActive: [goods(activityPoints, points)],
    reward,
  })),
} satisfies Tables;
