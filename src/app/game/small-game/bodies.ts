import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';

/** What moves in the component of a body. Barrels and the like have nothing of that kind. */
function clipOf(body: Component): Clip | undefined {
  const clip = body.find('n0') ?? body.find('ani_0');
  return clip instanceof Clip ? clip : undefined;
}

/** Lets the movement of a body run from its beginning, again and again. */
export function playBody(body: Component): void {
  clipOf(body)?.play();
}

/** Lets a body light up, for the moment of a hit. */
export function flashBody(body: Component): void {
  clipOf(body)?.flash();
}
