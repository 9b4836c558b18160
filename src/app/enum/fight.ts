/** Kinds of actions in a battle report: their `type`. Only the replay itself creates `helpShow`. */
export enum PlayerActionType {
  attack = 1,
  magicCube = 2,
  buff = 3,
  updateMagicCubePower = 4,
  maid = 5,
  skyBook = 6,
  removeBuffs = 7,
  helpShow = 88,
}

/** Reasons for a change of HP: `hpRecover` of a fighter's state. 0 stands for no change. */
export enum HpChange {
  healed = 1,
  hurt = 2,
}

/** Sides of a battle. */
export enum CampType {
  Left = 0,
  Right = 1,
}

/** How a skill reaches its targets. */
export enum SKILL_FIRE_TYPE {
  WIFE = -888,
  MAGIC = -999,
  SKY_BOOK = -1000,
  NORMAL = 1,
  FLY = 2,
  CHAIN = 4,
  ROW = 5,
  ONLINE = 6,
  TANTAN = 7,
  LINE_FLY = 8,
  BILLOWS = 9,
  AOE = 10,
  MANY_NEAR = 11,
}

/** Where a skill's effect is drawn. */
export enum SITE_TYPE {
  NONE = 0,
  TARGET = 1,
  CENTER = 2,
}

/** Attributes of heroes: the `refId` of `attributeRef`. */
export enum AttributeType {
  nowHp = 1,
  maxHp = 2,
  atk = 3,
  def = 5,
  critAdd = 7,
  critDel = 8,
  critRate = 9,
  dodgeRate = 10,
  hitRate = 11,
  damageAdd = 12,
  damageDel = 13,
  attackRange = 15,
  turnHurt = 16,
  absorbHp = 17,
  blockNear = 18,
  blockFar = 19,
  ignorePhy = 20,
  ignoreMagic = 21,
  speed = 22,
  critDamage = 23,
  damageMT = 24,
  damageWarrior = 25,
  damageShooter = 26,
  damageMaster = 127,
  damageAuxiliary = 128,
  turnHurt_near = 27,
  turnHurt_far = 28,
  recoverRate = 29,
  phyDel = 34,
  magicDel = 35,
  control = 50,
  resistControl = 51,
  resistCrit = 52,
  treatment = 53,
  beTreated = 54,
  pAtkdamage = 55,
  mAtkdamage = 56,
  pImmunity = 57,
  mImmunity = 58,
  tenacity = 59,
  critHit = critDamage,
  skill = 61,
  ranAttribute = 62,
  strategy = 63,
  level = 64,
  realDamage = 65,
  strength = 66,
  intelligence = 67,

  // War horses
  battleHorsemaxHp = 84,
  battleHorseatk = 85,
  battleHorsedef = 86,
  battleHorsespeed = 87,

  // Parameters of skills
  attackType = 1000,
  target = 1001,
  distanceMin = 1002,
  distanceMax = 1003,

  // Others
  keepCount = 2000,
  playerSpeed = 2001,
  levelLimit = 2002,
  totalAtk = 2003,

  // For all heroes of a class: the class's number followed by the attribute's
  TANK_maxHp = 100002,
  TANK_atk = 100003,
  TANK_def = 100005,
  TANK_speed = 100022,
  WARRIOR_maxHp = 200002,
  WARRIOR_atk = 200003,
  WARRIOR_def = 200005,
  WARRIOR_speed = 200022,
  MASTER_maxHp = 400002,
  MASTER_atk = 400003,
  MASTER_def = 400005,
  MASTER_speed = 400022,
  ASSIST_maxHp = 500002,
  ASSIST_atk = 500003,
  ASSIST_def = 500005,
  ASSIST_speed = 500022,
}
