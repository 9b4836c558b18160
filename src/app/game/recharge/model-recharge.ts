import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { RequestRechargeCustomerInfo } from '#app/generated/requests';

/** Knows how much the player has paid. */
export class ModelRecharge extends ModelBehavior {
  static override __cname = 'ModelRecharge';
  declare static readonly instance: ModelRecharge;

  /** All that he has ever paid, vouchers left out; 0 until it was asked for. */
  trueRechargeNum = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.trueRechargeNum = 0;
  }

  async requestTrueRechargeNum(): Promise<void> {
    const answer = await DI.Net.send(new RequestRechargeCustomerInfo());
    if (answer) this.trueRechargeNum = answer.realRechargeNum;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRecharge: ModelRecharge;
  }
}
