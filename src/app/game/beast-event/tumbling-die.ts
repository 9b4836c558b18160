import { GamePanel } from '#app/base/game-panel';
import { UIAniUtil } from '#app/base/ui-ani-util';
import { DI } from '#app/controller/di';
import { Clip } from '#platform/ui/clip';
import { BeastPanel } from './panel';

/** How long everybody sees what was thrown, in milliseconds. */
const restTime = 1000;

/** A die that tumbles over the board, and rests on the number with which it was opened. */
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

  /** However it closes, the player goes on. */
  override exit(): void {
    DI.DIEvent.dispatchEvent(this.proxy.event.signals.dieRests);
  }
}
