import { DI } from '#app/controller/di';
import { createServices } from '#test/headless/create-services';

/** A player who owns twelve of each item. */
export function prepareGoods(): void {
  createServices();
  // In the game, the tables are loaded before.
  void DI.Ref.initAsync();
  DI.ModelMgr.ModelBag.getBagItemNum = () => 12;
}
