/** Pages of the shop. */
export enum ShopPage2 {
  DaoJu = 0,
  WuJiang = 1,
  BingShu = 2,
  XunZhang = 3,
  JingJi = 4,
  LianMeng = 5,
  DuoBao = 6,
  QianLi = 7,
  TianTi = 8,
  QiQinQiZong = 9,
  Tab3v3 = 10,
  PeakDuel = 11,
  HeroWeapon = 12,
  Hundian = 13,
  JingJi2 = 14,
  CaptureCity = 15,
}

/** Shops on the exchange pages of the welfare center. */
export enum exchangeActType {
  exchangeHebei = 25,
  exchangeYuyan = 26,
  exchangeWuzi = 27,
  exchangeYonguan = 28,
}

/** Purchases whose price rises each time: the `type` of `gamePriceRef`. */
export enum eActivityCopyPrice {
  SOLDIER = 1,
  ENDLESS = 2,
  DEVIL = 3,
  GOLD = 4,
  ARENA = 5,
  GOLD_COINS = 6,
  MONEY_REWARD = 7,
  EXP = 8,
  DIFFICULT_COPIES = 9,
  MONSTER_CARD_LIMIT = 10,
  CLIMB = 11,
  TREASURE = 12,
  GUILD_QUEST = 13,
  ON_HOOK_FAST = 14,
  ON_HOOK_VOYAGE_TASK = 15,
  GUILD_BOSS_BUFF = 16,
  GUILD_BOSS_CHANLLENGE = 17,
  ELEMENT_PLANE = 18,
  ELEMENT_PLANE_TIME = 19,
  ELEMENT_PLANE_SHOP = 20,
  MASK_SHOP = 21,
  ELIMINATE_CHALLENGE_BUY_COUNT = 22,
  RUNE_AREA = 23,
  MONSTER_DEBRIS = 26,
  MAGIC_CUBE_TRIAL = 27,
  SKY_RANK = 32,
  SILK_INTERCEPT = 33,
  MINE_ENERGY = 34,
  YILING_WAR = 35,
  QIQINQIZONG = 36,
  jinglian_fuben = 39,
  CAMP_TOWER = 40,
}

/** Requirements of a shop item: its `purchaseAuthority`. `parameter` is the required amount. */
export enum ShopNeedType {
  G_LV = 1,
  PLAYER_LV = 2,
  VIP_LV = 3,
  DG_STAGE = 4,
  GUILD_WAR_LV = 6,
  GRASSLAND = 7,
}

/** When a shop changes its items: the `refreshType` of `shopLabelRef`. */
export enum RefreshShopType {
  NOT_REFRESH = 0,
  AUTO_REFRESH = 1,
  MANUAL_REFRESH = 2,
}

/** Period of a purchase limit: the `buyType` of shop items and offers. */
export enum BuyLimit {
  none = 0,
  daily = 1,
  weekly = 2,
  monthly = 3,
  inAll = 4,
}

/** Labels of purchase limits, by `buyType`. */
export const ShopLimitTipType: Readonly<Record<string, string | undefined>> = {
  type1: '每日限购',
  type2: '每周限购',
  type3: '每月限购',
  type4: '终身限购',
};
