import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { asks, type Deed, deeds } from './shared/deeds';

const { commonVoucher, ascensionPill } = Item;
const { WUJIANGLIEBIAO: heroes, heroStars: stars } = eCARD_FUNCTION_TYPE;

/** So many heroes have to reach each step of these. */
const team = 5;
const ofTeam = (type: string, way: number): Deed => ({ type, way, condition: 'step' });

type Label = [name: string, desc: string, deed: Deed, steps: number[]];

/** The parts of the training, each with what is trained there. What stands in the place of # grows step by step. */
const modules: Record<string, Label[]> = {
  武将: [
    [
      '武将等级',
      '五名武将升至#级',
      ofTeam('heroesOfLevel', heroes),
      [5, 10, 20, 30, 40, 60, 80, 100, 150, 200],
    ],
    ['武将星级', '五名武将升至#星', ofTeam('heroesOfStar', stars), [4, 5, 6, 7, 8, 9, 10]],
    ['武将进阶', '五名武将进阶#次', ofTeam('heroesOfRank', heroes), [1, 2, 3, 4, 5, 6]],
    ['招贤纳士', '累计招募#次', deeds.drawHeroes, [5, 20, 50, 100, 200, 400]],
  ],
  装备: [
    ['装备打造', '累计打造装备#次', deeds.forge, [3, 10, 30, 60, 100]],
    ['装备升品', '累计提升装备品级#次', deeds.improveGear, [1, 5, 10, 20, 50]],
  ],
  神兽: [
    ['神兽培养', '累计提升神兽等级#次', deeds.trainBeast, [5, 20, 50, 100, 200]],
    ['神兽精炼', '累计精炼神兽#次', deeds.refineBeast, [1, 4, 10, 20]],
  ],
  征战: [
    ['征战天下', '通关主线#关', deeds.winStages, [5, 15, 25, 40, 60, 80, 100]],
    ['兵贵神速', '累计快速作战#次', deeds.fightQuickly, [2, 5, 15, 40, 100]],
    ['安营扎寨', '累计领取挂机收益#次', deeds.takeIncome, [3, 10, 30, 80, 200]],
  ],
  副本: [
    ['日常副本', '累计挑战日常副本#次', deeds.fightInCopies, [3, 15, 40, 100, 200]],
    ['通天塔', '累计挑战通天塔#次', deeds.climbTower, [5, 20, 50, 100, 200]],
  ],
  联盟: [
    ['联盟捐献', '累计向联盟捐献#次', deeds.donate, [1, 7, 20, 50, 100]],
    ['联盟敌将', '累计讨伐联盟敌将#次', deeds.fightGuildEnemy, [1, 5, 20, 50, 100]],
  ],
  争霸: [
    ['擂台争锋', '累计挑战擂台#次', deeds.fightInArena, [5, 20, 50, 100, 300]],
    ['夺宝奇兵', '累计夺宝#次', deeds.hunt, [3, 15, 40, 100]],
  ],
};

/** Later steps take longer, and bring more. */
const stepReward = (step: number): Goods[] => [
  { refId: Currency.diamonds, number: 20 + step * 20 },
  { refId: ascensionPill, number: 30 * (step + 1) },
  ...(step % 3 === 2 ? [{ refId: commonVoucher, number: step }] : []),
];

const labelId = (part: number, label: number): number => (part + 1) * 100 + label + 1;

const labels = Object.values(modules).flatMap((labels, part) =>
  labels.map((label, at) => [labelId(part, at), ...label] as const),
);

export default {
  advancedTargetModelRef: Object.entries(modules).map(([name, labels], part) => ({
    modelRefId: part + 1,
    name,
    labelRefId: labels.map((_label, at) => labelId(part, at)),
  })),

  advancedTargetLabelRef: labels.map(([labelRefId, typeName]) => ({ labelRefId, typeName })),

  advancedTargetTaskRef: labels.flatMap(([labelRefId, _name, desc, deed, steps]) =>
    steps.map((step, index) => ({
      advancedTargetTaskRefId: labelRefId * 1000 + index + 1,
      labelRefId,
      name: desc.replace('#', String(step)),
      reward: stepReward(index),
      ...(deed.condition === 'step' ? asks({ ...deed, condition: step }, team) : asks(deed, step)),
    })),
  ),
} satisfies Tables;
