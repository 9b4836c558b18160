import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivitySimpleVO } from '#app/generated/messages';

/** The base of what the client knows of a festival or another event: whether it goes on now, and until when. */
export abstract class EventModel extends ModelBehavior {
  protected abstract readonly type: CmdActivityTypeEnum;

  get actVO(): CmdActivitySimpleVO | undefined {
    return DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(this.type);
  }

  /** Goes with every request. It is empty while there is none. */
  get actId(): string {
    return this.actVO?.id ?? '';
  }

  /** In seconds. */
  get endTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(this.type);
  }

  /** The rows of a table that a screen of the event has loaded; none of an earlier one. */
  protected rowsOf<Row>(name: string): readonly Row[] {
    const table = DI.ModelMgr.ModelAct.jsonMap.get(name);
    return table && table.actId === this.actId ? table : [];
  }

  /** The same, loaded if need be. */
  protected async loadRows<Row>(name: string): Promise<readonly Row[]> {
    return (await DI.ModelMgr.ModelAct.tableOf<Row>(this.type, name)) ?? [];
  }
}
