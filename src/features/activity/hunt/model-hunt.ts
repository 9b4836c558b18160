import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityTreasureStartRspMsg, CmdTreasureInfoVO } from '#app/generated/messages';
import { RequestActivityTreasureInfo, RequestActivityTreasureStart } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { hasUnclaimed } from '../has-unclaimed';
import type { HuntKind } from './kinds';

const event = CmdActivityTypeEnum.universeTreasure;
const jsonName = 'universeTreasureSiteRef';

/** Names of the event's tables, except the one with its packs. */
type HuntTable = `universeTreasure${'Config' | 'Reward' | 'Site' | 'Exchange'}Ref`;

/**
 * Tables and requests of the treasure hunt:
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

  /** Rows of a table. Empty unless the event runs and its tables are loaded. */
  getQianKunActRefByName<Name extends HuntTable>(name: Name): readonly RefRow<Name>[] {
    return DI.ModelMgr.ModelAct.jsonMap.get(name) ?? [];
  }

  /** Whether the free pack of the day can be claimed. */
  getBuyEntranceRedPoint(): boolean {
    return hasUnclaimed(event, 'huntTreasureGiftRef');
  }

  private get activityId(): string {
    return DI.ModelMgr.ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  }

  /** Requests the draws, the prizes left and the latest prizes of a kind of draw. */
  async requestInfo(type: HuntKind): Promise<CmdTreasureInfoVO | undefined> {
    const { activityId } = this;
    const answer = await DI.Net.send(new RequestActivityTreasureInfo({ activityId, jsonName, type }));
    return answer?.info;
  }

  /** Draws this many times. A second call before the answer is ignored. */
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
