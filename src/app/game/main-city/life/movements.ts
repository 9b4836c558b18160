import type { UIObject } from '#platform/ui/ui-object';

/** A picture that moves around its original position. */
export interface Mover {
  readonly object: UIObject;
  readonly x: number;
  readonly y: number;
}

/** Updates a picture for a time in seconds. */
type Movement = (mover: Mover, time: number) => void;

const turn = 2 * Math.PI;

/** Returns a value that repeatedly runs from 0 to 1 in this number of seconds. */
const cycle = (time: number, seconds: number): number => (time / seconds) % 1;

/** Movements of pictures, by the names that designs use. */
export const movements: Readonly<Record<string, Movement | undefined>> = {
  /** A flag on its pole. */
  waves({ object }, time) {
    object.view.skew.y = 0.09 * Math.sin(2.3 * time) + 0.05 * Math.sin(5.1 * time);
    object.setScale(0.95 + 0.05 * Math.sin(2.3 * time + 1), 1);
  },

  /** A lantern or a banner that hangs from a beam. Longer ones swing less. */
  hangs({ object }, time) {
    object.rotation = (80 * Math.sin(1.3 * time) + 40 * Math.sin(2.9 * time)) / object.height;
  },

  /** A water wheel. */
  turns({ object }, time) {
    object.rotation = -28 * time;
  },

  /** An armillary sphere. */
  revolves({ object }, time) {
    object.rotation = 9 * time;
  },

  burns({ object }, time) {
    const flicker = Math.sin(7.3 * time) + 0.6 * Math.sin(12.1 * time);
    object.setScale(1 - 0.03 * flicker, 1 + 0.05 * flicker);
    object.view.skew.x = 0.05 * Math.sin(4.1 * time);
  },

  glows({ object }, time) {
    const light = 0.5 + 0.5 * Math.sin(1.7 * time);
    object.alpha = 0.6 + 0.4 * light;
    object.setScale(0.96 + 0.1 * light, 0.96 + 0.1 * light);
  },

  /** A wisp of cloud around a tower. */
  hovers({ object, x, y }, time) {
    object.setPosition(x + 8 * Math.sin(0.5 * time), y + 2 * Math.sin(0.9 * time));
  },

  /** A cloud that crosses the sky and starts over. */
  drifts({ object, x, y }, time) {
    const way = (object.parent?.width ?? 0) + object.width;
    object.setPosition(((x + object.width + 5 * time) % way) - object.width, y);
  },

  smokes({ object, x, y }, time) {
    const share = cycle(time, 5);
    object.setPosition(x + 22 * share * share + 4 * Math.sin(1.1 * time) * share, y - 84 * share);
    object.setScale(0.45 + 1.2 * share, 0.45 + 1.2 * share);
    object.alpha = Math.min(10 * share, 1) * (1 - share * share);
  },

  /** A spark above a fire. */
  sparks({ object, x, y }, time) {
    const share = cycle(time, 2.4);
    object.setPosition(x + 26 * Math.sin(2.6 * time) * share, y - 100 * share);
    object.alpha = Math.min(6 * share, 1) * (1 - share);
  },

  /** A petal from a tree. */
  petals({ object, x, y }, time) {
    const share = cycle(time, 6);
    object.setPosition(x - 50 * share + 14 * Math.sin(turn * 2 * share), y + 108 * share);
    object.rotation = 80 * time;
    object.alpha = Math.min(8 * share, 1, 5 * (1 - share));
  },
  /** A paper lantern that rises into the night and shrinks. */
  rises({ object, x, y }, time) {
    const share = cycle(time, 70);
    object.setPosition(x + 30 * Math.sin(0.13 * time) + 60 * share, y - 430 * share);
    object.setScale(1 - 0.5 * share, 1 - 0.5 * share);
    object.alpha = Math.min(12 * share, 1, 4 * (1 - share));
  },
};
