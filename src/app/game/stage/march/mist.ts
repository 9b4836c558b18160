import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Seconds. */
const fadeTime = 0.3;

/** Closes over a land while it becomes another one. */
export class Mist {
  constructor(private readonly cover: UIObject) {}

  close(): Promise<void> {
    return this.fadeTo(1);
  }

  part(): Promise<void> {
    return this.fadeTo(0);
  }

  /** Ends it at once. Whoever waits for it waits for ever. */
  clear(): void {
    Tween.kill(this.cover);
    this.cover.alpha = 0;
  }

  private fadeTo(alpha: number): Promise<void> {
    const { cover } = this;
    Tween.kill(cover);
    return new Promise(onEnd => {
      const onStep = (value: number) => {
        cover.alpha = value;
      };
      Tween.to(cover.alpha, alpha, fadeTime, { target: cover, ease: 'sineInOut', onStep, onEnd });
    });
  }
}
