import type { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';

/** What is in the air of a land. Speeds are pixels a second. */
interface Air {
  drawing: string;
  /** The sides of its drawing. */
  size: readonly [width: number, height: number];
  count: number;
  /** Downwards; what rises has it below 0. */
  fall: number;
  /** Against the march. */
  wind: number;
  /** How far it sways, and how fast it turns, in degrees a second. */
  sway: number;
  spin?: number;
}

const leaves = { drawing: 'fx/leaf', size: [24, 16], fall: 34, wind: 90, sway: 16, spin: 70 } as const;
const petals = { drawing: 'fx/petal', size: [12, 18], fall: 38, wind: 80, sway: 18, spin: 90 } as const;
const sparks = { drawing: 'fx/spark', size: [16, 16] } as const;

/** By the page of the scene. */
const airs: Readonly<Record<string, Air>> = {
  plain: { ...petals, count: 7 },
  river: { ...petals, count: 7 },
  forest: { ...leaves, count: 9 },
  grassland: { ...leaves, count: 5 },
  snow: { drawing: 'fx/flake', size: [16, 16], count: 34, fall: 62, wind: 70, sway: 14 },
  desert: { ...sparks, count: 16, fall: 6, wind: 260, sway: 6 },
  tomb: { ...sparks, count: 12, fall: -30, wind: 40, sway: 12 },
};

/** One petal, flake or spark. */
interface Mote {
  readonly picture: Picture;
  /** The nearer, the larger and faster: from 0.5 to 1. */
  readonly nearness: number;
  x: number;
  y: number;
  /** Seconds since it began, from a beginning of its own: no two sway together. */
  age: number;
}

/** Lets petals, leaves, snow or sparks drift through a land. */
export class Weather {
  private air: Air | undefined;
  private motes: readonly Mote[] = [];

  constructor(private readonly sky: Component) {}

  change(land: string): void {
    const air = airs[land];
    if (air === this.air) return;
    for (const { picture } of this.motes) picture.destroy();
    this.air = air;
    this.motes = Array.from({ length: air?.count ?? 0 }, () => this.moteOf(air));
  }

  private moteOf({ drawing, size: [width, height] }: Air): Mote {
    const nearness = 0.5 + Math.random() / 2;
    const picture = this.sky.addChild(new Picture());
    picture.setSize(width, height);
    picture.setPivot(0.5, 0.5, true);
    picture.setScale(nearness, nearness);
    picture.alpha = nearness;
    picture.icon = drawing;
    return {
      picture,
      nearness,
      x: Math.random() * this.sky.width,
      y: Math.random() * this.sky.height,
      age: Math.random() * 60,
    };
  }

  /** @param elapsed - milliseconds */
  move(elapsed: number): void {
    if (!this.air) return;
    const { fall, wind, sway, spin = 0 } = this.air;
    const { width, height } = this.sky;
    const seconds = elapsed / 1000;
    for (const mote of this.motes) {
      mote.age += seconds;
      mote.x = within(mote.x - wind * mote.nearness * seconds, width);
      mote.y = within(mote.y + fall * mote.nearness * seconds, height);
      mote.picture.setPosition(mote.x + sway * Math.sin(mote.age * 1.7), mote.y);
      if (spin) mote.picture.rotation = spin * mote.age;
    }
  }
}

/** What leaves at one edge comes in again at the other. */
function within(position: number, size: number): number {
  return (position + size) % size;
}
