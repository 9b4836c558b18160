import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivitySimpleVO } from '#app/generated/messages';

/** The base of what the client knows of a festival: whether it is celebrated now, and until when. */
export abstract class FestivalModel extends ModelBehavior {
  static override __cname = 'FestivalModel';

  protected abstract readonly type: CmdActivityTypeEnum;

  get actVO(): CmdActivitySimpleVO | undefined {
    return DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(this.type);
  }

  /** Goes with every request. It is empty while there is no festival. */
  get actId(): string {
    return this.actVO?.id ?? '';
  }

  /** In seconds. */
  get endTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(this.type);
  }

  /** The rows of a table that the festival's screen has loaded; none of an earlier festival. */
  protected rowsOf<Row>(name: string): readonly Row[] {
    const table = DI.ModelMgr.ModelAct.jsonMap.get(name);
    return table && table.actId === this.actId ? table : [];
  }
}
