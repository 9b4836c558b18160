import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

export interface Drawn {
  tlCmdGoods: readonly Goods[];
  /** How many draws have brought it. */
  lastCount: number;
}

export abstract class DrawnProxy extends GameLayerProxy<Drawn> {}

/** What a wheel has brought, with a key to draw as often again. */
export abstract class LayerDrawn extends GameLayer<DrawnProxy> {
  private isAgainWanted = false;

  /** Tells the wheel to draw as often again. */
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

  /** The next draw begins when this is gone. */
  override release(): void {
    if (this.isAgainWanted) this.drawAgain(this.proxy.initParams);
  }
}
