import type { CmdMonsterVO, CmdTacticalVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

/** One side before the battle. See `armies.ts` for ways to create it. */
export interface Army {
  /** 0 for the enemies of a stage. */
  playerId: Int64;
  name: string;
  /** The player's server. */
  server?: { id: number; name: string };
  teamRefId?: number;
  power?: number;
  heroes: readonly ArmyHero[];
  /** The camp that the relief hero counts towards for camp bonuses. */
  reliefCamp?: number;
  /** `illusionRefId` is the skin in which clients draw the beast. */
  beast?: { refId: number; skillLevel: number; illusionRefId?: number };
  /** Several beauties use one skill together. */
  beauties?: readonly { refId: number; skillLevel: number }[];
  ploys?: readonly { refId: number; star: number }[];
  /** The army's battle array (战阵). */
  array?: CmdTacticalVO;
  /** Additional attributes of all heroes in this battle. */
  gains?: readonly AttributeEffect[];
}

export interface ArmyHero {
  /** `nowHpRatio` is the share of HP that the hero has left from earlier battles. */
  hero: CmdMonsterVO;
  /** 1 and 2 are the front row, 3 to 5 the back row. 0 is off the field. */
  location: number;
  /** The round in which the hero joins the battle. Default: from the beginning. */
  round?: number;
  /** The active skill is ready in the first round. */
  isReady?: true;
  /** Marks the relief hero, who gives the team a bonus even without fighting. */
  isRelief?: true;
}
