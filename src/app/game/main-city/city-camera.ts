import { Component } from '#platform/ui/component';
import { easing } from '#platform/ui/easings';
import type { ScrollPane } from '#platform/ui/scroll-pane';
import type { UIObject } from '#platform/ui/ui-object';

/** Layers from back to front. */
const pictureLayers = ['背景', '超远景3', '超远景2', '超远景', '远景', '中景', '前景'];
const signLayers = ['超远景2_btn', '超远景_btn', '远景_btn', '中景_btn', '前景_btn'];

/** Milliseconds in which a layer catches up with the view. */
const lag = 100;
const catchUp = easing();

interface Layer {
  readonly object: UIObject;
  /** Horizontal offset in pixels, as signs hang beside the middle of their buildings. */
  readonly offset: number;
  /** Target position. */
  x: number;
}

/**
 * Camera of the city with parallax: nearer layers move faster, and each is fully visible between both ends of the view.
 */
export class CityCamera {
  private readonly pane: ScrollPane;
  private readonly layers: readonly Layer[];
  /** Position from which all layers are centred. */
  readonly middle: number;
  private readonly viewWidth: number;

  /** @param city - its child "city" scrolls with the view, "overLayer" holds the layers */
  constructor(city: Component) {
    const scrolled = city.tm('city', Component);
    this.pane = scrolled.scrollPane!;
    this.viewWidth = scrolled.width;
    this.middle = (scrolled.tm('allLayer').width - this.viewWidth) / 2;
    const layer = (name: string, offset = 0): Layer => ({
      object: city.tm2(`overLayer.${name}`),
      offset,
      x: 0,
    });
    this.layers = [
      ...pictureLayers.map(name => layer(name)),
      ...signLayers.map((name, index) => layer(name, index % 2 ? -2 * index : 2 * index)),
    ];
  }

  /** Distance from the left end, up to the scroll pane's `overlapWidth`. */
  get position(): number {
    return this.pane.posX;
  }
  set position(position: number) {
    this.pane.posX = position;
  }

  /** Moves the view to where the player enters the city. */
  goToStart(): void {
    this.position = Math.round(0.64 * this.middle);
  }

  /** Centres the view on an object, as far as the city reaches. */
  centre(object: UIObject): void {
    const ancestors = [...object.selfAndParents()];
    const layer = this.layers.find(({ object }) => ancestors.includes(object));
    if (!layer) return;
    const middle = object.x + (0.5 - object.pivotX) * object.width;
    const way = layer.object.width - this.viewWidth;
    if (way) this.position = ((middle - this.viewWidth / 2) * 2 * this.middle) / way;
  }

  /** Sets the layers' targets from the position of the view. */
  updateTargets(): void {
    const share = 1 + Math.ceil(this.position - this.middle) / this.middle;
    for (const layer of this.layers) {
      layer.x = (-share * (layer.object.width - this.viewWidth)) / 2 + layer.offset;
    }
  }

  /** Moves the layers towards their targets. */
  follow(elapsed: number): void {
    const share = catchUp(Math.min(elapsed / lag, 1));
    for (const { object, x } of this.layers) {
      const distance = x - object.x;
      if (distance) object.x = Math.abs(distance) < 0.1 ? x : object.x + distance * share;
    }
  }
}
