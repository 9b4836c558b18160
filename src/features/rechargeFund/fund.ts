import { DI } from '#app/controller/di';
import type { RechargeType } from '#app/enum/recharge';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { vipExperienceOf } from '#app/widgets/offers/price';
import { followOffers, isSoldOut, packOf, showBuyButton } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import { Component } from '#platform/ui/component';

/** The player's progress in a fund. */
export interface Fund {
  /** Payments, in the order of the table. */
  readonly steps: readonly RechargeRow[];
  readonly isBought: boolean;
  /** The player's progress towards the steps: days, level, floor or stage. */
  readonly reached: number;
  /** Ids of the claimed steps. */
  readonly taken: readonly number[];
}

/**
 * Loads a fund while its page is open, and shows its buy button. Call it in `enter`. Closes the view if the server
 * doesn't answer.
 */
export function watchFund(view: AnyView, kind: RechargeType, show: (fund: Fund) => void): void {
  const source = offersOfKind(kind);
  followOffers(view, source, offers => {
    const ware = offers?.rows.find(({ goodsId }) => goodsId);
    if (!offers || !ware) return view.unload();
    const { rows, info } = offers;
    const pack = packOf(ware, info);
    const isBought = isSoldOut(pack);
    const { com } = view;
    com.setSelectedPage('已购买', isBought);
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    com.tm('btn_buy').visible = !isBought;
    com.tm('lb_exp').text = StringUtil.format(FW.G_W('+{0}VIP经验'), vipExperienceOf(ware.goodsId));
    showBuyButton(com.tm('btn_buy', Component), pack, source);

    const { number = 0, reward = [] } = readExtend(info.extra, 'CmdRechargeExtraFund') ?? {};
    const steps = rows.filter(({ round }) => round === info.round);
    show({ steps, isBought, reached: number, taken: reward });
  });
}

/** Claims steps of a fund. */
export function takeSteps(kind: RechargeType, steps: readonly RechargeRow[]): void {
  const { ModelRechargeFund } = DI.ModelMgr;
  const type = ModelRechargeFund.getRechargeRefIdByType(kind);
  void ModelRechargeFund.CmdRechargeFundTakeRewardReqMsg(
    type,
    steps.map(({ refId }) => refId),
  );
}
