import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';

/** Returns the animated part of a monster's component. Barrels and other objects have none. */
function clipOf(body: Component): Clip | undefined {
  const clip = body.find('n0') ?? body.find('ani_0');
  return clip instanceof Clip ? clip : undefined;
}

/** Loops the animation of a monster from its start. */
export function loopAnimation(body: Component): void {
  clipOf(body)?.play();
}

/** Flashes a monster when it is hit. */
export function flashOnHit(body: Component): void {
  clipOf(body)?.flash();
}
