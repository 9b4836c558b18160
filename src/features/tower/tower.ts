import type { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { eActivityCopyPrice } from '#app/enum/shop';
import type { FormationOpenParam } from '#app/game/hero/formation/formation-open-param';
import type { CmdRankType } from '#app/generated/enums';
import type { CmdClimbTowerChallengeInfoRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';

export interface Floor {
  readonly refId: number;
  readonly floor: number;
  readonly stageRefId: number;
  /** The floor above; its own for the highest one. */
  readonly nextRefId: number;
  readonly aniUrl: string;
  /** The camp of its tower, if it has one. */
  readonly type?: number;
}

/** What earns a star: a row of `trialTowerConditionRef` and its value. */
export interface StarCondition {
  readonly type: number;
  readonly number: number;
}

/** The best passes of a floor, and the player's own. All towers tell them in the same way. */
export type FloorRecords = Pick<CmdClimbTowerChallengeInfoRspMsg, 'refId'> & {
  [Kind in 'fastestPass' | 'lowestPowerPass' | 'myPass']?: Omit<
    NonNullable<CmdClimbTowerChallengeInfoRspMsg[Kind]>,
    'playerId'
  > | null;
};

/** A tower as screens and results know it: each says here what it has of its own. `towers.ts` holds them all. */
export interface Tower {
  readonly name: string;
  readonly fightType: enumBattleType;
  readonly rankType: CmdRankType;
  /** What opens it, and lets floors follow each other by themselves. */
  readonly functionId: eCARD_FUNCTION_TYPE;
  readonly team: FormationOpenParam;
  readonly table: TableName;
  /** The key of its text in `systemDescRef`. */
  readonly help: string;
  /** The privileges that give free sweeps, and sweeps to buy. */
  readonly privileges: { readonly free: string; readonly buy: string };
  readonly prices: eActivityCopyPrice;
  /** What the player reads when he can't buy another sweep today. */
  readonly limitText: string;
  readonly events: {
    /** How far the player is may have changed. */
    readonly refreshed: DIEventType.TOWER_REFRESH | DIEventType.TOWER_REFRESH2;
    readonly counted: DIEventType.TOWER_TIMES_REFRESH | DIEventType.TOWER_TIMES_REFRESH2;
    readonly informed:
      | DIEventType.TOWER_INFO_RETURN
      | DIEventType.TOWER_INFO_RETURN2
      | DIEventType.TOWER_INFO_RETURN_CAMP;
  };

  /** The lowest first. */
  getFloors(): readonly Floor[];

  // ---- How it stands for the player
  /** The highest floor that he has passed; 0 for none. */
  readonly currRefId: number;
  readonly sweepsLeft: number;
  readonly sweepsBought: number;
  /** The stage whose battle was begun last; −1 for none. */
  readonly nowFightId: number;
  readonly isAuto: boolean;

  // ---- What he can do
  askInfo(): Promise<void>;
  askRecords(refId: number): Promise<void>;
  begin(floor: Floor, isShown?: boolean): Promise<void>;
  sweep(reward: readonly Goods[], refId: number): Promise<void>;
  /** Gives whether the player has another sweep. */
  buySweep(): Promise<boolean>;
  /** Lets the next floor follow by itself, or not any more. */
  setAuto(on: boolean): Promise<void>;
}
