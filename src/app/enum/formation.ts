/** Teams that a player saves, one for each kind of battle. */
export enum FormationType {
  main = 1,
  /** Defends the player's rank in the arena. While it is empty, the main team does. */
  arena = 2,
  climbTower = 7,
  trialTower = 8,
  endlessTrial = 9,
  /** JiuZhou tournament on the player's server. */
  jiuZhou = 12,
  /** JiuZhou tournament between servers. */
  jiuZhouCS = 13,
  Ladder = 14,
  /** Its heroes can't be changed until the run is over. */
  xuZhou = 15,
  silk = 17,
  silkDef = 18,
  Epic = 19,
  mine_Atk = 20,
  mine_Def = 21,
  yilingzhizhan = 22,
  qiqinqizong = 23,
  /** The two teams that attack the king. */
  qiqinqizong_1 = 24,
  qiqinqizong_2 = 25,
  threeVthree = 27,
  peakDuelNormal = 29,
  peakDuelPeak = 30,
  grassland = 33,
  city1 = 36,
  city2 = 37,
  city3 = 38,
  /** Teams for the other camp towers follow with the next numbers. */
  campTower_1 = 39,
  culmination = 45,
  bossServer_1 = 46,
  bossServer_2 = 47,
  bossServer_3 = 48,
  compoment = 49,
}

/** Further teams. */
export enum heroFormationType {
  stage = 1,
  worldBoss = 3,
  expedition = 6,
  tower = 10,
  dg = 32,
}

/** Kinds of stages. The idle battle uses `MJ` and `MAIN` to choose its team. */
export enum StageType {
  MAIN = 1,
  BOSS = 2,
  GOLD = 3,
  BOUNTY = 4,
  PVP = 5,
  DUNGEONS = 6,
  RIDDLE = 7,
  GUIDE = 8,
  MAIN_OR_DUNGEONS = 9,
  TEST = 10,
  SOLO = 11,
  Expedition = 12,
  UNION = 13,
  UNION_BOSS = 14,
  OLD = 15,
  MJ = 32,
}

/** Keys of further values that are saved with a team. */
export enum CmdFormationFunctionParamKeyType {
  EXPEDITION_CHAPTER_INFO_TOGGLE = '0',
  EXPEDITION_FORMATION_TOGGLE = '1',
  XUZHOU_CHOOSE_LEVEL_TOGGLE = '2',
  XUZHOU_CHOOSE_HERO = 'XUZHOU_CHOOSE_HERO',
  ARENA_CHALLENGE = 'ARENA_CHALLENGE',
}

/** Saved values of the option to skip a battle. */
export enum CmdFormationFunctionParamValueType {
  NOT_CHECK = 0,
  CHECK = 1,
}
