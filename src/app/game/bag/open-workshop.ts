import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';

export enum WorkshopPage {
  runes = 2,
  gems = 3,
  ornaments = 4,
  beads = 5,
  weapons = 6,
}

/** Opens the workshop on a page, with a piece preselected if given. Returns whether it has opened. */
export async function openWorkshop(page: WorkshopPage, chosen?: Int64): Promise<boolean> {
  const workshop = await DI.CtrlMgr.getCtrlCompose();
  if (!workshop) return false;
  workshop.ComposeMain.load(chosen === undefined ? page : [page, chosen]);
  return workshop.ComposeMain.isLoad;
}
