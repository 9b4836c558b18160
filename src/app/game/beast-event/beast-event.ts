import type { DIEventType } from '#app/controller/di-event-type';
import type { NormalInfoType } from '#app/enum/help-text';
import type { KyLinBoxType, KyLinDiceType } from '#app/generated/enums';
import type {
  CmdKyLinTanBaoInfoRspMsg,
  CmdKyLinTanSuoInfoRspMsg,
  CmdKyLinUseDiceRspMsg,
  CmdKyLinZhenLingInfoRspMsg,
  CmdKyLinZhiZhenInfoRspMsg,
  CmdMonsterVO,
  CmdTaskVO,
} from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { StageRow } from '#app/ref/rows/battle';
import type { TaskRow } from '#app/ref/rows/task';
import type { OfferSource } from '#app/widgets/offers/offer-source';

export type BoardInfo = CmdKyLinTanSuoInfoRspMsg;
export type Rolled = Pick<CmdKyLinUseDiceRspMsg, 'number' | 'reward'>;
export type CaveInfo = CmdKyLinTanBaoInfoRspMsg;
type SpiritInfo = Pick<CmdKyLinZhenLingInfoRspMsg, 'number' | 'accumulate'>;
type ArrayInfo = Pick<CmdKyLinZhiZhenInfoRspMsg, 'number' | 'additional' | 'accumulate'>;
export type BoxState = SpiritInfo['accumulate'][number];

export interface Field {
  refId: number;
  /** Stage that the player can fight on this field. 0 or `undefined` without one. */
  stageRefId?: number;
  reward: readonly Goods[];
}

/** A treasure that the player can draw on the hunt page. */
export interface Treasure {
  refId: number;
  reward: readonly Goods[];
}

export interface Box {
  refId: number;
  reward: readonly Goods[];
}

/** A box that unlocks at a number of points. */
export interface PointBox extends Box {
  point: number;
}

/** One of the nine tasks of the array page, and the player's progress. */
export interface ArrayTask {
  row: TaskRow;
  /** `undefined` if the server reports no progress. */
  task?: Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'>;
}

/** Combines all nine tasks with their progress. */
export const arrayTasks = (rows: readonly TaskRow[], tasks: readonly CmdTaskVO[]): ArrayTask[] =>
  rows.map(row => ({ row, task: tasks.find(({ taskRefId }) => taskRefId === row.taskRefId) }));

/** Table data of an event. */
export interface BeastTables {
  /** In the order of the board's path. */
  fields: readonly Field[];
  /** Stage of the final boss in the holy land. */
  boss: number;
  /** Price of each golden die, in the order of the purchases. */
  goldDice: readonly Goods[];

  treasures: readonly Treasure[];
  drawCost: Goods;
  drawsADay: number;
  /** Price of each refill of the treasures. */
  refills: readonly (Goods | undefined)[];

  /** The beast's illusion, as an id of `magicCubeIllusionRef`. */
  skin: number;
  wakingCost: Goods;
  /** Description of the awakened beast's bonus, for designs that show one. */
  bonusText?: string;
  spiritBoxes: readonly PointBox[];

  lineBoxes: readonly Box[];
  arrayBoxes: readonly PointBox[];
}

/** Events of `DI.DIEvent` that the screens of a beast event exchange. */
interface BeastSignals {
  /** Opens another page. */
  openPage: DIEventType.ACT_GOD_BEAST_CHANGE_PAGE | DIEventType.QI_LING_SWITCH_TAB;
  /** The player has chosen the wished treasure. */
  wished: DIEventType.ACT_GOD_BEAST_CHANGE_LUCK | DIEventType.QI_LIN_SELECT_LOVE_REWARD;
  /** The player has chosen the number of a golden die. */
  goldDieChosen: DIEventType.ACT_GOD_BEAST_USE_DICE | DIEventType.QI_LING_TOUZI_GOLD;
  /** The animation of a die has ended. */
  rollEnded: DIEventType.ACT_GOD_BEAST_DICE_ANI_END | DIEventType.QI_TOUZI_ANI_END;
  /** The reward of a task was claimed. */
  taskClaimed: DIEventType.BACK_SERVER_GET_ACT_TASK | DIEventType.QI_LING_TASK_GET_REWARD;
}

/**
 * Interface of the two events about a divine beast, which share the screens in this folder. Each has its own model,
 * messages and designs, and implements this interface in its `event.ts`.
 *
 * Requests return `undefined` or false if the server refuses.
 */
export interface BeastEvent {
  readonly help: Readonly<Record<'spirit' | 'hunt' | 'board' | 'array', NormalInfoType>>;
  readonly signals: BeastSignals;
  /** Page ids for `signals.openPage`. */
  readonly pages: { readonly hunt: number; readonly packs: number };
  /**
   * Whether the wished treasure can't be changed before the next refill. If false, it can be changed until it is drawn.
   */
  readonly isWishFinal: boolean;

  /** End of the event in seconds. 0 while it is unknown. */
  endTime(): number;
  isOver(): boolean;
  loadTables(): Promise<BeastTables>;
  stage(stageRefId: number): StageRow | undefined;

  askBoard(): Promise<BoardInfo | undefined>;
  /** @param number - chosen number of a golden die */
  roll(die: KyLinDiceType, number?: number): Promise<Rolled | undefined>;
  buyGoldDie(): Promise<unknown>;
  askGuards(stageRefId: number): Promise<readonly CmdMonsterVO[] | undefined>;
  /** Returns whether the battle has started. */
  fight(stageRefId: number): Promise<boolean>;

  askCave(): Promise<CaveInfo | undefined>;
  wish(refId: number): Promise<boolean>;
  draw(): Promise<boolean>;
  refill(): Promise<boolean>;

  askSpirit(): Promise<SpiritInfo | undefined>;
  wake(): Promise<boolean>;
  /** Replays a battle that shows the beast's skill. */
  showBattle(): Promise<unknown>;

  askArray(): Promise<{ info: ArrayInfo; tasks: readonly ArrayTask[] } | undefined>;
  claimTask(taskRefId: number): Promise<unknown>;
  takeBox(refId: number, type: KyLinBoxType): Promise<boolean>;

  packs(): OfferSource;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ACT_GOD_BEAST_CHANGE_PAGE]: [page: number];
    [DIEventType.QI_LING_SWITCH_TAB]: [page: number];
    [DIEventType.QI_LIN_SELECT_LOVE_REWARD]: [];
    [DIEventType.ACT_GOD_BEAST_USE_DICE]: [points: number];
    [DIEventType.QI_LING_TOUZI_GOLD]: [points: number];
    [DIEventType.ACT_GOD_BEAST_DICE_ANI_END]: [];
    [DIEventType.QI_TOUZI_ANI_END]: [];
    [DIEventType.QI_LING_TASK_GET_REWARD]: [];
  }
}
