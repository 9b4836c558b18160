/** Kinds of goods in the client. */
export enum BAG_ITEM_TYPE {
  PLAYER_RES = 0,
  ITEM = 1,
  PET = 2,
  EQUIP = 3,
  EQUIP_DEBRIS = 4,
  HERO = 5,
  HERO_DEBRIS = 6,
  RUNE = 7,
  PET_MAGIC = 8,
  PET_MAGIC_DEBRIS = 9,
  TACTICS = 10,
  NEW_RES = 11,
  BEAUTY = 12,
  HERO_BADGE = 13,
  GEM = 14,
  DECORATION = 15,
  ASSISTANTMONSTER = 16,
  ASSISTANTMONSTER_DEBRIS = 17,
  SKYBOOKPLOY = 18,
  JEWEL = 19,
  CATILLA = 20,
  HERO_SKIN = 21,
  GEM_DEBRIS = 22,
  HERO_DEBRIS_RANDOM = 23,
  TITLE = 24,
  ITEM_PET_MAGIC = 25,
  BEAUTY_DEBRIS = 26,
  BATTLE_HORSE_DEBRIS = 27,
  BATTLE_HORSE = 28,
  BATTLE_BAG_SKILL_CUSTOMIZATION = 29,
  HERO_WEAPON = 30,
  WEAPON_DEBRIS = 31,
  REFINE_CORE = 32,
}

/** Kinds of goods in server messages. */
export enum ServerGoodsType {
  playerRes = 1,
  item = 2,
  ornament = 3,
  ornament_fragment = 4,
  magic_cube = 5,
  equipment = 6,
  equipment_fragment = 7,
  monster = 8,
  mmonster_fragment = 9,
  rune = 10,
  magic_cube_illusion = 11,
  magic_cube_illusion_fragment = 12,
  tactics = 13,
  sundries = 15,
  maid = 16,
  badge = 17,
  gemstone = 18,
  decoration = 19,
  assistant_monster = 20,
  assistant_monster_fragment = 21,
  sky_book_ploy = 22,
  jewel = 23,
  catilla = 24,
  battleHorse = 25,
}

/** Details or dialogs that a tap on goods opens. */
export enum BAG_ITEM_TYPE_CLICK {
  ITEM_NORMAL = 0,
  EQUIP_NORMAL = 1,
  HERO_DEBRIS = 2,
  HERO_RANDOM_DEBRIS = 3,
  RUNE = 4,
  TACTICS = 5,
  ITEM_RANDOM = 6,
  ITEM_GIT_BAG_SELECTED = 7,
  ITEM_TITLE = 8,
  ITEM_PET_MAGIC = 9,
  GEM = 10,
  GEM_DEBRIS = 11,
  DECORATION = 12,
  ASSISTANTMONSTER = 13,
  ASSISTANTMONSTER_DEBRIS = 14,
  BEAUTY_DEBRIS = 15,
  PET_MAGIC_DEBRIS = 16,
  SKYBOOKPLOY = 17,
  JEWEL = 18,
  CATILLA = 19,
  BATTLE_HORSE_DEBRIS = 20,
  BATTLE_HORSE = 21,
  BATTLE_BAG_SKILL_CUSTOMIZATION = 22,
  HERO_WEAPON = 23,
  WEAPON_DEBRIS = 24,
  REFINE_CORE = 25,
  RUNE_ATTR_SELECT = 26,
}

/** Pages of the bag. */
export enum BAG_CLASSIFY_TYPE {
  BAG_CLASSIFY_ITEM = 0,
  BAG_CLASSIFY_EQUIP = 1,
  BAG_CLASSIFY_DECORATION = 2,
  BAG_CLASSIFY_ASSISTANTMONSTER = 3,
  BAG_CLASSIFY_DEBRIS = 4,
  BAG_CLASSIFY_RUNE = 5,
  BAG_CLASSIFY_GEM = 6,
  BAG_CLASSIFY_SKYBOOKPLOY = 7,
  HERO_DEBRIS_RECYCLE = 8,
  BAG_CLASSIFY_JEWEL = 9,
  BAG_CLASSIFY_CATILLA = 10,
  BAG_CLASSIFY_REFINE = 11,
  BAG_BATTLE_HORSE = 12,
}

/** `type` of an item row. */
export enum ITEM_TYPE {
  ITEM = 1,
  TITLE = 2,
  HERO_DEBRIS_RANDOM = 3,
  PET_LINGLI = 4,
  FRAME = 5,
  CHATBUBBLE = 6,
  BEAUTY_DEBRIS = 7,
  ITEM_RUNE = 8,
  ITEM_PET_MAGIC = 9,
  GEM_DEBRIS = 11,
  BATTLE_HORSE_DEBRIS = 12,
  BATTLE_BAG_SKILL_CUSTOMIZATION = 13,
}

/** `effectType` of an item row: the effect of using the item. */
export enum ITEM_EFFECT_TYPE {
  GOOD_REWARD = 1,
  BOX = 7,
  COMPOSE = 8,
  SELE_OPTION = 9,
  RECHARGE = 10,
  PERFECT_JEWEL = 11,
  BATTLE_HORSE = 12,
  RUNE = 13,
  BATTLE_HORSE_SKILL = 14,
}

/** `useType` of an item row: how the item is used. */
export enum ITEM_USE_TYPE {
  USE = 1,
  N_TO_ITEM = 2,
  AUTO_USE = 3,
  SMELT = 4,
}

/** Values of the player that unlock conditions list like goods. */
export enum PLAYER_RES {
  LEVEL = 100032,
  VIP_LEVEL = 100034,
}

/** Currencies: goods whose amounts are fields of the player's record. */
export enum Currency {
  gold = 100001,
  diamonds = 100002,
  arenaCoins = 100003,
  lordExperience = 100005,
  heroExperience = 100012,
  intelligence = 100016,
  summonPoints = 100017,
  sageCoins = 100018,
  heroSouls = 100019,
  honourMedals = 100020,
  relicStones = 100021,
  runeLuck = 100022,
  rideCoins = 100023,
  friendshipPoints = 100024,
  treasurePoints = 100025,
  activityPoints = 100026,
  beastMana = 100027,
  vipExperience = 100035,
}

/** Items that several features use. Items of a single feature are declared there. */
export enum Item {
  /** Pays for a draw from the pool with all heroes. */
  commonVoucher = 200001,
  /** Pays for a draw from the pool with the best heroes. */
  rareVoucher = 200002,
  /** Needed to raise a hero's rank. */
  ascensionPill = 200003,
  goldChest = 200004,
  experienceChest = 200005,
  /** Contains random supplies. */
  campaignChest = 200006,
  /** Contains supplies of the player's choice. */
  choiceChest = 200010,
  shardsOf4Stars = 200007,
  shardsOf5Stars = 200008,
  /** Refund for heroes that were spent on another hero's stars, when that hero is reset. */
  markOf3Stars = 200263,
  markOf4Stars = 200202,
  markOf5Stars = 210286,
  beastPill = 200251,
  beastBook = 200252,
  /** Turns a hero into another one. */
  rebirthStone = 200264,
  /** Material for divine weapons. */
  ironEssence = 200325,
  refiningStone = 200460,
  luckyCharm = 200462,
  /** Pays for a title. */
  titleStone = 200311,
  /** Pays one yuan of any offer. */
  payVoucher = 200376,
  /** Like `payVoucher`, but expires. */
  limitedVoucher = 200377,
  renameCard = 200305,
  guildRenameCard = 200306,
}
