import { DI } from '../../controller/di';
import { RequestRechargeCustomerInfo } from '../../generated/requests';
import { ModelBehavior } from '../model-behavior';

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

declare module '../../controller/model-mgr' {
  interface Models {
    ModelRecharge: ModelRecharge;
  }
}
