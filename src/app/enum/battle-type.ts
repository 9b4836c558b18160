/** Kinds of battles: the `fightType` of stage rows and battle reports. */
export enum enumBattleType {
  /** Test battle in the battle scene. */
  test = 0,
  stage = 1,
  /** Daily dungeon for gold. */
  gameCopyGold = 3,
  /** Challenge in the copies' hall. */
  expedition = 12,
  guildBoss = 14,
  /** Arena. */
  platform = 16,
  /** Daily dungeon for experience. */
  gameCopyExp = 17,
  tower = 18,
  /** Wei camp site. */
  WeiSite = 19,
  /** Shu camp site. */
  ShuSite = 20,
  /** Wu camp site. */
  WuSite = 21,
  /** God camp site. */
  GodSite = 22,
  /** Devil camp site. */
  DevilSite = 23,
  /** Daily dungeon for runes. */
  gameCopyRune = 25,
  /** Daily dungeon for heroes. */
  gameCopyHero = 26,
  /** Daily dungeon for beasts. */
  gameCopyPet = 27,
  endlessTrail = 28,
  /** Daily dungeon for vice generals. */
  gameCopyHeroAssistant = 29,
  wargod = 31,
  /** Underground palace. */
  dg = 32,
  /** Scripted battle of the guide. */
  guide = 33,
  towerS = 34,
  ladder = 35,
  xuZhou = 36,
  /** JiuZhou tournament on one server. */
  jiuzhou = 37,
  /** Silk road, attacking a caravan. */
  silkAtk = 38,
  /** Silk road, defending a caravan. */
  silkDef = 39,
  /** Silk road boss. */
  silkBoss = 40,
  Epic = 41,
  /** Gem mine: attack. */
  mine_Atk = 42,
  /** Gem mine: defence. */
  mine_Def = 43,
  yilingzhizhan = 44,
  /** Seven captures: elite enemies. */
  qiqinqizongElite = 45,
  /** Seven captures: the boss. */
  qiqinqizongBoss = 46,
  guildWar = 47,
  /** Friendly match against another player. */
  contest = 48,
  /** JiuZhou tournament between servers. */
  jiuzhoucs = 49,
  threevthree = 50,
  /** Kylin battles of the divine beast feature. */
  kyLin = 52,
  /** Star challenge. */
  xingchentiaozhan = 53,
  /** Peak duel: normal match. */
  peakDuelNormal = 54,
  /** Peak duel: peak match. */
  peakDuelPeak = 55,
  /** Secret realm of the grassland. */
  Grassland_MiJing = 56,
  Grassland = 57,
  /** Divine beast event. */
  ActGodBeast = 61,
  /** Soul hall. */
  tianminghundian = 63,
  /** Daily dungeon for refining. */
  jinglian_fuben = 67,
  /** Camp towers, one for each camp. */
  campTower_1 = 68,
  campTower_2 = 69,
  campTower_3 = 70,
  campTower_4 = 71,
  campTower_5 = 72,
  campTower_6 = 73,
  /** Pinnacle tournament. */
  culmination = 74,
  /** Bosses that all players of a server fight together. */
  bossServer_1 = 75,
  bossServer_2 = 76,
  bossServer_3 = 77,
  /** Exams in the city lord's mansion. */
  compoment = 78,
  /** Replay of a battle report. No result screen follows. */
  watch = 999,
}
