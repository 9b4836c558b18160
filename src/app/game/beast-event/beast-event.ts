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

/** A field of the board. */
export interface Field {
  refId: number;
  /** Who lands here can fight this stage; 0 or nothing where nobody waits. */
  stageRefId?: number;
  reward: readonly Goods[];
}

/** Something in the cave of the hunt. */
export interface Treasure {
  refId: number;
  reward: readonly Goods[];
}

export interface Box {
  refId: number;
  reward: readonly Goods[];
}

/** One that opens when so much is reached. */
export interface PointBox extends Box {
  point: number;
}

/** One of the nine deeds of the array, and how far it is. */
export interface Deed {
  row: TaskRow;
  /** Nothing as long as the server tells nothing of it. */
  task?: Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'>;
}

/** All nine of them, whatever the server tells. */
export const deedsOf = (rows: readonly TaskRow[], tasks: readonly CmdTaskVO[]): Deed[] =>
  rows.map(row => ({ row, task: tasks.find(({ taskRefId }) => taskRefId === row.taskRefId) }));

/** What the tables of an event say. */
export interface BeastTables {
  /** In the order of the road. */
  fields: readonly Field[];
  /** The stage of the holy land. */
  boss: number;
  /** What each golden die costs that is bought. */
  goldDice: readonly Goods[];

  treasures: readonly Treasure[];
  drawCost: Goods;
  drawsADay: number;
  /** What it costs each time to fill the cave anew. */
  refills: readonly (Goods | undefined)[];

  /** The shape that the beast takes, in `magicCubeIllusionRef`. */
  skin: number;
  wakingCost: Goods;
  /** Tells what the beast brings once it is awake, where the design has room for that. */
  wakingWords?: string;
  spiritBoxes: readonly PointBox[];

  lineBoxes: readonly Box[];
  arrayBoxes: readonly PointBox[];
}

/** The application events with which the screens of an event tell each other something. */
interface BeastSignals {
  /** The player wants to see another page. */
  turn: DIEventType.ACT_GOD_BEAST_CHANGE_PAGE | DIEventType.QI_LING_SWITCH_TAB;
  /** He has chosen what he wishes for. */
  wished: DIEventType.ACT_GOD_BEAST_CHANGE_LUCK | DIEventType.QI_LIN_SELECT_LOVE_REWARD;
  /** He has chosen what a golden die is to show. */
  goldDie: DIEventType.ACT_GOD_BEAST_USE_DICE | DIEventType.QI_LING_TOUZI_GOLD;
  /** The die lies still, and nobody looks at it any more. */
  dieRests: DIEventType.ACT_GOD_BEAST_DICE_ANI_END | DIEventType.QI_TOUZI_ANI_END;
  /** The reward of a deed was taken. */
  deedTaken: DIEventType.BACK_SERVER_GET_ACT_TASK | DIEventType.QI_LING_TASK_GET_REWARD;
}

/**
 * What tells apart the two events around a divine beast: a table of their differences. Their screens are the same ones,
 * which this folder holds. Each has a model, messages and designs of its own, and a file `event.ts` with this.
 *
 * What asks the server gives nothing, or false, when that refuses.
 */
export interface BeastEvent {
  readonly help: Readonly<Record<'spirit' | 'hunt' | 'board' | 'array', NormalInfoType>>;
  readonly signals: BeastSignals;
  /** The numbers with which `turn` names the pages that others lead to. */
  readonly pages: { readonly hunt: number; readonly packs: number };
  /** Whether a wish stays until the cave is filled anew. Otherwise it can be changed until it has come true. */
  readonly isWishFinal: boolean;

  /** In seconds; 0 while it is not known. */
  endTime(): number;
  isOver(): boolean;
  loadTables(): Promise<BeastTables>;
  stage(stageRefId: number): StageRow | undefined;

  askBoard(): Promise<BoardInfo | undefined>;
  /** @param number - what a golden die is to show */
  roll(die: KyLinDiceType, number?: number): Promise<Rolled | undefined>;
  buyGoldDie(): Promise<unknown>;
  askGuards(stageRefId: number): Promise<readonly CmdMonsterVO[] | undefined>;
  /** Gives whether the battle has begun. */
  fight(stageRefId: number): Promise<boolean>;

  askCave(): Promise<CaveInfo | undefined>;
  wish(refId: number): Promise<boolean>;
  draw(): Promise<boolean>;
  refill(): Promise<boolean>;

  askSpirit(): Promise<SpiritInfo | undefined>;
  wake(): Promise<boolean>;
  /** Shows what the beast can do. */
  showBattle(): Promise<unknown>;

  askArray(): Promise<{ info: ArrayInfo; deeds: readonly Deed[] } | undefined>;
  takeDeed(taskRefId: number): Promise<unknown>;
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
