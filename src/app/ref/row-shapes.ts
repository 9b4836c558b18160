// Shapes that columns of many tables have.

/** So many of some goods: an entry of a price or of a reward. */
export interface Goods {
  refId: number;
  number: number;
}

/** A change of an attribute. Which of the values is a percentage depends on the attribute, see `GameConsts`. */
export interface AttributeEffect {
  /** The attribute: a `refId` of `attributeRef`. */
  type: number;
  addValue?: number;
  incValue?: number;
}

/** Something that a player must have reached. */
export interface Condition {
  type: 'res' | 'monsterLevel' | 'firstPassMainStage' | 'climbTower' | 'trialTowerStar' | 'pack';
  /** For `res`: the `PLAYER_RES` that counts. */
  subType?: number;
  /** For `pack`: another pack of the same list, of which nothing may be left. */
  value: number;
}

/** An effect of the whole player, such as a longer idle time. `type` is that of `systemEffectRef`. */
export interface SystemEffect {
  type: number;
  number: number;
  subType?: number;
}

/** What is won with a rank from `min` to `max`. */
export interface RankReward {
  min: number;
  max: number;
  reward: Goods[];
}

/** A skeleton by its name, and where it stands. */
export interface Bone {
  name: string;
  x: number;
  y: number;
}

/** What all goods say about themselves, whichever table holds them. */
export interface GoodsRow {
  refId: number;
  name: string;
  icon?: string;
  desc?: string;
  tips?: string;
  quality?: number;
  precious?: number;
  order?: number;
  /** What a hero begins with. */
  initialStar?: number;
  /** Ways to get more of it: ids of `getAwayRef`. */
  obtainMethod?: number[];
}

/** Heroes that are used up. */
export interface HeroStuff {
  star: number;
  number: number;
  /** -1 the hero himself, -2 the hero named by `monsterRefId`, 0 any camp. */
  camp?: number;
  campList?: number[];
  monsterRefId?: number;
}

/** An opponent that the server plays. */
export interface ComputerPlayer {
  index: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

/** A seat of honour, and who keeps it until a player takes it. */
export interface Seat {
  refId: number;
  type: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

/** A setting as its table brings it. `Settings` knows what each value is, and `settingsIn` reads those of events. */
export interface SettingRow {
  key: string;
  value: unknown;
}
