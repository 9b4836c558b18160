import { DI } from '#app/controller/di';
import type { CmdMinePlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { askToBuyEnergy, mostEnergy } from './energy';

/** The player's energy on the map: how much he has, and when the next point comes. */
export class EnergyMeter {
  private most = 0;
  /** The moment of a point after which the server was asked for the next one. */
  private asked = 0;

  constructor(private readonly view: { readonly com: Component; readonly isValid: boolean }) {}

  async show({ energy }: CmdMinePlayer): Promise<void> {
    this.most = await mostEnergy();
    if (this.view.isValid) this.view.com.tm('lb_myJL').text = `${energy}/${this.most}`;
  }

  buy(): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    if (myInfo && myInfo.energy >= this.most) DI.showTipFW('精力已满');
    else askToBuyEnergy();
  }

  /** To be called every second. When a point has come the server is asked for the next one. */
  tick(): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    if (!myInfo) return;
    const left = myInfo.energyNextTime - TimeUtil.now() / 1000;
    this.view.com.tm('lb_lessTimeJL').text =
      left < 0 ? FW.G_W('精力已满') : TimeUtil.timeSec2HMSStrAct(Math.ceil(left));
    // A time that stays in the past says that no point is to come. Displays that slept have missed that moment.
    if (left >= 0 || (left < -1 && myInfo.energyNextTime === this.asked)) return;
    this.asked = myInfo.energyNextTime;
    void DI.ModelMgr.ModelMine.CmdMineInfoReqMsg();
  }
}
