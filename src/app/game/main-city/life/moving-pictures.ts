import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { type Mover, movements } from './movements';

/** The movements that cross a whole layer. With all others a picture stays about where it was put. */
const wandering = ['drifts', 'rises'];
/** How far a picture that stays may reach beyond the place of its corner. */
const reach = 250;

interface MovingPicture extends Mover {
  /** Where it stands on its layer; nothing for what wanders. */
  readonly place?: { readonly layer: UIObject; readonly left: number };
  readonly show: (mover: Mover, time: number) => void;
  /** No two move in step: each has a pace and a beginning of its own. */
  readonly pace: number;
  time: number;
}

/** Moves all pictures of a scene whose designs say how they move. */
export class MovingPictures {
  private readonly all: readonly MovingPicture[];

  constructor(private readonly scene: Component) {
    this.all = objectsIn(scene).flatMap(object => {
      const name = object.getUserData<string>('moves') ?? '';
      const show = movements[name];
      if (!show) return [];
      const { x, y } = object;
      const place = wandering.includes(name) ? undefined : this.placeOf(object);
      return { object, x, y, show, place, pace: 0.85 + 0.3 * Math.random(), time: 1000 * Math.random() };
    });
  }

  private placeOf(object: UIObject): MovingPicture['place'] {
    let left = 0;
    let layer = object;
    for (; layer.parent && layer.parent !== this.scene; layer = layer.parent) left += layer.x;
    return { layer, left };
  }

  update(elapsed: number): void {
    for (const picture of this.all) {
      if (!this.isSeen(picture)) continue;
      picture.time += (elapsed / 1000) * picture.pace;
      picture.show(picture, picture.time);
    }
  }

  private isSeen({ object, place }: MovingPicture): boolean {
    if (!object.shown || !object.parent?.shown) return false;
    const left = place && place.left + place.layer.x;
    return left === undefined || (left > -reach && left < this.scene.width + reach);
  }
}

function objectsIn(component: Component): UIObject[] {
  return component.children.flatMap(child =>
    child instanceof Component ? [child, ...objectsIn(child)] : child,
  );
}
