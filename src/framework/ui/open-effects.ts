import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Switches the opening and closing animations of all screens. Tests keep them off. */
export const openEffects = { enabled: false };

type OpenEffect = (container: Component) => void;

/** Opening animations, by the names that a view's `openEffectName` can have. */
export const openEffectsByName: Readonly<Record<string, OpenEffect | undefined>> = {
  none: () => {},
  /** Fades and scales a window in. */
  zoom: container => move(container, [0.88, 0], [1, 1], 0.2),
  /** Shrinks a full screen slightly to its final size. It stays opaque, so that nothing shines through. */
  settle: container => move(container, [1.04, 1], [1, 1], 0.16),
};

/** Fades a closing window out. */
export function fadeOut(container: Component): Promise<void> {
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
