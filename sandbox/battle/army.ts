import type { CmdMonsterVO, CmdTacticalVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

/** Those who fight on one side, before the battle: `armies.ts` gives some. */
export interface Army {
  /** 0 for those whom a stage sets against the player. */
  playerId: Int64;
  name: string;
  /** Where a player comes from. */
  server?: { id: number; name: string };
  teamRefId?: number;
  power?: number;
  heroes: readonly ArmyHero[];
  /** The camp that the relief hero counts as. */
  reliefCamp?: number;
  /** It is seen as an illusion if it wears one. */
  beast?: { refId: number; skillLevel: number; illusionRefId?: number };
  /** Several act together. */
  beauties?: readonly { refId: number; skillLevel: number }[];
  ploys?: readonly { refId: number; star: number }[];
  /** The array in which it stands. */
  array?: CmdTacticalVO;
  /** What all of them gain for this battle. */
  gains?: readonly AttributeEffect[];
}

export interface ArmyHero {
  /** His `nowHpRatio` is what he has left of his life, if he has fought before. */
  hero: CmdMonsterVO;
  /** 1 and 2 stand in front, 3 to 5 behind them. Who has 0 stays off the field. */
  location: number;
  /** The round in which he joins the battle; nothing for those who begin it. */
  round?: number;
  /** He begins with his great skill. */
  isReady?: true;
  /** He relieves the team: all gain from him, whether he fights or not. */
  relieves?: true;
}
