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
  /** Next floor. The highest floor refers to itself. */
  readonly nextRefId: number;
  readonly aniUrl: string;
  /** Camp of the tower, if it has one. */
  readonly type?: number;
}

/** Condition for a star: `refId` in `trialTowerConditionRef`, and its value. */
export interface StarCondition {
  readonly type: number;
  readonly number: number;
}

/** Best victories on a floor, and the player's own. The same for all towers. */
export type FloorRecords = Pick<CmdClimbTowerChallengeInfoRspMsg, 'refId'> & {
  [Kind in 'fastestPass' | 'lowestPowerPass' | 'myPass']?: Omit<
    NonNullable<CmdClimbTowerChallengeInfoRspMsg[Kind]>,
    'playerId'
  > | null;
};

/** Common interface of all towers for screens and results. `towers.ts` implements them. */
export interface Tower {
  readonly name: string;
  readonly fightType: enumBattleType;
  readonly rankType: CmdRankType;
  /** Function that unlocks the tower and automatic climbing. */
  readonly functionId: eCARD_FUNCTION_TYPE;
  readonly team: FormationOpenParam;
  readonly table: TableName;
  /** `key` of the help text in `systemDescRef`. */
  readonly help: string;
  /** Privileges with the number of free sweeps and of purchases. */
  readonly privileges: { readonly free: string; readonly buy: string };
  readonly prices: eActivityCopyPrice;
  /** Tip when no more sweeps can be bought today. */
  readonly limitText: string;
  readonly events: {
    /** The player's progress may have changed. */
    readonly refreshed: DIEventType.TOWER_REFRESH | DIEventType.TOWER_REFRESH2;
    readonly counted: DIEventType.TOWER_TIMES_REFRESH | DIEventType.TOWER_TIMES_REFRESH2;
    readonly informed:
      | DIEventType.TOWER_INFO_RETURN
      | DIEventType.TOWER_INFO_RETURN2
      | DIEventType.TOWER_INFO_RETURN_CAMP;
  };

  /** Returns all floors, from the lowest. */
  getFloors(): readonly Floor[];

  // ---- Progress
  /** Highest completed floor; 0 for none. */
  readonly currRefId: number;
  readonly sweepsLeft: number;
  readonly sweepsBought: number;
  /** Stage of the battle that was started last and isn't won yet; -1 for none. */
  readonly nowFightId: number;
  readonly isAuto: boolean;

  // ---- Requests
  askInfo(): Promise<void>;
  askRecords(refId: number): Promise<void>;
  begin(floor: Floor, isShown?: boolean): Promise<void>;
  sweep(reward: readonly Goods[], refId: number): Promise<void>;
  /** Returns whether the purchase succeeded. */
  buySweep(): Promise<boolean>;
  /** Sets whether the next floor starts by itself. */
  setAuto(on: boolean): Promise<void>;
}
