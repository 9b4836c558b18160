/*
 * Catalogues activities and turns one of them, together with a target number, into the columns and
 * the text of a task. An entry of `deeds` holds what is the same for every task with that
 * activity, while the target comes from the caller. `asks` builds the condition, the way to the
 * activity and the level, and `wordsOf` fills in the text. Both expect the target in the unit in
 * which progress is counted, so they need the same number, or the text promises something other
 * than the condition checks. `satisfies` checks each entry against `Deed` but keeps the exact
 * keys, so a misspelt activity fails to compile.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import type { TaskRow } from '#app/ref/rows/task';

/** An activity that tasks can ask for: its condition, and the function that opens it. */
export interface Deed extends Counted {
  /** Text for players, with # in place of the number. */
  words: string;
  /** Divides the number in the text, if the server counts in smaller units. Default: 1. */
  unit?: number;
}

/**
 * The part of an activity that ends up in a task's columns. It is separate from the text, so
 * `asks` also accepts a condition that has no words.
 */
interface Counted {
  /**
   * What is counted: either the name of a request message, such as `CmdShopPurchaseReqMsg`, or the
   * name of a counter, such as `stagesWon` or `power`.
   */
  type: string;
  /**
   * Narrows down what counts for `type`, such as the kinds of battle or the kind of summoning.
   * Entries whose `type` says enough leave it out.
   */
  condition?: number | string;
  /** Id of a row of `getAwayRef`. */
  way: number;
  /** Player level that unlocks the activity. */
  level?: number;
}

/**
 * Meant to be spread into an entry, so that `type` and `condition` always come as a pair. The
 * kinds become one string separated by commas, even if there is just one; `fightInCopies` joins
 * seven, so its tasks share one condition for all these battles.
 */
const battles = (...kinds: enumBattleType[]) => ({ type: 'battles', condition: kinds.join() });

/** Activities for all lists of tasks. Tasks whose progress isn't implemented are hidden. */
export const deeds = {
  takeIncome: {
    words: '领取挂机收益#次',
    type: 'CmdMainTakeRewardReqMsg',
    way: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  fightQuickly: {
    words: '快速作战#次',
    type: 'CmdFastMainReqMsg',
    way: eCARD_FUNCTION_TYPE.KUAISUZHANDOU,
    level: 6,
  },
  fightStages: {
    words: '挑战主线关卡#次',
    ...battles(enumBattleType.stage),
    way: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  winStages: { words: '通关主线#关', type: 'stagesWon', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  takeOnlineReward: {
    words: '领取在线奖励#次',
    type: 'CmdOnlineRewardTakeReqMsg',
    way: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  },
  rise: { words: '君主达到#级', type: 'level', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  comeToday: { words: '登录游戏', type: 'daysHere', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  comeEveryDay: { words: '累计登录#天', type: 'daysHere', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },

  trainHeroes: {
    words: '提升武将等级#次',
    type: 'CmdMonsterLevelUpReqMsg',
    way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
  },
  drawHeroes: { words: '招募武将#次', type: 'heroesDrawn', way: eCARD_FUNCTION_TYPE.ZHAOMU },
  drawFineHeroes: {
    words: '高级招募#次',
    type: 'drawnFrom',
    condition: SUMMON_TYPE_SUPER,
    way: eCARD_FUNCTION_TYPE.GJ_ZHAOMU,
  },
  growStrong: {
    words: '队伍战力达到#万',
    unit: 10_000,
    type: 'power',
    way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO,
  },
  bestHeroLevel: { words: '任意武将达到#级', type: 'bestHeroLevel', way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO },
  bestHeroStar: { words: '任意武将达到#星', type: 'bestHeroStar', way: eCARD_FUNCTION_TYPE.heroStars },
  raiseStars: {
    words: '提升武将星级#次',
    type: 'CmdMonsterStarUpReqMsg',
    way: eCARD_FUNCTION_TYPE.SHENGXINGDATING,
    level: 9,
  },
  dismissHeroes: {
    words: '遣散武将#次',
    type: 'CmdMonsterSplitReqMsg',
    way: eCARD_FUNCTION_TYPE.HERO_BACK,
    level: 13,
  },

  giveFriendship: {
    words: '赠送友情点#次',
    type: 'CmdGiveFriendshipPointReqMsg',
    way: eCARD_FUNCTION_TYPE.MYFRIEND,
    level: 5,
  },
  buyGold: {
    words: '点金#次',
    type: 'CmdPlayerPurchaseGoldReqMsg',
    way: eCARD_FUNCTION_TYPE.DIAN_JIN,
    level: 7,
  },
  recharge: { words: '累计充值#元', unit: 10, type: 'recharge', way: eCARD_FUNCTION_TYPE.payShop },
  shop: {
    words: '在商店购买#次',
    type: 'CmdShopPurchaseReqMsg',
    way: eCARD_FUNCTION_TYPE.SHENMISHANGDIAN,
    level: 8,
  },
  fightInArena: {
    words: '挑战擂台#次',
    ...battles(enumBattleType.platform),
    way: eCARD_FUNCTION_TYPE.LEITAIPAIMING,
    level: 10,
  },
  forge: {
    words: '打造装备#次',
    type: 'CmdEquipmentForgeReqMsg',
    way: eCARD_FUNCTION_TYPE.GONGFANG,
    level: 11,
  },
  improveGear: {
    words: '提升装备品级#次',
    type: 'CmdEquipmentGradeReqMsg',
    way: eCARD_FUNCTION_TYPE.GONGFANG,
    level: 11,
  },
  fightInCopies: {
    words: '挑战日常副本#次',
    ...battles(
      enumBattleType.gameCopyGold,
      enumBattleType.gameCopyExp,
      enumBattleType.gameCopyRune,
      enumBattleType.gameCopyHero,
      enumBattleType.gameCopyPet,
      enumBattleType.gameCopyHeroAssistant,
      enumBattleType.jinglian_fuben,
    ),
    way: eCARD_FUNCTION_TYPE.DailyCopy,
    level: 14,
  },
  climbTower: {
    words: '挑战通天塔#次',
    type: 'CmdClimbTowerBeginReqMsg',
    way: eCARD_FUNCTION_TYPE.SHILIANTA,
    level: 15,
  },
  donate: {
    words: '联盟捐献#次',
    type: 'CmdGuildDonateReqMsg',
    way: eCARD_FUNCTION_TYPE.GUILD_DONATE,
    level: 16,
  },
  fightGuildEnemy: {
    words: '讨伐联盟敌将#次',
    ...battles(enumBattleType.guildBoss),
    way: eCARD_FUNCTION_TYPE.GUILD_BOSS,
    level: 16,
  },
  hunt: { words: '夺宝#次', type: 'CmdTreasureStartReqMsg', way: eCARD_FUNCTION_TYPE.DUOBAO, level: 18 },
  seekAdventure: {
    words: '派遣奇遇#次',
    type: 'CmdVoyageAcceptedReqMsg',
    way: eCARD_FUNCTION_TYPE.XUNBAORENWU,
    level: 20,
  },
  trainBeast: {
    words: '提升神兽等级#次',
    type: 'CmdMagicCubeLevelUpReqMsg',
    way: eCARD_FUNCTION_TYPE.SHENSHOU,
    level: 22,
  },
  refineBeast: {
    words: '精炼神兽#次',
    type: 'CmdMagicCubeRefineReqMsg',
    way: eCARD_FUNCTION_TYPE.SHENSHOU,
    level: 22,
  },
  rideAlone: {
    words: '挑战千里单骑#次',
    ...battles(enumBattleType.expedition),
    way: eCARD_FUNCTION_TYPE.QIANLIDANJI,
    level: 36,
  },
} satisfies Record<string, Deed>;

/** Columns of a task with this activity and target. */
export function asks({ type, condition, way, level }: Counted, target: number) {
  // The target stays undivided here, unlike in the text: 500,000 for `growStrong` remains 500,000.
  // Without a condition or level in the entry, these columns are undefined.
  return {
    finishCondition: { type, condition, target } satisfies TaskRow['finishCondition'],
    targetLocation: way,
    playerLevel: level,
  };
}

/** Text of a task with this activity and target. */
export function wordsOf({ words, unit = 1 }: Pick<Deed, 'words' | 'unit'>, target: number): string {
  // With a unit of 10,000, a target of 500,000 puts 50 into the text. The quotient isn't rounded,
  // so a target of 65 with a unit of 10 would show 6.5; targets should be multiples of the unit.
  // Only the first # is replaced, and words without one, as in `comeToday`, stay as they are.
  return words.replace('#', String(target / unit));
}
