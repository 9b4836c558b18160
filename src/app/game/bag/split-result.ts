import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';

/** What the server answers when gear was taken apart. Each kind calls the goods by another name. */
export interface SplitAnswer {
  reward?: CmdGoodsList | null;
  rewards?: CmdGoodsList | null;
  splitResult?: CmdGoodsList | null;
}

export function goodsIn({ reward, rewards, splitResult }: SplitAnswer = {}): readonly Goods[] {
  return (reward ?? rewards ?? splitResult)?.tlCmdGoods ?? [];
}

/** Shows what the player got for gear that was taken apart. */
export const splitResult = {
  load(answer: SplitAnswer): void {
    DI.CtrlMgr.CtrlTip.showRewardGet(goodsIn(answer));
  },
};
