/** Difficulties of an expedition. */
export enum ExpeditionDifficultyEnum {
  NO_SELECT = 0,
  ORDINARY = 1,
  DIFFICULT = 2,
  HELL = 3,
}

/** Names of the difficulties. The keys are "index" plus the difficulty's number. */
export enum ExpeditionLevelNameType {
  index1 = '普通',
  index2 = '困难',
  index3 = '地狱',
}

/** Main modes of the copies' hall. */
export enum GameCopyMainType {
  日常副本 = '日常副本',
  神将试炼 = '神将试炼',
  千里单骑 = '千里单骑',
  战神殿 = '战神殿',
}

/** Daily dungeons, in the order of the list. */
export enum DailyInstanceType {
  铜钱副本 = '铜钱副本',
  经验副本 = '经验副本',
  武将副本 = '武将副本',
  神兽副本 = '神兽副本',
  天命副本 = '天命副本',
  副将副本 = '副将副本',
  精炼副本 = '精炼副本',
}
