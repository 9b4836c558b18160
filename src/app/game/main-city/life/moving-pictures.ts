import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { type Mover, movements } from './movements';

/** Movements that cross a whole layer. All others stay near the original position. */
const wandering = ['drifts', 'rises'];
/** Distance in pixels from the view beyond which a picture isn't animated. */
const reach = 250;

interface MovingPicture extends Mover {
  /** Position on its layer; `undefined` for pictures that cross it. */
  readonly place?: { readonly layer: UIObject; readonly left: number };
  readonly show: (mover: Mover, time: number) => void;
  /** Speed factor. Pace and start are random, so that no two pictures move in step. */
  readonly pace: number;
  time: number;
}

/** Animates all pictures of a scene whose designs name a movement. */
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
