import { feedback } from '#app/game/small-game/feedback';
import { ZombieGameObject } from './field-object';

/** What stands on the bridge, and passes by with it. */
export abstract class PassingObject extends ZombieGameObject {
  protected override move(seconds: number): void {
    this.com.y += this.battle.wayIn(seconds);
  }

  /** It goes over to the player. */
  protected taken(): void {
    const { middle, foot } = this;
    feedback.burst('buff-up', middle, foot, 1.2);
    feedback.burst('shockwave', middle, foot, 1.3);
    feedback.number(this.com.tm('title').text, middle, foot - 150, 'healed');
    this.battle.player?.showForm();
    this.destroy();
  }
}
