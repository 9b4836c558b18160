import type { Point } from '#platform/point';
import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface StageEnemy {
  monsterRefId: number;
  level: number;
  star: number;
  /** His rank. */
  caste?: number;
  /** 1 and 2 stand in front, 3 to 5 behind them. */
  location: number;
  /** The round in which he joins the battle. Without it he is there from the start. */
  round?: number;
}

/** A stage of any kind of battle. */
export interface StageRow {
  stageRefId: number;
  /** The `enumBattleType` of its battles, which is also the number of its table. Only table 13 holds stages of any kind. */
  fightType: number;
  stageName: string;
  /** The stage before it, 0 for the first. */
  preStage?: number;
  playerLevel?: number;
  /** The power that is recommended. */
  pow?: number;
  enemy?: StageEnemy[];
  /** What stands behind the enemies: a divine beast, beauties and stratagems. */
  enemyHelp?: { magicCubeRefId?: number; maidRefIds?: number[]; ployRefIds?: number[] };
  time?: number;
  /** Where the battle takes place, and where the idle battle does: ids of `scenceRef`. */
  scene?: number;
  rollScene?: number;
  sign?: string;
  teamLimitRefId?: number;
  teamLaw?: number;
  modelId?: number;
  scale?: { scale: number };
  firstReward?: Goods[];
  reward?: Goods[];
  firstDropList?: Goods[];
  dropList?: Goods[];
  /** What an idle player gets each time that `onHookBaseRewardInterval` of `mainStageConfigRef` has passed. */
  onHookBaseReward?: Goods[];
  onHookRandomReward?: Goods[];
  onHookDiamondReward?: Goods[];
  intelligenceMax?: number;
}

interface SkillRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  level: number;
  /** The first is 0 for a common attack, 1 for a passive skill, 2 for an active one. */
  skillType: number[];
  combat?: number;
  showZi?: number;
  /** A `SKILL_FIRE_TYPE`. */
  type?: number;
  /** A `SITE_TYPE`: where the fighter goes to strike. */
  site?: number;
  range?: number;
  /** Milliseconds. */
  castDelay?: number;
  castTime?: number;
  hitTime?: number;
  hitDelay?: number;
  playTime?: number;
  order?: number;
  args?: number[];
  castShift?: Point;
  bulletShift?: Point;
  /** Components without their `ui://`. */
  startEff?: string[];
  castEffect?: string[];
  bulletEffect?: string[];
  hitEffect?: string[];
  /** Keys of `audio`. */
  startSound?: string;
  flySound?: string;
  hitSound?: string;
  yellSound?: string;
  attackTimes?: { type: number; pramas: { time: number; percent: number }[] };
  hitchange?: number;
  propertyEffect?: AttributeEffect[];
  same?: number;
}

/** Whom an effect of a skill meets. */
export type SkillAim =
  // Enemies. `near` is one of the front row, or of the back row when nobody stands before it.
  | 'near'
  | 'any'
  | 'strongest'
  | 'front'
  | 'back'
  | 'three'
  | 'enemies'
  /** Those whom the effect before it has hit. */
  | 'hit'
  // The own side
  | 'self'
  | 'allies'
  | 'fallen';

/** What only servers read, since they alone decide what skills do. */
interface SkillDeed {
  /** Without it the effect is nothing but its buff. */
  does?: 'hurt' | 'heal' | 'revive';
  aim: SkillAim;
  /** How much, in hundredths of a percent of the attack, or of the life of whom it meets. */
  ratio?: number;
  ofLife?: 1;
  /** Hundredths of a percent; certain without it. */
  chance?: number;
  /** How many turns of its holder the buff lasts. Without it the whole battle. */
  turns?: number;
}

interface SkillEffectRow extends SkillDeed {
  /** The skill's id with two more digits. */
  id: number;
  name: string;
  dec: string;
  /** The row of `skillBuffRef`, 0 when it leaves no buff. */
  type: number;
  skillType: number[];
  effectOrder?: number;
  hideActionEff?: number;
  joinToAfter?: number;
  resId?: number;
  buffUrl?: string;
  args?: { targetCaste?: number; attribute?: AttributeEffect[]; skyBookAttribute?: AttributeEffect[] };
  group?: number;
  upOrDown?: number;
  buffClean?: { type: string }[];
}

declare module '../ref-rows' {
  interface RefRows {
    [stages: `stageRef_${number}`]: StageRow;
    skillRef: SkillRow;
    skillEffectRef: SkillEffectRow;
    skillEffResRef: { id: number; resUrl: string[] };
    skillBuffRef: {
      id: number;
      showType?: number;
      strUrl?: string;
      icon?: string;
      /** What is seen of it as long as somebody has it. */
      lastingUrl?: string;
      /** For servers: who has it misses his turns. */
      stops?: 1;
      /** For servers: who has it loses or gains life at the beginning of each of his turns. */
      eachTurn?: 'hurt' | 'heal';
      /** For servers: who has it is hurt only when it is used up. */
      absorbs?: 1;
    };
    fightRef: {
      refId: number;
      /** An `enumBattleType`. */
      type: number;
      key: string;
      keepType: number;
      /** The VIP level from which a battle can be ended at once, -1 for never. */
      vipLevel: number;
      limitRound?: number;
      selectMonsterNumber?: number;
      dispatchMonsterNumber?: number;
      maxPowerRatio?: number;
    };
    fightRoundRef: { type: number; round: number; effect: [attribute: number, value: number][] };
    /** The land behind an idle battle, or the one behind a battle. */
    scenceRef: {
      id: number;
      url: string[];
      /** After how many pixels the idle battle's land begins anew. */
      width?: number[];
      /** For each ten levels of the player the enemies that come towards him. */
      modelIds?: number[][];
      vestCode?: number;
      type?: number;
    };
  }
}

export const rules: TableRules = {
  stageRef: {
    id: ['stageRefId'],
    refersTo: { preStage: 'stage', scene: 'scenceRef', rollScene: 'scenceRef', modelId: 'ornamentRef' },
  },
  skillRef: {
    refersTo: { startSound: 'audio', flySound: 'audio', hitSound: 'audio', yellSound: 'audio' },
  },
  fightRoundRef: { id: ['type', 'round'] },
  skillEffectRef: { refersTo: { type: 'skillBuffRef', resId: 'skillEffResRef' } },
};
