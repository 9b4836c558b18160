import type { Component } from '#platform/ui/component';

interface Crane {
  readonly object: Component;
  readonly y: number;
  readonly beat: number;
  readonly phase: number;
}

/** Pixels per second. */
const speed = 34;
/** Maximum seconds between two flights. */
const maxRest = 24;

/** Cranes that cross the sky together, rest out of sight and return from the other side. */
export class Cranes {
  private readonly cranes: readonly Crane[];
  private time = 0;
  private rest = 0;
  private heading = 1;

  constructor(
    private readonly flock: Component,
    /** Component whose width the cranes cross. */
    private readonly sky: Component,
  ) {
    this.cranes = flock.children.map(crane => ({
      object: crane as Component,
      y: crane.y,
      beat: 6 + 1.5 * Math.random(),
      phase: 6 * Math.random(),
    }));
  }

  /** @param elapsed - milliseconds */
  update(elapsed: number): void {
    const seconds = elapsed / 1000;
    if (this.rest > 0) {
      this.rest -= seconds;
      return;
    }
    this.time += seconds;
    const { flock, heading } = this;
    flock.x += heading * speed * seconds;
    for (const crane of this.cranes) this.showFlight(crane);
    const isGone = heading > 0 ? flock.x > this.sky.width : flock.x < 0;
    if (isGone) this.turnBack();
  }

  /** Animates the wings, which alternate between flapping and gliding. */
  private showFlight({ object, y, beat, phase }: Crane): void {
    const time = this.time + phase;
    const effort = Math.min(Math.max(2 * Math.sin(0.7 * time) + 1.2, 0), 1);
    const wing = 0.3 + (0.7 * Math.cos(beat * time) - 0.1) * effort;
    object.y = y + 5 * Math.sin(0.8 * time) - 2 * wing;
    object.tm('near_wing').setScale(1, wing);
    object.tm('far_wing').setScale(0.9, 0.9 * wing);
  }

  private turnBack(): void {
    const { flock, sky } = this;
    this.heading = -this.heading;
    this.rest = maxRest * Math.random();
    flock.setScale(this.heading, 1);
    flock.x = this.heading > 0 ? -flock.width : sky.width + flock.width;
  }
}
