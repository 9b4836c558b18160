/*
 * Gives the event's screens typed access to its tables and sends their requests. Draws go through
 * `ModelSummon`, while choosing treasures and buying points go through `sendOnce`; the queries and
 * the choice of a wish are sent directly. Callers pass the event's id, for which they use `actId`.
 * Bought points are also announced by an event, so that a screen which didn't send the request can
 * react.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EventModel } from '#app/game/festival/event-model';
import type { CmdActivitySummonInfoRspMsg, CmdActivitySummonPrayInfoRspMsg } from '#app/generated/messages';
import {
  RequestActivitySummon,
  RequestActivitySummonBuyPoint,
  RequestActivitySummonInfo,
  RequestActivitySummonPrayInfo,
  RequestActivitySummonPraySelecter,
  RequestActivitySummonSelectLike,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { TaskRow } from '#app/ref/rows/task';
import { settingsIn } from '#app/ref/settings';
import type { ShopItemRow } from '#app/widgets/trade/shop-item';
import { SoulRecruitRefName, soulEvent } from './table-names';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player wants to buy draw tickets. */
    [DIEventType.SOUL_RECRUIT_CHANGE_PAGE]: [];
    /**
     * Points have been bought. It carries no data, so a listener has to get the new number itself.
     */
    [DIEventType.SOUL_RECRUIT_BUY_SUIT]: [];
  }
}

/** A possible prize of a draw. */
export interface SoulPrize {
  refId: number;
  /** 2 for souls that the player can select as his wish. */
  type: number;
  /**
   * Chance in relation to the sum of the weights. A prize without it has no share in that sum.
   */
  weight?: number;
  reward: Goods[];
}

export interface Treasure {
  refId: number;
  taskRefId?: number;
  reward: Goods[];
  desc?: string;
}

/**
 * Row type for each table name. `getRefByName` looks its result up here, so a name added to
 * `SoulRecruitRefName` needs an entry, or the model doesn't compile.
 */
interface SoulTables {
  SoulRecruitConfigRef: { key: string; value: unknown };
  SoulRecruitLotteryRef: SoulPrize;
  SoulRecruitParyRef: Treasure;
  SoulRecruitParyTaskRef: TaskRow;
  SoulRecruitChangeRef: ShopItemRow & { level: number };
  SoulRecruitChangeRechargeRef: RechargeRow;
  SoulRecruitLimitRef: RechargeRow;
  SoulRecruitGiftRef: TaskRow;
  SoulRecruitGiftRechargeRef: RechargeRow & { oldPrice?: number };
  SoulRecruitTaskRef: TaskRow;
  SoulRecruitBoxTaskRef: TaskRow;
  SoulRecruitLoginRef: TaskRow;
}

/**
 * Soul recruitment event: draws, treasures and points. Shows the rewards. Requests return `undefined` or false if the
 * server refuses them.
 *
 * ```ts
 * const { ModelSoulRecruit } = DI.ModelMgr;
 * if (await ModelSoulRecruit.reqSummonDraw(ModelSoulRecruit.actId, 10)) this.refresh();
 * ```
 */
export class ModelSoulRecruit extends EventModel {
  declare static readonly instance: ModelSoulRecruit;

  protected override readonly type = soulEvent;

  getRefByName<Name extends SoulRecruitRefName>(name: Name): readonly SoulTables[Name][] {
    return this.rowsOf(name);
  }

  /** Returns a price from the settings. */
  priceOf(key: 'drawCost' | 'pointCost'): Goods | undefined {
    const settings = this.getRefByName(SoulRecruitRefName.SoulRecruitConfigRef);
    // The setting holds a list of goods, of which the first is the price. A missing setting or an
    // empty list gives `undefined`, which callers must handle.
    return settingsIn<Record<typeof key, Goods[]>>(settings)[key]?.[0];
  }

  // ---- Souls

  reqSummonInfo(activityId: string): Promise<CmdActivitySummonInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivitySummonInfo({ activityId }));
  }

  /** Draws and shows the prizes. Ignored while another draw is unanswered. */
  async reqSummonDraw(activityId: string, num: number): Promise<boolean> {
    const { ModelSummon } = DI.ModelMgr;
    const answer = await ModelSummon.draw(new RequestActivitySummon({ activityId, num }));
    // Isn't awaited, so the caller gets its result while the prizes are still being shown.
    if (answer) void ModelSummon.showDrawn(answer.reward.tlCmdGoods);
    return !!answer;
  }

  async reqSummonLikeSelect(activityId: string, likeRewardRefId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestActivitySummonSelectLike({ activityId, likeRewardRefId })));
  }

  // ---- Treasures

  reqSummonPrayInfo(activityId: string): Promise<CmdActivitySummonPrayInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivitySummonPrayInfo({ activityId }));
  }

  async reqSummonPraySelect(activityId: string, refId: readonly number[]): Promise<boolean> {
    // The request gets a copy of the ids, so a later change to the caller's selection can't reach
    // it.
    const answer = await sendOnce(new RequestActivitySummonPraySelecter({ activityId, refId: [...refId] }));
    if (!answer) return false;
    const treasures = this.getRefByName(SoulRecruitRefName.SoulRecruitParyRef);
    // Shows the treasures that the answer confirms, not those asked for. The answer names them by
    // id, so their rewards are read from the table.
    const chosen = treasures.filter(treasure => answer.refId.includes(treasure.refId));
    DI.CtrlMgr.CtrlTip.showRewardGet(chosen.flatMap(({ reward }) => reward));
    return true;
  }

  // ---- Points

  async reqSummonBuyPoint(activityId: string, point: number): Promise<boolean> {
    // A second call while the first is unanswered gets no answer and returns false. Two quick taps
    // for 5 points at 10 diamonds each therefore cost 50, not 100.
    const answer = await sendOnce(new RequestActivitySummonBuyPoint({ activityId, point }));
    if (!answer) return false;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    // Sent after a successful purchase only, and before the caller learns of it, so listeners are
    // told while the buying layer is still open.
    DI.DIEvent.dispatchEvent(DIEventType.SOUL_RECRUIT_BUY_SUIT);
    return true;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSoulRecruit: ModelSoulRecruit;
  }
}
