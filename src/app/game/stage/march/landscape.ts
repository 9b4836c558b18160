import type { RefRow } from '#app/ref/ref-rows';
import { CachedDrawings } from '#framework/ui/cached-drawings';
import { drawingPieces, hasDrawing } from '#platform/look/drawings/drawing';
import { Component } from '#platform/ui/component';
import { Weather } from './weather';

export type Scene = RefRow<'scenceRef'>;

/** Speed of each layer in UI units per second, from back to front. */
const speeds = { 背景: 20, 远景: 30, 中景: 40, 地表: 180 };

interface Layer {
  readonly object: Component;
  readonly speed: number;
  /** Two pairs: the second one is visible while the first one moves out. */
  readonly tiles: readonly Component[];
}

/** Endless parallax background: each layer moves left at its own speed and wraps around. */
export class Landscape {
  private readonly layers: readonly Layer[];
  /** Distance in UI units after which all layers repeat. */
  private loop = 1;
  private shown: CachedDrawings | undefined;
  private request = 0;
  private readonly scence: Component;
  private readonly weather: Weather;

  /** @param strip - contains the layers in `scence` and, in front of them, the weather in `前景` */
  constructor(strip: Component) {
    const scence = strip.tm('scence', Component);
    this.scence = scence;
    this.weather = new Weather(strip.tm('前景', Component));
    this.layers = Object.entries(speeds).map(([name, speed], index) => ({
      object: scence.tm(name, Component),
      speed,
      tiles: [1, 2, 3, 4].map(tile => scence.tm(`${name}.back${index + 1}_${tile}`, Component)),
    }));
  }

  /** Changes to a scene as soon as its drawings are loaded. */
  async show(scene: Scene): Promise<void> {
    const request = ++this.request;
    const drawings = new CachedDrawings(scene.url.filter(hasDrawing).flatMap(name => drawingPieces(name)));
    await drawings.ready;
    if (request !== this.request) {
      drawings.release();
      return;
    }
    this.place(scene);
    this.shown?.release();
    this.shown = drawings;
  }

  private place({ id, url, width: [loop] = [this.loop] }: Scene): void {
    const types = this.scence.tmc('类型');
    types.setSelectedIndex(Math.min(id, types.pageCount) - 1);
    this.weather.change(types.selectedPage);
    this.loop = loop;
    const pairs = picturePairs(url);
    for (const [index, { object, tiles }] of this.layers.entries()) {
      object.x = 0;
      for (const [place, tile] of tiles.entries()) {
        tile.x = (place * loop) / 2;
        for (const picture of tile.children) picture.icon = pairs[index][place % 2];
      }
    }
  }

  /** @param elapsed - milliseconds */
  move(elapsed: number): void {
    this.weather.move(elapsed);
    for (const { object, speed } of this.layers) {
      object.x = (object.x - (speed * elapsed) / 1000) % this.loop;
    }
  }

  destroy(): void {
    this.request++;
    this.shown?.release();
  }
}

type Pair = readonly [first: string, second: string];

/** Returns the pictures for the two halves of each layer. Scenes with six pictures have no second layer. */
function picturePairs(url: readonly string[]): readonly Pair[] {
  const all = url.length < 8 ? [...url.slice(0, 2), '', '', ...url.slice(2)] : url;
  return Object.keys(speeds).map((_name, index) => [all[2 * index], all[2 * index + 1]]);
}
