/*
 * Binds the general event model to the gift event through `type`, and reads that event's tables by
 * name.
 */
import { DI } from '#app/controller/di';
import { EventModel } from '#app/game/festival/event-model';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { type ActPerfectGiftRef, giftEvent } from './table-names';

export class ModelPerfect extends EventModel {
  declare static readonly instance: ModelPerfect;

  protected override readonly type = giftEvent;

  /** Returns the rows of a table. Empty when the event is over. */
  async getRefByName(name: ActPerfectGiftRef): Promise<readonly RechargeRow[]> {
    // The fallback covers a table that can't be had, so callers can search the result without a
    // check.
    return (await DI.ModelMgr.ModelAct.tableOf<RechargeRow>(this.type, name)) ?? [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPerfect: ModelPerfect;
  }
}
