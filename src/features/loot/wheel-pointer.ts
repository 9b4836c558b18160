import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

const slotCount = 8;
const slotAngle = 360 / slotCount;
const spinSeconds = 3;
const fewestTurns = 6;
const mostTurns = 10;

/** The pointer in the middle of a wheel, and the light that turns with it. Slots are counted from 0, at the top. */
export class WheelPointer {
  private at = 0;

  constructor(private readonly wheel: Component) {}

  get slot(): number {
    return this.at;
  }

  /** Goes on to the next slot, as long as nobody draws. */
  step(): void {
    this.at = (this.at + 1) % slotCount;
    this.turnTo(this.at * slotAngle);
  }

  /** Turns a few times and comes to rest on a slot. */
  spin(slot: number, onEnd: () => void): void {
    const turns = fewestTurns + Math.floor(Math.random() * (mostTurns - fewestTurns + 1));
    const goal = turns * 360 + slot * slotAngle;
    Tween.to(this.at * slotAngle, goal, spinSeconds, {
      ease: 'sineOut',
      target: this,
      onStep: angle => this.turnTo(angle),
      onEnd: () => {
        this.at = slot;
        onEnd();
      },
    });
  }

  stop(): void {
    Tween.kill(this);
  }

  private turnTo(angle: number): void {
    for (const name of ['com_pointer', 'com_light']) this.wheel.tm(name).rotation = angle;
  }
}
