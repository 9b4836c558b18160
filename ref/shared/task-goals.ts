/*
 * Describes the actions that tasks count, in one catalogue for several lists of tasks. A list
 * picks a goal and a target, then calls `goalColumns` for the condition and the button, and
 * `goalText` for the words. Both expect the same raw target in the units of the counter; only the
 * text divides it. The wishes for beasts take just the `type` of some goals and bring their own
 * text and screen, so they share the counters but not the rest.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import type { TaskRow } from '#app/ref/rows/task';

/** Goal of a task: the action that it counts, its text, and the function that opens the action's screen. */
export interface TaskGoal extends CountedAction {
  /** Text for players, with # in place of the number. */
  text: string;
  /** Divides the number in the text, if the server counts in smaller units. Default: 1. */
  unit?: number;
}

/**
 * Separate from `TaskGoal` so that `goalColumns` also accepts an action without a text.
 */
interface CountedAction {
  /**
   * Either the name of a request message, such as `CmdFastMainReqMsg`, or the name of a progress
   * value, such as `power`. It goes into `finishCondition` unchanged, so renaming it affects each
   * task that uses the goal. Goals may share a type: `logIn` and `logInOnDays` both read
   * `daysHere`.
   */
  type: string;
  /**
   * Narrows down what counts, for example to certain battles or one kind of draw. Goals without it
   * count every action of their type.
   */
  condition?: number | string;
  /** Function that the task's button opens: id of a row of `getAwayRef`. */
  jumpId: number;
  /** Player level that unlocks the action. */
  level?: number;
}

/**
 * Joins the kinds with commas, so that one goal can count several, as `fightInCopies` does with
 * seven. The condition is a string even for a single kind. This has to stand above `taskGoals`,
 * which calls it while the module loads.
 */
const battles = (...kinds: enumBattleType[]) => ({ type: 'battles', condition: kinds.join() });

/** Goals for all lists of tasks. Tasks whose progress isn't implemented are hidden. */
export const taskGoals = {
  claimIncome: {
    text: '领取挂机收益#次',
    type: 'CmdMainTakeRewardReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  fightQuickly: {
    text: '快速作战#次',
    type: 'CmdFastMainReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.KUAISUZHANDOU,
    level: 6,
  },
  fightStages: {
    text: '挑战主线关卡#次',
    ...battles(enumBattleType.stage),
    jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  winStages: { text: '通关主线#关', type: 'stagesWon', jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  claimOnlineReward: {
    text: '领取在线奖励#次',
    type: 'CmdOnlineRewardTakeReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  reachLevel: { text: '君主达到#级', type: 'level', jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  logIn: { text: '登录游戏', type: 'daysHere', jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  logInOnDays: { text: '累计登录#天', type: 'daysHere', jumpId: eCARD_FUNCTION_TYPE.ZHENGZHAN },

  trainHeroes: {
    text: '提升武将等级#次',
    type: 'CmdMonsterLevelUpReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
  },
  drawHeroes: { text: '招募武将#次', type: 'heroesDrawn', jumpId: eCARD_FUNCTION_TYPE.ZHAOMU },
  drawFineHeroes: {
    text: '高级招募#次',
    type: 'drawnFrom',
    condition: SUMMON_TYPE_SUPER,
    jumpId: eCARD_FUNCTION_TYPE.GJ_ZHAOMU,
  },
  reachPower: {
    text: '队伍战力达到#万',
    unit: 10_000,
    type: 'power',
    jumpId: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
  },
  bestHeroLevel: {
    text: '任意武将达到#级',
    type: 'bestHeroLevel',
    jumpId: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
  },
  bestHeroStar: { text: '任意武将达到#星', type: 'bestHeroStar', jumpId: eCARD_FUNCTION_TYPE.heroStars },
  raiseStars: {
    text: '提升武将星级#次',
    type: 'CmdMonsterStarUpReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.SHENGXINGDATING,
    level: 9,
  },
  dismissHeroes: {
    text: '遣散武将#次',
    type: 'CmdMonsterSplitReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.HERO_BACK,
    level: 13,
  },

  giveFriendship: {
    text: '赠送友情点#次',
    type: 'CmdGiveFriendshipPointReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.MYFRIEND,
    level: 5,
  },
  buyGold: {
    text: '点金#次',
    type: 'CmdPlayerPurchaseGoldReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.DIAN_JIN,
    level: 7,
  },
  recharge: { text: '累计充值#元', unit: 10, type: 'recharge', jumpId: eCARD_FUNCTION_TYPE.payShop },
  buyInShop: {
    text: '在商店购买#次',
    type: 'CmdShopPurchaseReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.SHENMISHANGDIAN,
    level: 8,
  },
  fightInArena: {
    text: '挑战擂台#次',
    ...battles(enumBattleType.platform),
    jumpId: eCARD_FUNCTION_TYPE.LEITAIPAIMING,
    level: 10,
  },
  forge: {
    text: '打造装备#次',
    type: 'CmdEquipmentForgeReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.GONGFANG,
    level: 11,
  },
  improveGear: {
    text: '提升装备品级#次',
    type: 'CmdEquipmentGradeReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.GONGFANG,
    level: 11,
  },
  fightInCopies: {
    text: '挑战日常副本#次',
    ...battles(
      enumBattleType.gameCopyGold,
      enumBattleType.gameCopyExp,
      enumBattleType.gameCopyRune,
      enumBattleType.gameCopyHero,
      enumBattleType.gameCopyPet,
      enumBattleType.gameCopyHeroAssistant,
      enumBattleType.jinglian_fuben,
    ),
    jumpId: eCARD_FUNCTION_TYPE.DailyCopy,
    level: 14,
  },
  climbTower: {
    text: '挑战通天塔#次',
    type: 'CmdClimbTowerBeginReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.SHILIANTA,
    level: 15,
  },
  donate: {
    text: '联盟捐献#次',
    type: 'CmdGuildDonateReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.GUILD_DONATE,
    level: 16,
  },
  fightGuildEnemy: {
    text: '讨伐联盟敌将#次',
    ...battles(enumBattleType.guildBoss),
    jumpId: eCARD_FUNCTION_TYPE.GUILD_BOSS,
    level: 16,
  },
  hunt: { text: '夺宝#次', type: 'CmdTreasureStartReqMsg', jumpId: eCARD_FUNCTION_TYPE.DUOBAO, level: 18 },
  startVoyage: {
    text: '派遣奇遇#次',
    type: 'CmdVoyageAcceptedReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.XUNBAORENWU,
    level: 20,
  },
  trainBeast: {
    text: '提升神兽等级#次',
    type: 'CmdMagicCubeLevelUpReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.SHENSHOU,
    level: 22,
  },
  refineBeast: {
    text: '精炼神兽#次',
    type: 'CmdMagicCubeRefineReqMsg',
    jumpId: eCARD_FUNCTION_TYPE.SHENSHOU,
    level: 22,
  },
  fightSoloRide: {
    text: '挑战千里单骑#次',
    ...battles(enumBattleType.expedition),
    jumpId: eCARD_FUNCTION_TYPE.QIANLIDANJI,
    level: 36,
  },
} satisfies Record<string, TaskGoal>;

/** Columns of a task with this goal and target number. */
export function goalColumns({ type, condition, jumpId, level }: CountedAction, target: number) {
  // The target stays undivided: a power of 50万 needs 500000 here, not 50. Goals without a
  // condition or level leave these columns undefined, so a missing `playerLevel` means that the
  // goal itself demands no level.
  return {
    finishCondition: { type, condition, target } satisfies TaskRow['finishCondition'],
    targetLocation: jumpId,
    playerLevel: level,
  };
}

/** Text of a task with this goal and target number. */
export function goalText({ text, unit = 1 }: Pick<TaskGoal, 'text' | 'unit'>, target: number): string {
  // With a unit of 10000, a target of 500000 reads 队伍战力达到50万. Targets should be multiples of the
  // unit, since 15000 would read 1.5. Only the first # is replaced, and a text without one, such
  // as that of `logIn`, stays as it is whatever the target.
  return text.replace('#', String(target / unit));
}
