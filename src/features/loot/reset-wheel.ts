import { DI } from '#app/controller/di';
import { TreasureResetType } from '#app/generated/enums';
import type { CmdTreasureInfoVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';

const priceId = 1201;

/** Shows the price of a refill on the button, and next to it the time until a refill is free. */
export function showReset(
  view: { readonly com: Component; readonly toolSet: ToolSet },
  info: CmdTreasureInfoVO,
): void {
  const key = view.com.tm('btn_reset');
  const { refId, number } = price();
  const isFree = isResetFree(info);
  key.enabled = true;
  key.setSelectedPage('免费', isFree);
  DI.ModelMgr.ModelBag.setResIcon(key.tm('icon'), refId, false);
  key.tm('title').text = isFree ? FW.G_W('免费刷新') : StringUtil.format(FW.G_W('{0}刷新'), number);
  const onEnd = () => showReset(view, info);
  showTimeLeft(view, view.com.tm('lb_time'), info.nextResetTime, { onEnd });
}

/**
 * Refills the slots: at once if that is free, or else after the player has agreed. A refill that has become free while
 * the question was open costs nothing.
 */
export function askToReset(info: CmdTreasureInfoVO, reset: (type: TreasureResetType) => unknown): void {
  if (isResetFree(info)) {
    reset(TreasureResetType.UseFree);
    return;
  }
  const { refId, number } = price();
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(FW.G_W('是否消耗{0}刷新？'), number + DI.Ref.getItemNameById(refId)),
    isDouble: true,
    rightCallback: () => reset(isResetFree(info) ? TreasureResetType.UseFree : TreasureResetType.UseDiamond),
  });
}

const isResetFree = ({ nextResetTime }: CmdTreasureInfoVO) => TimeUtil.now() >= nextResetTime * 1000;

function price(): Goods {
  return DI.Ref.RefMgrgamePriceRef.getRef('refId', priceId)!.cost[0];
}
