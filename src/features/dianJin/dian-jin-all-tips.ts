/*
 * Asks the player to confirm all remaining purchases of the two paid types at once. The opener
 * passes in the server's answer, the unit costs and a callback. `init` multiplies times by cost
 * for each row, adds up the total and wires the buttons. The dialog sends no request itself:
 * confirming closes it and runs the callback.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { PurchaseGoldType } from '#app/generated/enums';
import type { CmdPlayerPurchaseGoldInfoRspMsg } from '#app/generated/messages';
import { showCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

interface AllTips {
  cmdPlayerPurchaseGoldInfoRspMsg: CmdPlayerPurchaseGoldInfoRspMsg;
  /** Diamonds that one purchase costs, by type. */
  tmCost: ReadonlyMap<PurchaseGoldType, number>;
  /**
   * `caller` becomes `this` inside `callBack`, and `params` are its arguments.
   */
  confirmCallBack: {
    callBack: (type: PurchaseGoldType, isAll: boolean) => unknown;
    caller: unknown;
    params: [type: PurchaseGoldType, isAll: boolean];
  };
}

/** Confirmation dialog for all purchases that are left today, with their total cost. */
export class DianJinAllTips extends GamePanelProxy<AllTips> {
  override getUIClass = () => PanelDianJinAllTips;
  override getUrl = () => 'ui://点金/组件_点金_一键提示';
}

/**
 * The keys are suffixes of component names, such as `text_num_lower`, so they must match the
 * layout.
 */
const rows = { lower: PurchaseGoldType.Lower, advanced: PurchaseGoldType.Advanced };

class PanelDianJinAllTips extends GamePanel<DianJinAllTips> {
  override init({ cmdPlayerPurchaseGoldInfoRspMsg, tmCost, confirmCallBack }: AllTips): void {
    const { com } = this;
    let total = 0;
    for (const [name, type] of Object.entries(rows)) {
      const way = cmdPlayerPurchaseGoldInfoRspMsg.info.find(entry => entry.type === type);
      // A type that is missing from the answer counts as 0 times and leaves the total as it is. 4
      // times at 20 diamonds add 80.
      const times = way?.surplusCount ?? 0;
      const cost = times * (tmCost.get(type) ?? 0);
      total += cost;
      com.tm2(`text_num_${name}`).text = StringUtil.format(FW.G_W('{0}次'), times);
      com.tm2(`text_cost_${name}`).text = String(cost);
      DI.ModelMgr.ModelBag.setResIcon(com.tm2(`icon_${name}`), Currency.diamonds, false);
    }
    showCost(com.tm('icon_total'), com.tm('text_total'), { refId: Currency.diamonds, number: total });
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      const { callBack, caller, params } = confirmCallBack;
      // Closes before calling back, since the callback may open this same dialog again with a new
      // total.
      this.unload();
      void callBack.apply(caller, params);
    });
  }
}
