import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivitySimpleVO } from '#app/generated/messages';

/** Base class for models of festivals and other events. */
export abstract class EventModel extends ModelBehavior {
  protected abstract readonly type: CmdActivityTypeEnum;

  get actVO(): CmdActivitySimpleVO | undefined {
    return DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(this.type);
  }

  /** Id of the running event, which every request needs. Empty if none is running. */
  get actId(): string {
    return this.actVO?.id ?? '';
  }

  /** End of the event in seconds. */
  get endTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(this.type);
  }

  /** Rows of a table that a screen has already loaded. Empty if they belong to an earlier event. */
  protected rowsOf<Row>(name: string): readonly Row[] {
    const table = DI.ModelMgr.ModelAct.jsonMap.get(name);
    return table && table.actId === this.actId ? table : [];
  }

  /** Rows of a table. Loads them if necessary. */
  protected async loadRows<Row>(name: string): Promise<readonly Row[]> {
    return (await DI.ModelMgr.ModelAct.tableOf<Row>(this.type, name)) ?? [];
  }
}
