import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

export interface Drawn {
  tlCmdGoods: readonly Goods[];
  /** Number of draws that gave the goods. */
  lastCount: number;
}

export abstract class DrawnProxy extends GameLayerProxy<Drawn> {}

/** Prizes of a wheel, with a button that repeats the draws. */
export abstract class LayerDrawn extends GameLayer<DrawnProxy> {
  private isAgainWanted = false;

  /** Tells the wheel to repeat the draws. */
  protected abstract drawAgain(drawn: Drawn): void;

  override init({ tlCmdGoods, lastCount }: Drawn): void {
    const again = this.com.tm('btn_again');
    again.text = StringUtil.format(FW.G_W('再来{0}次'), lastCount);
    again.setClick(() => {
      this.isAgainWanted = true;
      this.unload();
    });
    showGoods(this.com.tm('list', List), tlCmdGoods);
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
  }

  /** The next draw begins after this window has closed. */
  override release(): void {
    if (this.isAgainWanted) this.drawAgain(this.proxy.initParams);
  }
}
