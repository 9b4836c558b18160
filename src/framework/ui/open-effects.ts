import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** How screens come and go. Off, they are there and gone at once, as tests want it. */
export const openEffects = { enabled: false };

type OpenEffect = (container: Component) => void;

/** The movements by the names that a view's `openEffectName` may give. */
export const openEffectsByName: Readonly<Record<string, OpenEffect | undefined>> = {
  none: () => {},
  /** A window grows towards the player. */
  zoom: container => move(container, [0.88, 0], [1, 1], 0.2),
  /** A full screen comes to rest. It never shows what lies behind it. */
  settle: container => move(container, [1.04, 1], [1, 1], 0.16),
};

/** A window that closes draws back. */
export function fadeAway(container: Component): Promise<void> {
  container.touchable = false;
  return new Promise(resolve => move(container, [1, 1], [0.94, 0], 0.1, resolve));
}

type ScaleAndAlpha = [scale: number, alpha: number];

function move(
  container: Component,
  from: ScaleAndAlpha,
  to: ScaleAndAlpha,
  seconds: number,
  onEnd?: () => void,
): void {
  const show = (scale: number, alpha: number): void => {
    container.setScale(scale, scale);
    container.alpha = alpha;
  };
  container.setPivot(0.5, 0.5);
  show(...from);
  Tween.kill(container);
  Tween.to(from, to, seconds, { target: container, onStep: show, onEnd });
}
