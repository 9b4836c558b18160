import { DI } from '#app/controller/di';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

interface View {
  readonly com: Component;
  listen(hub: typeof DI.CacheMgr.updated, record: 'CmdPlayerVO', callback: () => void): void;
}

/**
 * Shows the player's amounts of some currencies until the screen closes. A tap on one shows where to get more.
 *
 * @param chips - ids of the goods by the names of their components
 */
export function showResources(view: View, chips: Readonly<Record<string, number>>): void {
  const { CacheMgr, ModelMgr, CtrlMgr } = DI;
  const show = () => {
    for (const [name, refId] of Object.entries(chips)) {
      view.com.tm2(name).text = BigNum.shortNum(ModelMgr.ModelBag.getBagItemNum(refId));
    }
  };
  for (const [name, refId] of Object.entries(chips)) {
    const chip = view.com.tm2(name);
    chip.icon = ModelMgr.ModelBag.getResIconById(refId);
    chip.setClick(() => CtrlMgr.CtrlBag.showItemFrom(refId));
  }
  view.listen(CacheMgr.updated, 'CmdPlayerVO', show);
  show();
}
