import { feedback } from '#app/game/small-game/feedback';
import { ZombieGameObject } from './field-object';

/** Items and gates, which move with the bridge. */
export abstract class PassingObject extends ZombieGameObject {
  protected override move(seconds: number): void {
    this.com.y += this.battle.distanceIn(seconds);
  }

  /** The player has taken it. */
  protected taken(): void {
    const { middle, foot } = this;
    feedback.burst('buff-up', middle, foot, 1.2);
    feedback.burst('shockwave', middle, foot, 1.3);
    feedback.number(this.com.tm('title').text, middle, foot - 150, 'healed');
    this.battle.player?.showForm();
    this.destroy();
  }
}
