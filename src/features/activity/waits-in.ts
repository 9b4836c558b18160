import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';

/** Whether something waits for the player in the event of a type that runs, or at one of its tables. */
export function waitsIn(type: CmdActivityTypeEnum, table?: string): boolean {
  const { redPoint = [] } = DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type) ?? {};
  return redPoint.some(({ jsonName, number }) => number > 0 && jsonName === (table ?? jsonName));
}
