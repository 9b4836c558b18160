import type { DIEventType } from '#app/controller/di-event-type';
import type { NormalInfoType } from '#app/enum/help-text';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type {
  CmdActivityDragonBoatDrawInfoRspMsg,
  CmdActivityDragonBoatLikeInfoRspMsg,
} from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';

/** What a festival's lottery may bring. */
export interface LotteryPrize {
  refId: number;
  /** 2 for those that the player can wish for. They come no other way. */
  type: number;
  /** 1 for those that hang in the row of the best. */
  order?: number;
  weight?: number;
  reward: Goods[];
  /** Who wishes for it has it after so many draws, and so many times at most. */
  luckyPoint?: number;
  availableTimes?: number;
}

/**
 * What tells apart the lotteries of the festivals, in which the player names a prize that his luck works for. All screens
 * are the same ones, which this folder holds: `LotteryPage`, and its windows `WishWindow`, `PrizeWindow`, `ChanceWindow`
 * and `DrawTaskWindow`. Each festival has its messages, its designs, and a file with this.
 *
 * ```ts
 * export class DuanWuEatZongZi extends LotteryPage {
 *   override readonly lottery = zongziLottery;
 *   override readonly windows = { wish: SelectLikeReward, prizes: DuanWuPreview, chances: DuanWuDesc, tasks: DuanWuTask };
 *
 *   override getUrl = () => 'ui://端午粽意/组件_端午粽意_食棕知味';
 * }
 * ```
 *
 * What asks the server gives nothing when that refuses.
 */
export interface FestivalLottery {
  readonly type: CmdActivityTypeEnum;
  readonly help: NormalInfoType;
  readonly tables: {
    /** Rows as `LotteryPrize`. */
    readonly prizes: string;
    /** What many draws bring. */
    readonly tasks: string;
    /** Rows of a key and a value. */
    readonly settings: string;
  };
  /** The key in the settings under which the goods stand that a draw takes. */
  readonly costKey: string;
  /** Raised when the player has named another prize, with its `refId`. */
  readonly wished:
    | DIEventType.DUAN_WU_LIKE_REWARD_ID
    | DIEventType.MERGE_CARNIVAL_CHOOSE_REF_ID
    | DIEventType.MID_AUTUMN_CHOOSE_REF_ID;

  askInfo(): Promise<Pick<CmdActivityDragonBoatDrawInfoRspMsg, 'likeRewardRefId' | 'luckyPoint'> | undefined>;
  askWins(): Promise<Pick<CmdActivityDragonBoatLikeInfoRspMsg, 'likeInfo'> | undefined>;
  /** Raises `wished`. */
  wish(refId: number): Promise<unknown>;
  /** Shows what came. */
  draw(times: number): Promise<unknown>;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.DUAN_WU_LIKE_REWARD_ID]: [refId: number];
    [DIEventType.MERGE_CARNIVAL_CHOOSE_REF_ID]: [refId: number];
    [DIEventType.MID_AUTUMN_CHOOSE_REF_ID]: [refId: number];
  }
}
