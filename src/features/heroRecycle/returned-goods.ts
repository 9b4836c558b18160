import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Loads the goods that dismissed heroes would give back, and shows them in a dialog. */
export async function showReturnedGoods(
  dialog: { com: Component; isValid: boolean },
  heroIds: Int64[],
): Promise<void> {
  dialog.com.setSelectedPage('回收数量', heroIds.length > 0);
  const answer = await DI.ModelMgr.ModelHero.CmdMonsterSplitPreviewReqMsg(heroIds);
  if (dialog.isValid) showGoods(dialog.com.tm('list', List), answer?.splitResult?.tlCmdGoods);
}
