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

/** Battles of some kinds, which are numbers of `enumBattleType`. */
const battles = (...kinds: number[]) => ({ type: 'battles', condition: kinds.join() });

/** What every list of tasks can ask for. Those that no feature counts yet are not given out. */
export const deeds = {
  takeIncome: { type: 'CmdMainTakeRewardReqMsg', way: 101 },
  fightQuickly: { type: 'CmdFastMainReqMsg', way: 2101, level: 6 },
  fightStages: { ...battles(1), way: 101 },
  winStages: { type: 'stagesWon', way: 101 },
  takeOnlineReward: { type: 'CmdOnlineRewardTakeReqMsg', way: 101 },
  rise: { type: 'level', way: 101 },
  comeEveryDay: { type: 'daysHere', way: 101 },

  trainHeroes: { type: 'CmdMonsterLevelUpReqMsg', way: 1201 },
  drawHeroes: { type: 'heroesDrawn', way: 1101 },
  drawFineHeroes: { type: 'drawnFrom', condition: 1001, way: 1102 },
  growStrong: { type: 'power', way: 1201 },
  bestHeroLevel: { type: 'bestHeroLevel', way: 1201 },
  bestHeroStar: { type: 'bestHeroStar', way: 1203 },

  giveFriendship: { type: 'CmdGiveFriendshipPointReqMsg', way: 2901, level: 5 },
  buyGold: { type: 'CmdPlayerPurchaseGoldReqMsg', way: 5801, level: 7 },
  shop: { type: 'CmdShopPurchaseReqMsg', way: 1002, level: 8 },
  fightInArena: { ...battles(16), way: 404, level: 10 },
  forge: { type: 'CmdEquipmentForgeReqMsg', way: 2501, level: 11 },
  improveGear: { type: 'CmdEquipmentGradeReqMsg', way: 2501, level: 11 },
  fightInCopies: { ...battles(3, 17, 25, 26, 27, 29, 67), way: 201, level: 14 },
  climbTower: { type: 'CmdClimbTowerBeginReqMsg', way: 2201, level: 15 },
  donate: { type: 'CmdGuildDonateReqMsg', way: 303, level: 16 },
  fightGuildEnemy: { ...battles(14), way: 302, level: 16 },
  hunt: { type: 'CmdTreasureStartReqMsg', way: 2304, level: 18 },
  seekAdventure: { type: 'CmdVoyageAcceptedReqMsg', way: 2102, level: 20 },
  trainBeast: { type: 'CmdMagicCubeLevelUpReqMsg', way: 1601, level: 22 },
  refineBeast: { type: 'CmdMagicCubeRefineReqMsg', way: 1601, level: 22 },
  rideAlone: { ...battles(12), way: 206, level: 36 },
} satisfies Record<string, Deed>;

/** The columns of a task that asks for a deed so many times, or until so much is reached. */
export function asks({ type, condition, way, level }: Deed, target: number) {
  return {
    finishCondition: { type, condition, target } satisfies TaskRow['finishCondition'],
    targetLocation: way,
    playerLevel: level,
  };
}
