import { type GameTab, GameTabProxy } from '#app/base/game-tab';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';

/** Tab of the pass. `setRechargeInfo` updates it after a purchase, even while it is open. */
export abstract class PassTabProxy extends GameTabProxy {
  private rechargeInfo: CmdRechargeTypeInfo | undefined;

  abstract override getUIClass(): new () => GameTab<PassTabProxy> & { refresh(): unknown };

  setRechargeInfo(info: CmdRechargeTypeInfo): void {
    this.rechargeInfo = info;
    const view = this.ui as InstanceType<ReturnType<this['getUIClass']>> | undefined;
    if (view?.isInit) void view.refresh();
  }

  getRechargeInfo(): CmdRechargeTypeInfo | undefined {
    return this.rechargeInfo;
  }

  override release(): void {
    this.rechargeInfo = undefined;
  }
}
