import { Tween } from './tween';
import type { UIObject } from './ui-object';

/** By how much of its size, and by how many units at most, a finger squeezes an object. */
const give = 0.1;
const maxShrink = 14;
/** How far its face sinks. */
const depth = 3;
/** Seconds in which it springs back. */
const springTime = 0.25;

const effects = new WeakMap<UIObject, PressEffect>();

/**
 * Lets an object give way to a finger, and spring back. It is only drawn so: whoever moves or resizes the object
 * meanwhile finds it as it was.
 */
export class PressEffect {
  private squeeze = 0;
  private drawnScale = { x: 1, y: 1 };
  private drawnPivot = { x: 0, y: 0 };
  private scale = { x: 1, y: 1 };
  private pivot = { x: 0, y: 0 };

  private constructor(private readonly object: UIObject) {}

  /** The effect of an object: one that still springs back when it is touched again goes on from there. */
  static of(object: UIObject): PressEffect {
    const effect = effects.get(object) ?? new PressEffect(object);
    effects.set(object, effect);
    return effect;
  }

  get destroyed(): boolean {
    return this.object.destroyed;
  }

  begin(): void {
    Tween.kill(this);
    this.draw(1);
  }

  /** Lets it spring back from the next frame on: what follows the touch finds the object in its full size. */
  end(): void {
    if (this.destroyed) return;
    this.draw(0);
    Tween.to(1, 0, springTime, { target: this, ease: 'backOut', onStep: squeeze => this.draw(squeeze) });
  }

  /** @param squeeze - 1 under the finger, 0 at rest */
  private draw(squeeze: number): void {
    const { object, scale, pivot, drawnScale, drawnPivot } = this;
    const { view, width, height } = object;
    if (!this.squeeze || !isSame(view.scale, drawnScale)) copy(view.scale, scale);
    if (!this.squeeze || !isSame(view.pivot, drawnPivot)) copy(view.pivot, pivot);
    this.squeeze = squeeze;
    const size = 1 - squeeze * Math.min(give, maxShrink / Math.max(width, height, 1));
    const [x, y] = [width / 2, height / 2];
    view.scale.set(scale.x * size, scale.y * size);
    if (squeeze) view.pivot.set(x - (x - pivot.x) / size, y - (y - pivot.y) / size - squeeze * depth);
    else view.pivot.copyFrom(pivot);
    copy(view.scale, drawnScale);
    copy(view.pivot, drawnPivot);
  }
}

interface Pair {
  x: number;
  y: number;
}

const isSame = (a: Pair, b: Pair): boolean => a.x === b.x && a.y === b.y;

function copy({ x, y }: Pair, to: Pair): void {
  to.x = x;
  to.y = y;
}
