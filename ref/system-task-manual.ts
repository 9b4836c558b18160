/*
 * Turns one list of chapters into the two tables of a manual: a page for each function of the
 * game, and two tasks on each page. Data flows from `chapters` into both tables, and `taskId`
 * links them, since a page lists the ids under which its tasks are stored. The function number of
 * a chapter serves as its key everywhere, while its place in the list decides only the order of
 * the pages.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { RequestName } from '#framework/proto/messages';
import { goods } from './shared/goods';
import { goalText, type TaskGoal, taskGoals } from './shared/task-goals';

/**
 * One page of the manual with what its two tasks need. A goal leaves out the `jumpId` of other
 * task goals, because both tasks lead to the chapter's own function through `getAwayId`. The id
 * must not occur twice in the list: it is the key of the page and part of the task ids.
 */
interface Chapter {
  /** The function that the chapter explains and opens. */
  id: number;
  /**
   * Used only to form the key of the banner, such as `标题_征战天下`. Changing the name therefore asks
   * for another picture.
   */
  name: string;
  /**
   * Key of the icon without its prefix `图标_`, which the table adds. Chapters may share an icon, as
   * the two towers do with `塔`.
   */
  icon: string;
  /**
   * Goes into `nameUrl` as it is, so unlike the icon it has to be the full path.
   */
  picture: string;
  /**
   * Text of the page only. The tasks get their own description from the goal and the target.
   */
  desc: string;
  /** Goal of both tasks. */
  goal: Pick<TaskGoal, 'text' | 'type' | 'condition'>;
  /**
   * Targets of the two tasks, the easier one first. The position matters beyond the number to
   * reach: it sets the last digit of the task id, the diamonds (50, then 100) and the factor of
   * the reward.
   */
  targets: readonly [first: number, second: number];
  /**
   * Reward of the first task; the second gives three times the number. With 3 vouchers here, the
   * tasks give 3 and 9. The table copies the object before it sets the number, so this one keeps
   * its value for both tasks.
   */
  reward: Goods;
}

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill } = Item;
/** A goal that counts a request. */
const requestGoal = (text: string, type: RequestName) => ({ text, type });

/** In the order in which the functions unlock. */
const chapters: readonly Chapter[] = [
  {
    id: eCARD_FUNCTION_TYPE.ZHENGZHAN,
    name: '征战天下',
    icon: '征战',
    picture: 'map/chapter-1',
    desc: '一关一城，步步为营。攻下的关卡越多，部队在外的收益也越丰厚。',
    goal: taskGoals.winStages,
    targets: [3, 20],
    reward: goods(commonVoucher, 3),
  },
  {
    id: eCARD_FUNCTION_TYPE.ZHAOMU,
    name: '武将招募',
    icon: '招募',
    picture: 'hall/recruit',
    desc: '广发英雄帖，良将自来投。凑齐十连，必有惊喜！',
    goal: taskGoals.drawHeroes,
    targets: [1, 20],
    reward: goods(rareVoucher, 1),
  },
  {
    id: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
    name: '武将升级',
    icon: '武将',
    picture: 'hall/sage',
    desc: '好钢用在刀刃上，经验先给主力。升到关口，还能突破进阶，习得新技。',
    goal: taskGoals.bestHeroLevel,
    targets: [10, 40],
    reward: goods(ascensionPill, 50),
  },
  {
    id: eCARD_FUNCTION_TYPE.KUAISUZHANDOU,
    name: '快速作战',
    icon: '战斗',
    picture: 'map/chapter-2',
    desc: '等不及部队归来？快速作战立得一个时辰的收益，每日还有免费次数。',
    goal: taskGoals.fightQuickly,
    targets: [1, 10],
    reward: goods(heroExperience, 20_000),
  },
  {
    id: eCARD_FUNCTION_TYPE.SHENMISHANGDIAN,
    name: '神秘商店',
    icon: '商店',
    picture: 'ground/voyage',
    desc: '海船靠岸，奇货上架。货品时时更新，看中了便莫要犹豫。',
    goal: taskGoals.buyInShop,
    targets: [1, 10],
    reward: goods(gold, 50_000),
  },
  {
    id: eCARD_FUNCTION_TYPE.SHENGXINGDATING,
    name: '武将升星',
    icon: '星',
    picture: 'hall/dragon-altar',
    desc: '同袍相助，将星更明。星级越高，武将的属性与技能越强。',
    goal: taskGoals.raiseStars,
    targets: [1, 8],
    reward: goods(rareVoucher, 2),
  },
  {
    id: eCARD_FUNCTION_TYPE.LEITAIPAIMING,
    name: '诸侯擂台',
    icon: '竞技',
    picture: 'ground/arena',
    desc: '与各路主公一较高下。名次越高，每日与赛季的奖赏越多。',
    goal: taskGoals.fightInArena,
    targets: [3, 20],
    reward: goods(diamonds, 100),
  },
  {
    id: eCARD_FUNCTION_TYPE.HERO_BACK,
    name: '武将回收',
    icon: '回收',
    picture: 'hall/mansion',
    desc: '暂用不上的武将可以遣散，所耗的经验与突破丹悉数归还，另得将魂。',
    goal: taskGoals.dismissHeroes,
    targets: [1, 10],
    reward: goods(heroExperience, 50_000),
  },
  {
    id: eCARD_FUNCTION_TYPE.SHILIANTA,
    name: '通天塔',
    icon: '塔',
    picture: 'map/ladder',
    desc: '一层更比一层高，塔顶的宝物，等着最勇猛的主公来取。',
    goal: taskGoals.climbTower,
    targets: [3, 30],
    reward: goods(ascensionPill, 200),
  },
  {
    id: eCARD_FUNCTION_TYPE.LIANMENG,
    name: '结盟共进',
    icon: '联盟',
    picture: 'ground/guild',
    desc: '独木难成林。加入联盟，捐献物资，共讨强敌，同习盟中技艺。',
    goal: taskGoals.donate,
    targets: [1, 10],
    reward: goods(diamonds, 100),
  },
  {
    id: eCARD_FUNCTION_TYPE.DUOBAO,
    name: '转盘夺宝',
    icon: '转盘',
    picture: 'hall/wheel',
    desc: '轻轻一转，珍宝入怀。手气不佳也不打紧，幸运值攒满，另有宝箱可开。',
    goal: taskGoals.hunt,
    targets: [1, 20],
    reward: goods(rareVoucher, 2),
  },
  {
    id: eCARD_FUNCTION_TYPE.SHENSHOU,
    name: '上古神兽',
    icon: '神兽',
    picture: 'altar/beast',
    desc: '五方神兽，唯明主可驭。神兽随军出战，怒吼之间扭转乾坤。',
    goal: taskGoals.trainBeast,
    targets: [1, 20],
    reward: goods(gold, 200_000),
  },
  {
    id: eCARD_FUNCTION_TYPE.SHI_LIAN_TA,
    name: '试炼之塔',
    icon: '塔',
    picture: 'ground/palace',
    desc: '塔中各层规矩不同，摘星越多，奖赏越厚。换个阵容，或许另有天地。',
    goal: { text: '挑战试炼塔#次', type: 'battles', condition: enumBattleType.towerS },
    targets: [3, 30],
    reward: goods(diamonds, 150),
  },
  {
    id: eCARD_FUNCTION_TYPE.zhanma,
    name: '神驹百炼',
    icon: '战马',
    picture: 'hall/stable',
    desc: '宝马配英雄。驯养战马，习得马技，冲阵之时如虎添翼。',
    goal: requestGoal('提升战马等级#次', 'CmdBattleHorseLevelUpReqMsg'),
    targets: [1, 20],
    reward: goods(ascensionPill, 300),
  },
  {
    id: eCARD_FUNCTION_TYPE.ElementPlane,
    name: '神魔遗址',
    icon: '副本',
    picture: 'map/ruins',
    desc: '五座残门，各有强敌镇守。逐关攻破，可换神魔武将的碎片。',
    goal: requestGoal('扫荡神魔遗址#次', 'CmdElementPlaneSweepReqMsg'),
    targets: [1, 10],
    reward: goods(diamonds, 200),
  },
];

/** Task ids must be unique across all tables. */
const taskId = (chapter: number, index: number) => 9_000_000 + chapter * 10 + index + 1;

/**
 * Both tables call `taskId` with the same function number and target index, which keeps the links
 * intact. For a function numbered 40, the page holds the string `9000401,9000402`, as `join`
 * without an argument puts commas between the ids. Inside `targets.map`, `index` is the position
 * of the target and hides the chapter's. A chapter can be moved or inserted without changing any
 * task id; only `order` shifts.
 */
export default {
  manualRef: chapters.map(({ id, name, icon, picture, desc, targets }, index) => ({
    refId: id,
    order: index + 1,
    functionOpenId: id,
    icon: `图标_${icon}`,
    desc,
    nameUrl: picture,
    banner: `标题_${name}`,
    manualTask: targets.map((_, index) => taskId(id, index)).join(),
  })),

  manualTaskRef: chapters.flatMap(({ id, goal, targets, reward }) =>
    targets.map((target, index) => ({
      taskRefId: taskId(id, index),
      desc: goalText(goal, target),
      finishCondition: { type: goal.type, condition: goal.condition, target },
      reward: [goods(diamonds, 50 * (index + 1)), { ...reward, number: reward.number * (index ? 3 : 1) }],
      getAwayId: id,
    })),
  ),
} satisfies Tables;
