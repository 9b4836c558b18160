import { TimeUtil } from '#app/utils/time-util';
import { mix } from '#platform/look/colours';
import { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';
import type { UIObject } from '#platform/ui/ui-object';

/** Tints of the city's layers at an hour, from the sky to the nearest wall. */
interface Light {
  readonly sky: string;
  readonly far: string;
  readonly middle: string;
  readonly near: string;
  /** Opacity of lights that shine at night. */
  readonly night: number;
}

const day: Light = { sky: '#FFFFFF', far: '#FFFFFF', middle: '#FFFFFF', near: '#FFFFFF', night: 0 };
const dawn: Light = { sky: '#FFD6DC', far: '#F2C4D4', middle: '#F6D8DC', near: '#E6CCD6', night: 0.2 };
const dusk: Light = { sky: '#FFB08C', far: '#EE9A92', middle: '#F4C0A4', near: '#D9A49C', night: 0.45 };
const night: Light = { sky: '#405CA6', far: '#4A62A6', middle: '#6C80C8', near: '#4C62AC', night: 1 };

/** Light at hours of the day. Values in between are interpolated. */
const hours: readonly (readonly [hour: number, light: Light])[] = [
  [0, night],
  [5, night],
  [6.5, dawn],
  [8, day],
  [16.5, day],
  [18.5, dusk],
  [20, night],
  [24, night],
];

const layers: Readonly<Record<string, Exclude<keyof Light, 'night'>>> = {
  背景: 'sky',
  超远景3: 'far',
  超远景2: 'far',
  超远景: 'middle',
  远景: 'middle',
  中景: 'middle',
  前景: 'near',
};

/** Light sources, which aren't tinted. */
const lights = new Set(['burns', 'glows', 'sparks']);
/** Name of the component with the people, who aren't tinted either. */
const people = 'road';
const minute = 60_000;

/** Tints the city by the server's time of day, and lights its lamps at night. */
export class Daylight {
  private readonly lit = new Map<string, UIObject[]>();
  private readonly shining: readonly (readonly [object: UIObject, at: string])[];
  /** Addresses of pictures that are only drawn at night. */
  private readonly nightly = new Map<Picture, string>();
  /** Milliseconds until the next update. */
  private rest = 0;

  constructor(scene: Component) {
    const shining: [UIObject, string][] = [];
    const sort = (object: UIObject, lit: UIObject[]): void => {
      const at = object.getUserData<string>('shines');
      if (at) {
        shining.push([object, at]);
      } else if (object instanceof Component && object.name !== people) {
        for (const child of object.children) sort(child, lit);
      } else if (!lights.has(object.getUserData<string>('moves') ?? '')) {
        lit.push(object);
      }
    };
    for (const layer of Object.keys(layers)) {
      const lit: UIObject[] = [];
      sort(scene.tm(layer), lit);
      this.lit.set(layer, lit);
    }
    shining.push([scene.tm('comEff'), 'day']);
    this.shining = shining;
    for (const [object, at] of shining) if (at === 'night') this.collectNightObjects(object);
    this.update(0);
  }

  private collectNightObjects(object: UIObject): void {
    if (object instanceof Picture) this.nightly.set(object, object.icon);
    else if (object instanceof Component)
      for (const child of object.children) this.collectNightObjects(child);
  }

  /** @param elapsed - milliseconds */
  update(elapsed: number): void {
    this.rest -= elapsed;
    if (this.rest > 0) return;
    this.rest = minute;
    const now = TimeUtil.now();
    this.show((now - TimeUtil.getNowDayZero(now)) / (60 * minute));
  }

  show(hour: number): void {
    const next = Math.max(
      hours.findIndex(([at]) => at > hour),
      1,
    );
    const [[begin, from], [end, to]] = [hours[next - 1], hours[next]];
    const share = (hour - begin) / (end - begin);
    for (const [layer, objects] of this.lit) {
      const part = layers[layer];
      const tint = mix(from[part], to[part], share);
      for (const { name, view } of objects) view.tint = name === people ? mix(tint, '#FFFFFF', 0.45) : tint;
    }
    const darkness = from.night + (to.night - from.night) * share;
    for (const [object, at] of this.shining) {
      object.alpha = at === 'night' ? darkness : 1 - darkness;
      object.visible = object.alpha > 0;
    }
    for (const [picture, address] of this.nightly) picture.icon = darkness ? address : '';
  }
}
