/** The lists of tasks that the campaign model keeps, also for features outside of the campaign. */
export enum TaskType {
  ACHIEVEMENT = 1,
  DAILY = 2,
  STAGE = 5,
  HEROSTAR = 6,
  /** The underground palace, as far as everybody gets it, and what its pass adds. */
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

/** The climbs that the server runs in one common way. */
export enum PlayType {
  main = 1,
  /** The underground palace. */
  digong = 32,
}

/** How the player stands to a stage of such a climb. */
export enum eCommonTrialStageStatus {
  UNLOCK = 0,
  CHALLENGE = 1,
  PASS = 2,
}
