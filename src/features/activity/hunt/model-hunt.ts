import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityTreasureStartRspMsg, CmdTreasureInfoVO } from '#app/generated/messages';
import { RequestActivityTreasureInfo, RequestActivityTreasureStart } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { waitsIn } from '../waits-in';
import type { HuntKind } from './kinds';

const event = CmdActivityTypeEnum.universeTreasure;
const jsonName = 'universeTreasureSiteRef';

/** The tables that the event brings along, beside its packs. */
type HuntTable = `universeTreasure${'Config' | 'Reward' | 'Site' | 'Exchange'}Ref`;

/**
 * Knows the treasure hunt that runs, and hunts in it:
 *
 * ```ts
 * await ModelQianKun.loadTables();
 * const answer = await ModelQianKun.start(TreasureType.LuckyTreasure, 10);
 * ```
 */
export class ModelQianKun extends ModelBehavior {
  declare static readonly instance: ModelQianKun;

  async loadTables(): Promise<void> {
    await DI.ModelMgr.ModelAct.tableOf(event, jsonName);
  }

  /** The rows of a table, in their order; none unless the event runs and its tables are loaded. */
  getQianKunActRefByName<Name extends HuntTable>(name: Name): readonly RefRow<Name>[] {
    return DI.ModelMgr.ModelAct.jsonMap.get(name) ?? [];
  }

  /** Whether the free pack of the day waits. */
  getBuyEntranceRedPoint(): boolean {
    return waitsIn(event, 'huntTreasureGiftRef');
  }

  private get activityId(): string {
    return DI.ModelMgr.ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  }

  /** How a kind of draw stands for the player. */
  async requestInfo(type: HuntKind): Promise<CmdTreasureInfoVO | undefined> {
    const { activityId } = this;
    const answer = await DI.Net.send(new RequestActivityTreasureInfo({ activityId, jsonName, type }));
    return answer?.info;
  }

  /** Draws this many times. A second call before the answer draws nothing. */
  start(type: HuntKind, times: number): Promise<CmdActivityTreasureStartRspMsg | undefined> {
    const { activityId } = this;
    return DI.ModelMgr.ModelSummon.draw(
      new RequestActivityTreasureStart({ activityId, jsonName, type, times }),
    );
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelQianKun: ModelQianKun;
  }
}
