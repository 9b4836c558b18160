import { Tween } from './tween';
import type { UIObject } from './ui-object';

/** How much a pressed object shrinks: as a share of its size, but at most this many UI units. */
const shrinkShare = 0.1;
const maxShrink = 14;
/** How far it sinks, in UI units. */
const sinkDepth = 3;
/** Seconds in which it springs back. */
const springTime = 0.25;

const effects = new WeakMap<UIObject, PressEffect>();

/**
 * Press effect: an object shrinks under the finger and springs back. Only the view's scale and pivot change. If code
 * sets them meanwhile, the object springs back to the new values.
 */
export class PressEffect {
  private squeeze = 0;
  private drawnScale = { x: 1, y: 1 };
  private drawnPivot = { x: 0, y: 0 };
  private scale = { x: 1, y: 1 };
  private pivot = { x: 0, y: 0 };

  private constructor(private readonly object: UIObject) {}

  /** Returns the effect of an object. There is one per object, so that a new touch continues a running animation. */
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

  /** Springs back from the next frame on. The full size is restored immediately, for handlers of the same touch. */
  end(): void {
    if (this.destroyed) return;
    this.draw(0);
    Tween.to(1, 0, springTime, { target: this, ease: 'backOut', onStep: squeeze => this.draw(squeeze) });
  }

  /** @param squeeze - 1 while pressed, 0 at rest */
  private draw(squeeze: number): void {
    const { object, scale, pivot, drawnScale, drawnPivot } = this;
    const { view, width, height } = object;
    if (!this.squeeze || !isSame(view.scale, drawnScale)) copy(view.scale, scale);
    if (!this.squeeze || !isSame(view.pivot, drawnPivot)) copy(view.pivot, pivot);
    this.squeeze = squeeze;
    const size = 1 - squeeze * Math.min(shrinkShare, maxShrink / Math.max(width, height, 1));
    const [x, y] = [width / 2, height / 2];
    view.scale.set(scale.x * size, scale.y * size);
    if (squeeze) view.pivot.set(x - (x - pivot.x) / size, y - (y - pivot.y) / size - squeeze * sinkDepth);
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
