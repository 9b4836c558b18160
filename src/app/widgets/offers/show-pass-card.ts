import { DI } from '#app/controller/di';
import type { AnyView } from '#framework/ui/ui-base';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';
import { type Pass, tasksOfList } from '../tasks/pass';
import { priceText } from './price';

/** What some designs call the same things. */
const usualNames = { buy: 'btn_pay', worth: 'lb_tips' };

/**
 * Shows what a pass costs and brings: `list0` at once, `list2` for what the player has reached already, `list1` in all.
 * It closes once something was paid. To be called in `enter` of a screen with the tables `rechargeRef` and those of the
 * pass.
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
