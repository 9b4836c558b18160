import { DI } from '#app/controller/di';
import type { eActivityCopyPrice } from '#app/enum/shop';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { StringUtil } from '#framework/string-util';

const question = '是否花费{0}元宝[img]ui://公用0/公用_图标_元宝_小[/img]数量购买一次挑战次数';

interface Offer {
  readonly type: eActivityCopyPrice;
  /** Number of this purchase today, which determines the price. */
  readonly time: number;
  /** Text below the question. */
  readonly hint?: string;
  buy(): unknown;
  /** Called if the player confirms after midnight, when prices are reset. */
  askAgain(): unknown;
}

/** Asks whether the player wants to buy another attempt in a side campaign. */
export async function offerAttempt({ type, time, hint = '', buy, askAgain }: Offer): Promise<void> {
  await DI.Ref.preload('gamePriceRef');
  const price = DI.Ref.RefMgrgamePriceRef.getRef(['type', 'time'], type, time);
  if (!price) {
    Log.instance.error('RefMgrgamePriceRef 未找到', { type, time });
    return;
  }
  const text = StringUtil.format(FW.G_W(question), price.cost[0].number);
  const rightCallback = unlessDayChanged(buy, askAgain);
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip: text + hint, isRich: true, isDouble: true, rightCallback });
}
