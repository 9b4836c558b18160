import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';

/** Whether the running activity of a type has something to claim, in `table` or, by default, in any of its tables. */
export function hasUnclaimed(type: CmdActivityTypeEnum, table?: string): boolean {
  const { redPoint = [] } = DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type) ?? {};
  return redPoint.some(({ jsonName, number }) => number > 0 && jsonName === (table ?? jsonName));
}
