/*
 * Gives the event's screens their typed table rows, the price of a lot, and the requests for draws
 * and ranking. `EventModel` provides the activity id and the rows for the event named by `type`.
 * After an answered draw, the model shows the rewards and dispatches an event, on which the main
 * screen requests the ranking again.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EventModel } from '#app/game/festival/event-model';
import { CmdRankType } from '#app/generated/enums';
import type { CmdGetTargetRankInfoRspMsg } from '#app/generated/messages';
import { RequestActivityWealthGodLottery } from '#app/generated/requests';
import type { Goods, RankReward } from '#app/ref/row-shapes';
import { settingsIn } from '#app/ref/settings';
import { CaishenlingqianRefName, fortuneEvent } from './table-names';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Lots were drawn. */
    [DIEventType.caishenlingqian_update_view]: [];
  }
}

/** Possible reward of a lot. */
export interface Lot {
  refId: number;
  weight: number;
  reward: Goods[];
}

/**
 * Ties each table name to the type of its rows, so that `getRefByName` returns the right type for
 * the name it is given.
 */
interface FortuneTables {
  [CaishenlingqianRefName.wealthGodActConfigRef]: { key: string; value: unknown };
  [CaishenlingqianRefName.wealthGodActDrawRewardRef]: Lot;
  [CaishenlingqianRefName.wealthGodActRankRef]: RankReward & { title: string };
}

/** Draws and ranking of the fortune lots. */
export class ModelCaishenlingqian extends EventModel {
  declare static readonly instance: ModelCaishenlingqian;

  protected override readonly type = fortuneEvent;

  get activityID(): string {
    return this.actId;
  }

  /** Rows of a table. The main screen has to load it first. */
  getRefByName<Name extends keyof FortuneTables>(name: Name): readonly FortuneTables[Name][] {
    return this.rowsOf(name);
  }

  /** Price of one lot. */
  get drawCost(): Goods | undefined {
    const settings = this.getRefByName(CaishenlingqianRefName.wealthGodActConfigRef);
    // The settings are rows of `key` and `value`, and the price is the first item of the list
    // under `drawCost`. It is undefined if that setting is absent, so callers have to allow for
    // it.
    return settingsIn<{ drawCost: Goods[] }>(settings).drawCost?.[0];
  }

  /** Draws lots and shows their rewards. A second call before the answer is ignored. */
  async reqLottery(num: number): Promise<boolean> {
    const { ModelSummon } = DI.ModelMgr;
    const request = new RequestActivityWealthGodLottery({ activityId: this.activityID, num });
    const answer = await ModelSummon.draw(request);
    // Without an answer nothing is shown and no event is sent, so the screen keeps its values.
    if (!answer) return false;
    // Not awaited, so score and rank are refreshed without waiting for the player to finish with
    // the rewards.
    void ModelSummon.showDrawn(answer.reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.caishenlingqian_update_view);
    return true;
  }

  /**
   * Asks for the ranking of the current activity, and may resolve to `undefined`. The answer also
   * holds the player's own rank and score.
   */
  reqRank(): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    const { ModelRank } = DI.ModelMgr;
    return ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.wealthGodAct,
      undefined,
      undefined,
      this.activityID,
    );
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelCaishenlingqian: ModelCaishenlingqian;
  }
}
