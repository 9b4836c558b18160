/** Task lists that the campaign model keeps, also for other features. */
export enum TaskType {
  ACHIEVEMENT = 1,
  DAILY = 2,
  STAGE = 5,
  HEROSTAR = 6,
  /** Underground palace: free rewards, and the additional ones of its pass. */
  DG_1 = 7,
  DG_2 = 8,
  Chapter = 10,
  SuperGod = 13,
  Tower = 22,
  TowerS_1 = 23,
  TowerS_2 = 24,
  PeakDuel = 43,
  Grassland_1 = 47,
  Grassland_2 = 48,
  Gem = 49,
  XuZhou = 50,
  GodHero = 51,
  CityPointTask = 52,
  CityPointWeekTask = 53,
  CityPoint = 54,
}

/** Dungeons that share their requests and rules on the server. */
export enum PlayType {
  main = 1,
  /** The underground palace. */
  digong = 32,
}

/** State of a stage in such a dungeon. */
export enum eCommonTrialStageStatus {
  UNLOCK = 0,
  CHALLENGE = 1,
  PASS = 2,
}
