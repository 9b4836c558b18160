import { GamePanel } from '#app/base/game-panel';
import { UIAniUtil } from '#app/base/ui-ani-util';
import { DI } from '#app/controller/di';
import { Clip } from '#platform/ui/clip';
import { BeastPanel } from './panel';

/** Milliseconds that the rolled number stays visible. */
const restTime = 1000;

/** Panel with the animation of a die. The parameter is the rolled number. */
export abstract class TumblingDie extends BeastPanel<number> {
  override getUIClass = () => PanelTumblingDie;
}

class PanelTumblingDie extends GamePanel<TumblingDie> {
  override enter(points: number): void {
    const die = this.com.tm('ani_touzi', Clip);
    UIAniUtil.playMovieAni(this.com, die, 2, 1, false, () => {
      if (!this.isEnter) return;
      die.frame = points - 1;
      this.toolSet.addDelay(restTime, this.unload, this);
    });
  }

  /** Sent however the panel closes, so that the player always starts to walk. */
  override exit(): void {
    DI.DIEvent.dispatchEvent(this.proxy.event.signals.rollEnded);
  }
}
