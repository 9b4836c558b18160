import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';

/**
 * Loads all tables of an event, including the named one. Call it in `initAsync`. Throws if that fails, because the
 * screen would open empty and its buttons wouldn't work.
 */
export async function loadEvent(type: CmdActivityTypeEnum, table: string): Promise<void> {
  const { ModelAct, ModelBag } = DI.ModelMgr;
  const [rows] = await Promise.all([ModelAct.tableOf(type, table), ModelBag.preloadBagRefs()]);
  if (!rows) throw new Error(`The tables of the event do not load: ${table}.`);
}
