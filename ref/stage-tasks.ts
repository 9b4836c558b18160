/*
 * Builds the campaign's task lists, the rewards for online time and the chapter rows. Lists of
 * heroes and goals are written by hand, while ids, names and most amounts are computed from
 * positions and stage numbers. `listOf` numbers the four task tables, and `perChapter` walks the
 * chapters for the two tables that need one row each. Stages are counted through the whole
 * campaign and turned into ids by `stageId`.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { heroes } from './hero';
import { chapters, stageId, stagesInChapter } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { dropsOf } from './shared/stage-drops';

const { gold, diamonds, heroExperience } = Currency;
const { rareVoucher, ascensionPill } = Item;

/**
 * Also passed straight to `map`, which hands over the index as a second argument, so it should
 * keep a single parameter.
 */
const hero = (refId: number): Goods => ({ refId, number: 1 });
/**
 * Expects a hero with this id in `heroes`; otherwise reading `name` throws while the module loads.
 */
const nameOf = (refId: number): string => heroes.find(hero => hero.refId === refId)!.name;

/** Heroes as reward for each chapter. Copies can raise a hero's star. */
const heroesOfChapters = [
  HeroId.zhugeLiang,
  HeroId.guanYu,
  HeroId.zhaoYun,
  HeroId.zhangLiao,
  HeroId.zhouYu,
  HeroId.sunShangxiang,
  HeroId.luBu,
  HeroId.fuHao,
  HeroId.jiangZiya,
  HeroId.diaoChan,
  HeroId.xiShi,
  HeroId.xiangYu,
  HeroId.zhangJiao,
  HeroId.yuJi,
  HeroId.luBu,
  HeroId.zhenMi,
  HeroId.zhangFei,
  HeroId.mengTian,
  HeroId.baiQi,
  HeroId.zhangLiao,
  HeroId.guanYu,
  HeroId.simaYi,
  HeroId.zhangLiang,
  HeroId.zhugeLiang,
];

/** Additional heroes for a number of chapters. */
const heroesOfCampaign = [
  { chapters: 1, refId: HeroId.guanYu },
  { chapters: 2, refId: HeroId.zhugeLiang },
  { chapters: 4, refId: HeroId.luBu },
  { chapters: 6, refId: HeroId.zhaoYun },
  { chapters: 9, refId: HeroId.zhouYu },
  { chapters: 12, refId: HeroId.xiangYu },
  { chapters: 15, refId: HeroId.mengTian },
  { chapters: 18, refId: HeroId.jiangZiya },
  { chapters: 21, refId: HeroId.zhangLiang },
  { chapters: 24, refId: HeroId.baiQi },
];

/** Heroes for the first tasks about stages. */
const heroesOfStages = [HeroId.daQiao, HeroId.liaoHua, HeroId.huangYueying, HeroId.ganNing];

/** Number of heroes, and the star that they need. */
const teams = [
  [1, 5],
  [3, 5],
  [5, 5],
  [1, 6],
  [3, 6],
  [5, 6],
  [1, 7],
  [5, 7],
  [1, 9],
  [5, 9],
];

/**
 * The omitted fields are those that `listOf` fills in, so a task can't set its own id or order.
 */
type Task = Omit<TaskRow, 'taskRefId' | 'type' | 'sort'>;

/**
 * Numbers tasks by position, with ids from `type * 1000 + 1`. Inserting a task in the middle
 * shifts the ids of all later ones, so new tasks belong at the end. A list must stay below 1000
 * tasks to keep clear of the next type.
 */
function listOf(type: TaskShowType, tasks: readonly Task[]): TaskRow[] {
  return tasks.map((task, index) => ({ taskRefId: type * 1000 + index + 1, type, sort: index + 1, ...task }));
}

/** Stages with a task: the middle and the end of each chapter. */
const stagesWithTask = numbers(1, chapters.length * 2).map(number => (number * stagesInChapter) / 2);

/**
 * Passes the chapter's number counted from 1, so lookups in arrays subtract 1 again.
 */
const perChapter = <Row>(row: (chapter: (typeof chapters)[number], number: number) => Row): Row[] =>
  chapters.map((chapter, index) => row(chapter, index + 1));

/** Rewards by online time in minutes. They include copies of heroes for the first stars. */
const onlineRewards: [minutes: number, reward: Goods][] = [
  [1, hero(HeroId.yueJin)],
  [5, { refId: heroExperience, number: 20_000 }],
  [10, hero(HeroId.ganNing)],
  [20, { refId: gold, number: 50_000 }],
  [30, hero(HeroId.liaoHua)],
  [45, { refId: ascensionPill, number: 100 }],
  [60, { refId: rareVoucher, number: 2 }],
  [90, { refId: diamonds, number: 100 }],
];

/**
 * A stage's name splits its running number: with 10 stages to a chapter, stage 20 is chapter 2,
 * stage 10, since taking 1 off before the remainder and adding it after avoids a 0. `slice(index,
 * index + 1)` gives a hero to the first four tasks and nothing to later ones. `heroesOfChapters`
 * needs an entry for every chapter. In `taskRef_18`, `chapters` is the count from
 * `heroesOfCampaign`, not the imported list. A team of 3 heroes with 5 stars pays 3 vouchers and
 * 20 * 5 * 3 = 300 pills.
 */
export default {
  taskRef_5: listOf(
    TaskShowType.Main,
    stagesWithTask.map((stage, index) => ({
      name: `通关第${Math.ceil(stage / stagesInChapter)}章第${((stage - 1) % stagesInChapter) + 1}关`,
      finishCondition: { type: 'passThisChapter', target: stageId(stage) },
      reward: [
        ...heroesOfStages.slice(index, index + 1).map(hero),
        { refId: diamonds, number: 50 + stage * 2 },
        { refId: heroExperience, number: rounded(3000 * stage ** 0.8) },
        { refId: ascensionPill, number: 20 + stage },
      ],
    })),
  ),

  taskRef_6: listOf(
    TaskShowType.StarUp,
    teams.map(([target, star]) => ({
      name: `拥有${target}名${star}星武将`,
      finishCondition: { type: 'heroesOfStar', condition: star, target },
      reward: [
        { refId: rareVoucher, number: target },
        { refId: ascensionPill, number: 20 * star * target },
      ],
    })),
  ),

  taskRef_10: listOf(
    TaskShowType.Chapter,
    perChapter(({ sign, story }, number) => ({
      name: sign,
      desc: story,
      finishCondition: { type: 'passThisChapter', target: stageId(number * stagesInChapter) },
      reward: [hero(heroesOfChapters[number - 1])],
    })),
  ),

  taskRef_18: listOf(
    TaskShowType.SpecialReward,
    heroesOfCampaign.map(({ chapters, refId }) => ({
      name: `通关${chapters}章`,
      icon: `文字_${nameOf(refId)}来投`,
      finishCondition: { type: 'passChapters', target: chapters },
      reward: [hero(refId)],
    })),
  ),

  onlineRewardRef: onlineRewards.map(([minutes, reward], index) => ({
    refId: index + 1,
    time: minutes * 60,
    reward: [reward],
  })),

  stageRefId: perChapter(({ sign }, number) => ({
    name: `第${number}章`,
    subName: sign,
    reward: dropsOf(number),
  })),
} satisfies Tables;
