/*
 * Lets the player choose how many goods to spend on a running upgrade. `enter` derives the limit
 * from the time left and the stock, `choose` clamps each new count and redraws, and `speedUp`
 * sends it. The time left is computed anew at each step, so it can run out in between.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { canPay } from '#app/game/hero/gear/gear-cost';
import { settingsOf } from '#app/ref/settings';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';

const setting = settingsOf('compomentConfigRef');

/** Asks how much charcoal to use to shorten the forge's upgrade. */
export class LordUpConsume extends GamePanelProxy {
  override getUIClass = () => PanelLordUpConsume;
  override getUrl = () => 'ui://城主府/组件_城主府_打造升级消耗';
}

class PanelLordUpConsume extends GamePanel<LordUpConsume> {
  override readonly tables = ['compomentConfigRef'] as const;

  private count = 0;
  private max = 0;

  override init(): void {
    const { com } = this;
    com.tm('btn_add').setClick(() => this.choose(this.count + 1));
    com.tm('btn_sub').setClick(() => this.choose(this.count - 1));
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => this.speedUp());
  }

  override enter(): void {
    const [{ refId }] = setting('levelReduceConsume');
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    fillCell(this.com.tm('com_icon'), { refId, number: owned });
    // Rounds up, so that the last, partly used unit can be chosen too: 100 seconds at 60 per unit
    // allow 2, or 1 if the bag holds just one.
    this.max = Math.min(Math.ceil(secondsLeft() / setting('levelReduceTime')), owned);
    this.choose(this.max);
  }

  private choose(count: number): void {
    const { com } = this;
    // The upper limit is applied last and beats the minimum of 1. With a limit of 5, 0 becomes 1
    // and 6 becomes 5; with a limit of 0, the count is 0.
    this.count = Math.min(Math.max(count, 1), this.max);
    com.tm('lb_num').text = String(Math.max(this.count, 0));
    const left = Math.max(secondsLeft(), 0);
    const gained = TimeUtil.timeSec2HMSStr2(Math.max(this.count, 0) * setting('levelReduceTime'));
    const time = TimeUtil.timeSec2HMSStr2(left);
    com.tm('lb_time').text = left ? `${FW.G_W('升级时间:')}${time}[color=#18BC1C]-${gained}[/color]` : '';
  }

  private async speedUp(): Promise<void> {
    // Comes before the check of the count, because an elapsed upgrade also gives a limit of 0 or
    // less.
    if (secondsLeft() <= 0) {
      // The upgrade was completed while the panel was open.
      this.unload();
    } else if (this.count <= 0) {
      // Shows the tip that charcoal is missing.
      canPay(setting('levelReduceConsume'));
      this.unload();
    } else if (await this.askOnce(() => DI.ModelMgr.ModelLord.reqMakeUpSpeed(this.count))) {
      this.unload();
    }
  }
}

function secondsLeft(): number {
  return (DI.CacheMgr.getCmdLordVO()?.levelEndTime ?? 0) - TimeUtil.nowSec();
}
