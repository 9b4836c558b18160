import { DI } from '#app/controller/di';
import { createServices } from '#test/headless/create-services';

/** A player who owns twelve of everything. */
export function prepareGoods(): void {
  createServices();
  // In play they are there from the beginning.
  void DI.Ref.initAsync();
  DI.ModelMgr.ModelBag.getBagItemNum = () => 12;
}
