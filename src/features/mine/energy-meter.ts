import { DI } from '#app/controller/di';
import type { CmdMinePlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { askToBuyEnergy, mostEnergy } from './energy';

/** The player's energy on the map: how much he has, and when the next point comes. */
export class EnergyMeter {
  private most = 0;
  private isAsking = false;

  constructor(private readonly view: { readonly com: Component; readonly isValid: boolean }) {}

  async show({ energy }: CmdMinePlayer): Promise<void> {
    this.most ||= await mostEnergy();
    if (this.view.isValid) this.view.com.tm('lb_myJL').text = `${energy}/${this.most}`;
  }

  buy(): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    if (myInfo && myInfo.energy >= this.most) DI.showTipFW('精力已满');
    else askToBuyEnergy();
  }

  /** To be called every second. */
  tick(): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    if (!myInfo) return;
    const left = myInfo.energyNextTime - TimeUtil.now() / 1000;
    this.view.com.tm('lb_lessTimeJL').text =
      left < 0 ? FW.G_W('精力已满') : TimeUtil.timeSec2HMSStrAct(Math.ceil(left));
    if (left < 0 && myInfo.energyNextTime) void this.askForMore();
  }

  /** When a point has come the server is asked for the next one. Displays that slept have missed that moment. */
  private async askForMore(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    await DI.ModelMgr.ModelMine.CmdMineInfoReqMsg();
    this.isAsking = false;
  }
}
