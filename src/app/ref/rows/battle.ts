import type { Point } from '#platform/point';
import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface StageEnemy {
  monsterRefId: number;
  level: number;
  star: number;
  /** Rank. */
  caste?: number;
  /** Position: 1 and 2 are the front row, 3 to 5 the back row. */
  location: number;
  /** Round in which the enemy joins the battle. Default: the first. */
  round?: number;
}

/** A stage, for all kinds of battles. */
export interface StageRow {
  stageRefId: number;
  /** `enumBattleType` of its battles, and the number of its table. Only `stageRef_13` contains stages of all kinds. */
  fightType: number;
  stageName: string;
  /** Previous stage; 0 for the first. */
  preStage?: number;
  playerLevel?: number;
  /** Recommended power. */
  pow?: number;
  enemy?: StageEnemy[];
  /** Support of the enemies: a divine beast, beauties and stratagems. */
  enemyHelp?: { magicCubeRefId?: number; maidRefIds?: number[]; ployRefIds?: number[] };
  time?: number;
  /** Backgrounds of battles and of the idle battle: ids of `scenceRef`. */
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
  /** Idle income for each `onHookBaseRewardInterval` of `mainStageConfigRef`. */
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
  /** First value: 0 basic attack, 1 passive skill, 2 active skill. */
  skillType: number[];
  combat?: number;
  showZi?: number;
  /** A `SKILL_FIRE_TYPE`. */
  type?: number;
  /** A `SITE_TYPE`: where the fighter moves for the attack. */
  site?: number;
  range?: number;
  /** All times are in milliseconds. */
  castDelay?: number;
  castTime?: number;
  hitTime?: number;
  hitDelay?: number;
  playTime?: number;
  order?: number;
  args?: number[];
  castShift?: Point;
  bulletShift?: Point;
  /** URLs of components, without `ui://`. */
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

/** Targets of a skill's effect. */
export type SkillTarget =
  // Enemies. `near` is a fighter of the front row, or of the back row if nobody stands in front of it.
  | 'near'
  | 'any'
  | 'strongest'
  | 'front'
  | 'back'
  | 'three'
  | 'enemies'
  /** Targets that the previous effect has hit. */
  | 'hit'
  // Own side
  | 'self'
  | 'allies'
  | 'fallen';

/** Columns that only servers read: they calculate the battle. */
interface SkillEffectRule {
  /** Default: the effect only applies its buff. */
  does?: 'hurt' | 'heal' | 'revive';
  aim: SkillTarget;
  /** Strength in ten-thousandths of the attack or, with `ofLife`, of the target's HP. */
  ratio?: number;
  ofLife?: 1;
  /** Probability in ten-thousandths. Default: always. */
  chance?: number;
  /** Duration of the buff in the target's turns. Default: the whole battle. */
  turns?: number;
}

interface SkillEffectRow extends SkillEffectRule {
  /** Id of the skill, followed by two digits. */
  id: number;
  name: string;
  dec: string;
  /** Row of `skillBuffRef`; 0 without a buff. */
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
      /** Effect that is shown while the buff lasts. */
      lastingUrl?: string;
      /** For servers: the fighter skips its turns. */
      stops?: 1;
      /** For servers: the fighter loses or gains HP at the start of each turn. */
      eachTurn?: 'hurt' | 'heal';
      /** For servers: a shield, which takes damage before the fighter does. */
      absorbs?: 1;
    };
    fightRef: {
      refId: number;
      /** An `enumBattleType`. */
      type: number;
      key: string;
      keepType: number;
      /** VIP level that allows skipping the battle; -1 for never. */
      vipLevel: number;
      limitRound?: number;
      selectMonsterNumber?: number;
      dispatchMonsterNumber?: number;
      maxPowerRatio?: number;
    };
    fightRoundRef: { type: number; round: number; effect: [attribute: number, value: number][] };
    /** Background of a battle or an idle battle. */
    scenceRef: {
      id: number;
      url: string[];
      /** Width in pixels after which the idle battle's background repeats. */
      width?: number[];
      /** Enemies in the idle battle, for each ten levels of the player. */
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
