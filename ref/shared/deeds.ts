import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import type { TaskRow } from '#app/ref/rows/task';

/** Something that tasks ask for: how the server counts it, and where it is done. */
export interface Deed {
  type: string;
  condition?: number | string;
  /** A row of `getAwayRef`. */
  way: number;
  /** The player's level from which on it can be done. */
  level?: number;
}

const battles = (...kinds: enumBattleType[]) => ({ type: 'battles', condition: kinds.join() });

/** What every list of tasks can ask for. Those that no feature counts yet are not given out. */
export const deeds = {
  takeIncome: { type: 'CmdMainTakeRewardReqMsg', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  fightQuickly: { type: 'CmdFastMainReqMsg', way: eCARD_FUNCTION_TYPE.KUAISUZHANDOU, level: 6 },
  fightStages: { ...battles(enumBattleType.stage), way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  winStages: { type: 'stagesWon', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  takeOnlineReward: { type: 'CmdOnlineRewardTakeReqMsg', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  rise: { type: 'level', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },
  comeEveryDay: { type: 'daysHere', way: eCARD_FUNCTION_TYPE.ZHENGZHAN },

  trainHeroes: { type: 'CmdMonsterLevelUpReqMsg', way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO },
  drawHeroes: { type: 'heroesDrawn', way: eCARD_FUNCTION_TYPE.ZHAOMU },
  drawFineHeroes: { type: 'drawnFrom', condition: SUMMON_TYPE_SUPER, way: eCARD_FUNCTION_TYPE.GJ_ZHAOMU },
  growStrong: { type: 'power', way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO },
  bestHeroLevel: { type: 'bestHeroLevel', way: eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO },
  bestHeroStar: { type: 'bestHeroStar', way: eCARD_FUNCTION_TYPE.heroStars },
  raiseStars: { type: 'CmdMonsterStarUpReqMsg', way: eCARD_FUNCTION_TYPE.SHENGXINGDATING, level: 9 },
  dismissHeroes: { type: 'CmdMonsterSplitReqMsg', way: eCARD_FUNCTION_TYPE.HERO_BACK, level: 13 },

  giveFriendship: { type: 'CmdGiveFriendshipPointReqMsg', way: eCARD_FUNCTION_TYPE.MYFRIEND, level: 5 },
  buyGold: { type: 'CmdPlayerPurchaseGoldReqMsg', way: eCARD_FUNCTION_TYPE.DIAN_JIN, level: 7 },
  recharge: { type: 'recharge', way: eCARD_FUNCTION_TYPE.payShop },
  shop: { type: 'CmdShopPurchaseReqMsg', way: eCARD_FUNCTION_TYPE.SHENMISHANGDIAN, level: 8 },
  fightInArena: { ...battles(enumBattleType.platform), way: eCARD_FUNCTION_TYPE.LEITAIPAIMING, level: 10 },
  forge: { type: 'CmdEquipmentForgeReqMsg', way: eCARD_FUNCTION_TYPE.GONGFANG, level: 11 },
  improveGear: { type: 'CmdEquipmentGradeReqMsg', way: eCARD_FUNCTION_TYPE.GONGFANG, level: 11 },
  fightInCopies: {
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
  climbTower: { type: 'CmdClimbTowerBeginReqMsg', way: eCARD_FUNCTION_TYPE.SHILIANTA, level: 15 },
  donate: { type: 'CmdGuildDonateReqMsg', way: eCARD_FUNCTION_TYPE.GUILD_DONATE, level: 16 },
  fightGuildEnemy: { ...battles(enumBattleType.guildBoss), way: eCARD_FUNCTION_TYPE.GUILD_BOSS, level: 16 },
  hunt: { type: 'CmdTreasureStartReqMsg', way: eCARD_FUNCTION_TYPE.DUOBAO, level: 18 },
  seekAdventure: { type: 'CmdVoyageAcceptedReqMsg', way: eCARD_FUNCTION_TYPE.XUNBAORENWU, level: 20 },
  trainBeast: { type: 'CmdMagicCubeLevelUpReqMsg', way: eCARD_FUNCTION_TYPE.SHENSHOU, level: 22 },
  refineBeast: { type: 'CmdMagicCubeRefineReqMsg', way: eCARD_FUNCTION_TYPE.SHENSHOU, level: 22 },
  rideAlone: { ...battles(enumBattleType.expedition), way: eCARD_FUNCTION_TYPE.QIANLIDANJI, level: 36 },
} satisfies Record<string, Deed>;

/** The columns of a task that asks for a deed so many times, or until so much is reached. */
export function asks({ type, condition, way, level }: Deed, target: number) {
  return {
    finishCondition: { type, condition, target } satisfies TaskRow['finishCondition'],
    targetLocation: way,
    playerLevel: level,
  };
}
