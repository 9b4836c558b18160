import type { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';

/** Particles in the air of a scene. Speeds are in UI units per second. */
interface Particles {
  drawing: string;
  /** Size of the drawing. */
  size: readonly [width: number, height: number];
  count: number;
  /** Downward speed; negative for rising particles. */
  fall: number;
  /** Speed to the left. */
  wind: number;
  /** Amplitude of the swaying in UI units, and rotation in degrees per second. */
  sway: number;
  spin?: number;
}

const leaves = { drawing: 'fx/leaf', size: [24, 16], fall: 34, wind: 90, sway: 16, spin: 70 } as const;
const petals = { drawing: 'fx/petal', size: [12, 18], fall: 38, wind: 80, sway: 18, spin: 90 } as const;
const sparks = { drawing: 'fx/spark', size: [16, 16] } as const;

/** Particles by scene. */
const particlesByScene: Readonly<Record<string, Particles>> = {
  plain: { ...petals, count: 7 },
  river: { ...petals, count: 7 },
  forest: { ...leaves, count: 9 },
  grassland: { ...leaves, count: 5 },
  snow: { drawing: 'fx/flake', size: [16, 16], count: 34, fall: 62, wind: 70, sway: 14 },
  desert: { ...sparks, count: 16, fall: 6, wind: 260, sway: 6 },
  tomb: { ...sparks, count: 12, fall: -30, wind: 40, sway: 12 },
};

/** A single particle. */
interface Particle {
  readonly picture: Picture;
  /** From 0.5 to 1. Near particles are larger and faster. */
  readonly nearness: number;
  x: number;
  y: number;
  /** Seconds, starting at a random value so that the particles don't sway in sync. */
  age: number;
}

/** Animates petals, leaves, snow or sparks in a scene. */
export class Weather {
  private air: Particles | undefined;
  private motes: readonly Particle[] = [];

  constructor(private readonly sky: Component) {}

  change(land: string): void {
    const air = particlesByScene[land];
    if (air === this.air) return;
    for (const { picture } of this.motes) picture.destroy();
    this.air = air;
    this.motes = Array.from({ length: air?.count ?? 0 }, () => this.moteOf(air));
  }

  private moteOf({ drawing, size: [width, height] }: Particles): Particle {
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
      mote.x = wrap(mote.x - wind * mote.nearness * seconds, width);
      mote.y = wrap(mote.y + fall * mote.nearness * seconds, height);
      mote.picture.setPosition(mote.x + sway * Math.sin(mote.age * 1.7), mote.y);
      if (spin) mote.picture.rotation = spin * mote.age;
    }
  }
}

/** Wraps a position around at the edges. */
function wrap(position: number, size: number): number {
  return (position + size) % size;
}
