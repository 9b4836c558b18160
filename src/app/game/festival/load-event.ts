import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';

/**
 * Loads what the screen of an event reads, all its tables with the one that is named. To be called in `initAsync`. It fails
 * when they don't come: the screen would open as if there were nothing to see, and its keys would do nothing.
 */
export async function loadEvent(type: CmdActivityTypeEnum, table: string): Promise<void> {
  const { ModelAct, ModelBag } = DI.ModelMgr;
  const [rows] = await Promise.all([ModelAct.tableOf(type, table), ModelBag.preloadBagRefs()]);
  if (!rows) throw new Error(`The tables of the event do not load: ${table}.`);
}
