import type { DIEventType } from '#app/controller/di-event-type';
import type { NormalInfoType } from '#app/enum/help-text';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type {
  CmdActivityDragonBoatDrawInfoRspMsg,
  CmdActivityDragonBoatLikeInfoRspMsg,
} from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';

/** Table row of a lottery prize. */
export interface LotteryPrize {
  refId: number;
  /** 2 for prizes that the player can wish for. They can't be drawn otherwise. */
  type: number;
  /** 1 for the best prizes, which the page shows. */
  order?: number;
  weight?: number;
  reward: Goods[];
  /** Number of draws that guarantee the wished prize, and how many times it can be won. */
  luckyPoint?: number;
  availableTimes?: number;
}

/**
 * Differences between the lotteries of the festivals. In each the player wishes for a prize, which is guaranteed after
 * a number of draws. They share the screens in this folder: `LotteryPage`, and its popups `WishWindow`, `PrizeWindow`,
 * `ChanceWindow` and `DrawTaskWindow`. Each festival has its own messages and designs, and implements this interface.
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
 * Requests return `undefined` if the server refuses.
 */
export interface FestivalLottery {
  readonly type: CmdActivityTypeEnum;
  readonly help: NormalInfoType;
  readonly tables: {
    /** Table of `LotteryPrize` rows. */
    readonly prizes: string;
    /** Table of rewards for numbers of draws. */
    readonly tasks: string;
    /** Table of keys and values. */
    readonly settings: string;
  };
  /** Key of the setting with the goods that a draw costs. */
  readonly costKey: string;
  /** Event after the player has wished for another prize. Its parameter is the prize's `refId`. */
  readonly wished:
    | DIEventType.DUAN_WU_LIKE_REWARD_ID
    | DIEventType.MERGE_CARNIVAL_CHOOSE_REF_ID
    | DIEventType.MID_AUTUMN_CHOOSE_REF_ID;

  askInfo(): Promise<Pick<CmdActivityDragonBoatDrawInfoRspMsg, 'likeRewardRefId' | 'luckyPoint'> | undefined>;
  askWins(): Promise<Pick<CmdActivityDragonBoatLikeInfoRspMsg, 'likeInfo'> | undefined>;
  /** Sends the wish and raises `wished`. */
  wish(refId: number): Promise<unknown>;
  /** Draws and shows the prizes. */
  draw(times: number): Promise<unknown>;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.DUAN_WU_LIKE_REWARD_ID]: [refId: number];
    [DIEventType.MERGE_CARNIVAL_CHOOSE_REF_ID]: [refId: number];
    [DIEventType.MID_AUTUMN_CHOOSE_REF_ID]: [refId: number];
  }
}
