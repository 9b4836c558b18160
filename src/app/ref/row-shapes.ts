// Types of columns that many tables have.

/** An amount of goods: an entry of a price or a reward. */
export interface Goods {
  refId: number;
  number: number;
}

/** A change of an attribute. It depends on the attribute which of the values is a percentage, see `GameConsts`. */
export interface AttributeEffect {
  /** The attribute: `refId` of `attributeRef`. */
  type: number;
  addValue?: number;
  incValue?: number;
}

/** A requirement that the player must have reached. */
export interface Condition {
  type: 'res' | 'monsterLevel' | 'firstPassMainStage' | 'climbTower' | 'trialTowerStar' | 'pack';
  /** For `res`: the `PLAYER_RES` to compare. */
  subType?: number;
  /** For `pack`: `refId` of another pack in the same list that must be sold out. */
  value: number;
}

/** An effect for the whole account, such as a longer idle time. `type` is that of `systemEffectRef`. */
export interface SystemEffect {
  type: number;
  number: number;
  subType?: number;
}

/** Reward for the ranks from `min` to `max`. */
export interface RankReward {
  min: number;
  max: number;
  reward: Goods[];
}

/** Name and position of an animated figure. */
export interface Bone {
  name: string;
  x: number;
  y: number;
}

/** Columns that all kinds of goods have. */
export interface GoodsRow {
  refId: number;
  name: string;
  icon?: string;
  desc?: string;
  tips?: string;
  quality?: number;
  precious?: number;
  order?: number;
  /** For heroes: their stars when the player gets them. */
  initialStar?: number;
  /** Sources of the goods: ids of `getAwayRef`. */
  obtainMethod?: number[];
}

/** Heroes that are consumed. */
export interface HeroStuff {
  star: number;
  number: number;
  /** -1: the hero himself; -2: the hero `monsterRefId`; 0: any camp. */
  camp?: number;
  campList?: number[];
  monsterRefId?: number;
}

/** A bot as opponent. */
export interface ComputerPlayer {
  index: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

/** A seat of honour, with the bot that holds it until a player takes it. */
export interface Seat {
  refId: number;
  type: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

/** Row of a settings table. `Settings` declares the types of the values; `settingsIn` reads the settings of events. */
export interface SettingRow {
  key: string;
  value: unknown;
}
