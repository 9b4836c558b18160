/*
 * Lists the five beasts with their tasks and rewards, and derives the beast rows and the task rows
 * from that list. Since taskIds and tasksOf both get a beast's refId and wishes, activeTaskList
 * and the task rows rest on the same data. The help text is written by hand: its four wishes, five
 * beasts and added effects at levels 3, 6 and 9 must be kept in step with the tables.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { beastStones, illusionStones, soulStones } from './shared/pet-goods';
import {
  beastHead,
  draws,
  heroesOfLevel,
  heroesOfStar,
  incomes,
  quickFights,
  stages,
  taskIds,
  tasksOf,
  type Wish,
} from './shared/pet-wishes';

const { gold, diamonds } = Currency;
/**
 * The tasks give 400 beastPill and 90 beastBook in all. By the formulas in pet-growth.ts, 382
 * pills lead from level 1 to level 15, and 60 books raise the skills from level 1 to level 4.
 */
const { beastPill, beastBook } = Item;

/**
 * Beasts are unlocked one after the other by their tasks. They can't be levelled before all are active, so the tasks
 * must be possible within ten days for players who log in twice a day.
 */
const beasts: [refId: number, name: string, skillName: string, wishes: Wish[]][] = [
  [
    1100001,
    '白虎',
    '虎啸山林',
    [
      stages(36, goods(beastPill, 60)),
      heroesOfLevel(25, 3, goods(diamonds, 50)),
      draws(20, goods(gold, 50_000)),
      incomes(4, goods(beastPill, 40)),
    ],
  ],
  [
    1100002,
    '青龙',
    '龙行云雨',
    [
      stages(42, goods(beastPill, 80)),
      heroesOfLevel(30, 4, goods(diamonds, 60)),
      quickFights(4, goods(beastBook, 20)),
      draws(30, goods(gold, 80_000)),
    ],
  ],
  [
    1100003,
    '朱雀',
    '离火焚天',
    [
      stages(48, goods(beastPill, 100)),
      heroesOfStar(5, 3, goods(diamonds, 80)),
      incomes(8, goods(beastBook, 30)),
      heroesOfLevel(35, 5, goods(gold, 100_000)),
    ],
  ],
  [
    1100004,
    '玄武',
    '玄甲镇海',
    [
      stages(54, goods(beastStones, 20)),
      heroesOfLevel(40, 5, goods(diamonds, 100)),
      draws(60, goods(beastPill, 120)),
      quickFights(8, goods(beastBook, 40)),
    ],
  ],
  [
    1100005,
    '麒麟',
    '麟趾呈祥',
    [
      stages(60, goods(beastStones, 30)),
      heroesOfStar(6, 2, goods(diamonds, 150)),
      heroesOfLevel(45, 5, goods(soulStones, 10)),
      incomes(15, goods(illusionStones, 50)),
    ],
  ],
];

/**
 * skillName repeats a name from pet-skills.ts, where the same refId keys the skill.
 */
export default {
  magicCubeRef: beasts.map(([refId, name, skillName, wishes]) => ({
    refId,
    name,
    icon: beastHead(name),
    sqicon: beastHead(name),
    tips: '作用于:神兽',
    activeTaskList: taskIds(refId, wishes),
    skillName,
  })),

  magicCubeTaskRef: beasts.flatMap(([refId, , , wishes]) => tasksOf(refId, wishes)),

  systemDescRef: [
    helpText(
      NormalInfoType.PET,
      '神兽',
      '每只神兽有四项心愿，逐一达成并领取奖励，神兽即会苏醒；前一只苏醒后，方可唤醒下一只。',
      '苏醒的神兽可随队出战，每隔数回合施展绝技；激活后，全体武将获得属性加成。',
      '五兽齐聚，便可升级、修习技能、精炼与铸魂。神兽一同成长，等级与技能彼此共享。',
      '神兽等级越高，可铸之魂越多；技能升至3级、6级、9级时各添一种效果。',
      '幻化可改换神兽的形貌，激活后即永久加成属性；限时幻化到期后会离去，等级仍会保留。',
    ),
  ],
} satisfies Tables;
