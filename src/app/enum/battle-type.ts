/** Kinds of battles. A stage row and a battle report carry one as `fightType`. */
export enum enumBattleType {
  /** Test battle of the battle scene. */
  test = 0,
  /** Campaign stages. */
  stage = 1,
  /** Gold daily copy. */
  gameCopyGold = 3,
  /** Challenge of the copies' hall. */
  expedition = 12,
  /** Guild boss. */
  guildBoss = 14,
  /** Arena. */
  platform = 16,
  /** Experience daily copy. */
  gameCopyExp = 17,
  /** Climb tower. */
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
  /** Rune daily copy. */
  gameCopyRune = 25,
  /** Hero daily copy. */
  gameCopyHero = 26,
  /** Beast daily copy. */
  gameCopyPet = 27,
  /** Endless trial. */
  endlessTrail = 28,
  /** Vice-general daily copy. */
  gameCopyHeroAssistant = 29,
  /** God war. */
  wargod = 31,
  /** Underground palace. */
  dg = 32,
  /** Guide's scripted battle. */
  guide = 33,
  /** Trial tower. */
  towerS = 34,
  /** Sky ladder. */
  ladder = 35,
  /** XuZhou battle. */
  xuZhou = 36,
  /** JiuZhou tournament. */
  jiuzhou = 37,
  /** Silk road, attacking a caravan. */
  silkAtk = 38,
  /** Silk road, defending a caravan. */
  silkDef = 39,
  /** Silk road boss. */
  silkBoss = 40,
  /** Expedition. */
  Epic = 41,
  /** Gem mine, attacking. */
  mine_Atk = 42,
  /** Gem mine, defending. */
  mine_Def = 43,
  /** YiLing war. */
  yilingzhizhan = 44,
  /** Seven captures, elite. */
  qiqinqizongElite = 45,
  /** Seven captures, boss. */
  qiqinqizongBoss = 46,
  /** Guild war. */
  guildWar = 47,
  /** Sparring match. */
  contest = 48,
  /** Cross-server JiuZhou tournament. */
  jiuzhoucs = 49,
  /** Three versus three. */
  threevthree = 50,
  /** Kylin battles of the divine beast feature. */
  kyLin = 52,
  /** Star challenge. */
  xingchentiaozhan = 53,
  /** Peak duel, normal match. */
  peakDuelNormal = 54,
  /** Peak duel, peak match. */
  peakDuelPeak = 55,
  /** Grassland secret realm. */
  Grassland_MiJing = 56,
  /** Grassland. */
  Grassland = 57,
  /** Divine beast event. */
  ActGodBeast = 61,
  /** Soul hall. */
  tianminghundian = 63,
  /** Refining copy. */
  jinglian_fuben = 67,
  /** Camp tower 1. */
  campTower_1 = 68,
  /** Camp tower 2. */
  campTower_2 = 69,
  /** Camp tower 3. */
  campTower_3 = 70,
  /** Camp tower 4. */
  campTower_4 = 71,
  /** Camp tower 5. */
  campTower_5 = 72,
  /** Camp tower 6. */
  campTower_6 = 73,
  /** Pinnacle tournament. */
  culmination = 74,
  /** Server boss 1. */
  bossServer_1 = 75,
  /** Server boss 2. */
  bossServer_2 = 76,
  /** Server boss 3. */
  bossServer_3 = 77,
  /** Exams in the city lord's mansion. */
  compoment = 78,
  /** Watching a report: no screen tells who won. */
  watch = 999,
}
