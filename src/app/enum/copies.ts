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

/** The daily copies, in the order in which they are listed. */
export enum DailyInstanceType {
  铜钱副本 = '铜钱副本',
  经验副本 = '经验副本',
  武将副本 = '武将副本',
  神兽副本 = '神兽副本',
  天命副本 = '天命副本',
  副将副本 = '副将副本',
  精炼副本 = '精炼副本',
}
