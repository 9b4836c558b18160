import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';

/** Answer to taking gear apart. The name of the field depends on the kind of gear. */
export interface SplitAnswer {
  reward?: CmdGoodsList | null;
  rewards?: CmdGoodsList | null;
  splitResult?: CmdGoodsList | null;
}

export function goodsIn({ reward, rewards, splitResult }: SplitAnswer = {}): readonly Goods[] {
  return (reward ?? rewards ?? splitResult)?.tlCmdGoods ?? [];
}

/** Shows the goods that the player got for gear that he took apart. */
export const splitResult = {
  load(answer: SplitAnswer): void {
    DI.CtrlMgr.CtrlTip.showRewardGet(goodsIn(answer));
  },
};
