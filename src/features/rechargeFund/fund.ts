import { DI } from '#app/controller/di';
import type { RechargeType } from '#app/enum/recharge';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { vipExperienceOf } from '#app/widgets/offers/price';
import { followOffers, isGone, packOf, showBuyKey } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import { Component } from '#platform/ui/component';

/** How a fund stands for the player. */
export interface Fund {
  /** What it pays, in the order of its table. */
  readonly steps: readonly RechargeRow[];
  readonly isBought: boolean;
  /** How far the player is with what it pays for. */
  readonly reached: number;
  /** The steps that he has had. */
  readonly taken: readonly number[];
}

/**
 * Asks how a fund stands, as long as its page is open, and shows the key that buys it. To be called in `enter`. The whole
 * screen closes when the server doesn't say.
 */
export function watchFund(view: AnyView, kind: RechargeType, show: (fund: Fund) => void): void {
  const source = offersOfKind(kind);
  followOffers(view, source, offers => {
    const ware = offers?.rows.find(({ goodsId }) => goodsId);
    if (!offers || !ware) return view.unload();
    const { rows, info } = offers;
    const pack = packOf(ware, info);
    const isBought = isGone(pack);
    const { com } = view;
    com.setSelectedPage('已购买', isBought);
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    com.tm('btn_buy').visible = !isBought;
    com.tm('lb_exp').text = StringUtil.format(FW.G_W('+{0}VIP经验'), vipExperienceOf(ware.goodsId));
    showBuyKey(com.tm('btn_buy', Component), pack, source);

    const { number = 0, reward = [] } = readExtend(info.extra, 'CmdRechargeExtraFund') ?? {};
    const steps = rows.filter(({ round }) => round === info.round);
    show({ steps, isBought, reached: number, taken: reward });
  });
}

/** Takes what steps of a fund bring. */
export function takeSteps(kind: RechargeType, steps: readonly RechargeRow[]): void {
  const { ModelRechargeFund } = DI.ModelMgr;
  const type = ModelRechargeFund.getRechargeRefIdByType(kind);
  void ModelRechargeFund.CmdRechargeFundTakeRewardReqMsg(
    type,
    steps.map(({ refId }) => refId),
  );
}
