import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';

/** Lets the movement of a body's component run from its beginning, again and again. */
export function playBody(body: Component): void {
  const white = body.find('white');
  if (white) white.alpha = 0;
  for (const name of ['n0', 'ani_0']) {
    const clip = body.find(name);
    if (clip instanceof Clip) clip.play();
  }
}

/** Lets a body light up, for the moment of a hit. Not all do, and none stays alight under many hits. */
export function flashBody(body: Component): void {
  const flash = body.transitions.get('flash');
  if (!flash?.playing) flash?.play();
}
