import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { type Mover, movements } from './movements';

interface MovingPicture extends Mover {
  readonly show: (mover: Mover, time: number) => void;
  /** No two move in step: each has a pace and a beginning of its own. */
  readonly pace: number;
  time: number;
}

/** Moves all pictures of a scene whose designs say how they move. */
export class MovingPictures {
  private readonly all: readonly MovingPicture[];

  constructor(scene: Component) {
    this.all = objectsIn(scene).flatMap(object => {
      const show = movements[object.getUserData<string>('moves') ?? ''];
      if (!show) return [];
      const { x, y } = object;
      return { object, x, y, show, pace: 0.85 + 0.3 * Math.random(), time: 1000 * Math.random() };
    });
  }

  update(elapsed: number): void {
    for (const picture of this.all) {
      if (!picture.object.shown) continue;
      picture.time += (elapsed / 1000) * picture.pace;
      picture.show(picture, picture.time);
    }
  }
}

function objectsIn(component: Component): UIObject[] {
  return component.children.flatMap(child =>
    child instanceof Component ? [child, ...objectsIn(child)] : child,
  );
}
