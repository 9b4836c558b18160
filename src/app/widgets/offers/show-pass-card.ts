import { DI } from '#app/controller/di';
import type { AnyView } from '#framework/ui/ui-base';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';
import { type Pass, tasksOfList } from '../tasks/pass';
import { priceText } from './price';

/** Default names of parts whose names differ between designs. */
const usualNames = { buy: 'btn_pay', worth: 'lb_tips' };

/**
 * Fills the screen that sells a pass: its price, and its rewards in `list0` (at once), `list2` (for tasks that are
 * already completed) and `list1` (in total). The screen closes after a payment. Call it in `enter`. The screen's
 * `tables` must include `rechargeRef` and those of the pass.
 *
 * ```ts
 * override enter(): void {
 *   showPassCard(this, climbPass);
 * }
 * ```
 */
export function showPassCard(view: AnyView, pass: Pass, names = usualNames): void {
  const { com } = view;
  const { ModelBag, ModelPublicData, ModelRechargeFund } = DI.ModelMgr;
  const [card] = DI.Ref[`RefMgr${pass.offers}`].getRefAll();

  com.tm(`${names.buy}.title`).text = priceText(card.goodsId);
  com.tm(names.buy).setClick(() => ModelRechargeFund.cmdBuy(pass.key, card));
  com
    .tm(names.worth, Label)
    .setVar('jnum', card.total ?? 0)
    .flushVars();
  com.setSelectedPage('折扣', ModelPublicData.isDiscount);

  const steps = tasksOfList(pass.tasks);
  const reached = steps.filter(({ task, row }) =>
    pass.isReached({ target: Number(row.finishCondition?.target), task }),
  );
  showGoods(com.tm('list0', List), card.reward);
  showGoods(com.tm('list1', List), ModelBag.concatGoods(steps.flatMap(({ row }) => row.reward)));
  showGoods(com.tm('list2', List), ModelBag.concatGoods(reached.flatMap(({ row }) => row.reward)));

  view.listen(DI.Net, 'CmdPayBC', () => view.unload());
}
