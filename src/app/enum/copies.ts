/** The state of a stage of the daily copies. */
export enum eCommonTrialStageStatus {
  UNLOCK = 0,
  CHALLENGE = 1,
  PASS = 2,
}

/** The difficulty chosen for an expedition. */
export enum ExpeditionDifficultyEnum {
  NO_SELECT = 0,
  ORDINARY = 1,
  DIFFICULT = 2,
  HELL = 3,
}

/** Its names: "index" with the number of the difficulty behind it. */
export enum ExpeditionLevelNameType {
  index1 = '普通',
  index2 = '困难',
  index3 = '地狱',
}

/** The main modes of the copies hall. */
export enum GameCopyMainType {
  日常副本 = '日常副本',
  神将试炼 = '神将试炼',
  千里单骑 = '千里单骑',
  战神殿 = '战神殿',
}
