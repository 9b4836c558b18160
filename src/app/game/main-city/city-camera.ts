import { Component } from '#platform/ui/component';
import { easing } from '#platform/ui/easings';
import type { ScrollPane } from '#platform/ui/scroll-pane';
import type { UIObject } from '#platform/ui/ui-object';

/** From back to front. */
const pictureLayers = ['背景', '超远景3', '超远景2', '超远景', '远景', '中景', '前景'];
const signLayers = ['超远景2_btn', '超远景_btn', '远景_btn', '中景_btn', '前景_btn'];

/** Milliseconds in which a layer catches up with the view. */
const lag = 100;
const catchUp = easing();

interface Layer {
  readonly object: UIObject;
  /** Signs hang a little beside the middle of their buildings, each layer's to another side. */
  readonly offset: number;
  /** Where it is on its way to. */
  x: number;
}

/**
 * Looks at the city. One number says where the view is; all layers follow it with a little weight, the nearest the
 * fastest: each passes by whole while the view goes from one end to the other.
 */
export class CityCamera {
  private readonly pane: ScrollPane;
  private readonly layers: readonly Layer[];
  /** The place from where all layers are seen in their middle. */
  readonly middle: number;
  private readonly viewWidth: number;

  /** @param city - its child "city" can be scrolled as far as the view goes, "overLayer" holds the layers */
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

  /** How far the view is from the left end, at most `overlapWidth` of the scroll pane. */
  get position(): number {
    return this.pane.posX;
  }
  set position(position: number) {
    this.pane.posX = position;
  }

  /** Where the view is when the player comes into the city. */
  goToStart(): void {
    this.position = Math.round(0.64 * this.middle);
  }

  /** Brings something that stands on a layer into the middle, as far as the city reaches. */
  centre(object: UIObject): void {
    const lineage = [...object.lineage()];
    const layer = this.layers.find(({ object }) => lineage.includes(object));
    if (!layer) return;
    const middle = object.x + (0.5 - object.pivotX) * object.width;
    const way = layer.object.width - this.viewWidth;
    if (way) this.position = ((middle - this.viewWidth / 2) * 2 * this.middle) / way;
  }

  /** Sends the layers to where the view is now. */
  aim(): void {
    const share = 1 + Math.ceil(this.position - this.middle) / this.middle;
    for (const layer of this.layers) {
      layer.x = (-share * (layer.object.width - this.viewWidth)) / 2 + layer.offset;
    }
  }

  /** Lets the layers go on. */
  follow(elapsed: number): void {
    const share = catchUp(Math.min(elapsed / lag, 1));
    for (const { object, x } of this.layers) {
      const distance = x - object.x;
      if (distance) object.x = Math.abs(distance) < 0.1 ? x : object.x + distance * share;
    }
  }
}
