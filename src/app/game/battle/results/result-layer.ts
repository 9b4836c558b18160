import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Timer } from '#framework/timer';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Label } from '#platform/ui/label';
import type { BattleEnterParam } from '../battle-enter-param';

/** The proxy of a screen that tells how a battle has ended. */
export abstract class ResultProxy extends GameLayerProxy<BattleEnterParam> {
  static override __cname = 'ResultProxy';

  override getHasBackground(): boolean {
    return true;
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

/** How long a result stays by itself, in seconds. */
const patience = 5;

/** The view of such a screen. No music plays while it is open. */
export abstract class ResultLayer<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  static override __cname = 'ResultLayer';

  private secondsLeft = patience;
  private countdown: Timer | undefined;

  /** What is heard when it opens: a key of `audio`. */
  protected abstract readonly sound: string;

  override init(battle: BattleEnterParam): void {
    this.com.tm('btn_confirm').setClick(this.unload, this);
    this.com.tm('btn_statistics').setClick(() => DI.CtrlMgr.CtrlBattle.battleCount.load(battle));
  }

  override enter(_battle: BattleEnterParam): void {
    DI.CtrlMgr.CtrlAudio.pauseMusic();
    DI.CtrlMgr.CtrlAudio.playSound(this.sound);
  }

  override exit(): void {
    DI.CtrlMgr.CtrlAudio.resumeMusic();
  }

  /** Lets the screen go on by itself after a while. */
  protected startCountdown(): void {
    this.countdown = this.toolSet.addTimer(1000, this.tick, this);
    this.tick();
  }

  private tick(): void {
    // The player may have closed it a moment ago.
    if (!this.proxy.isLoad) return;
    this.com.tm('text_timeTips', Label).setVar('s', this.secondsLeft).flushVars();
    if (this.secondsLeft <= 0) {
      this.toolSet.removeTimer(this.countdown);
      this.onTimeOver();
    }
    this.secondsLeft--;
  }

  protected onTimeOver(): void {
    this.unload();
  }
}
