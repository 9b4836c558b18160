/*
 * Shows the player's energy against its maximum and offers to buy more. `show` starts the
 * countdown at once, then waits for the maximum and keeps it, so `buy` can compare without another
 * request.
 */
import { DI } from '#app/controller/di';
import type { CmdMinePlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';
import { askToBuyEnergy, maxEnergy } from './energy';

interface MineView {
  readonly com: Component;
  readonly isValid: boolean;
  readonly toolSet: ToolSet;
}

/** Energy display on the map, with a countdown to the next point. */
export class EnergyMeter {
  private max = 0;

  constructor(private readonly view: MineView) {}

  async show({ energy, energyNextTime }: CmdMinePlayer): Promise<void> {
    const { view } = this;
    showTimeLeft(view, view.com.tm('lb_lessTimeJL'), energyNextTime, {
      write: left => (left ? TimeUtil.timeSec2HMSStrAct(left) : FW.G_W('精力已满')),
      // Asks the server for fresh mine info, since the countdown itself adds no energy.
      onEnd: () => void DI.ModelMgr.ModelMine.CmdMineInfoReqMsg(),
    });
    this.max = await maxEnergy();
    // The screen may have closed during the wait.
    if (view.isValid) view.com.tm('lb_myJL').text = `${energy}/${this.max}`;
  }

  buy(): void {
    const { myInfo } = DI.ModelMgr.ModelMine;
    if (myInfo && myInfo.energy >= this.max) DI.showTipFW('精力已满');
    else askToBuyEnergy();
  }
}
