import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** In seconds. */
const fadeTime = 0.3;

/** Covers the scene while it changes. */
export class Mist {
  constructor(private readonly cover: UIObject) {}

  close(): Promise<void> {
    return this.fadeTo(1);
  }

  part(): Promise<void> {
    return this.fadeTo(0);
  }

  /** Removes the mist at once. A pending `close` or `part` never resolves. */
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
