import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

const slotCount = 8;
const slotAngle = 360 / slotCount;
const spinSeconds = 3;
const minTurns = 6;
const maxTurns = 10;

/** Pointer in the middle of a wheel, with its light. Slot 0 is at the top. */
export class WheelPointer {
  private at = 0;

  constructor(private readonly wheel: Component) {}

  get slot(): number {
    return this.at;
  }

  /** Moves to the next slot. Called between draws. */
  step(): void {
    this.at = (this.at + 1) % slotCount;
    this.turnTo(this.at * slotAngle);
  }

  /** Spins several times and stops on a slot. */
  spin(slot: number, onEnd: () => void): void {
    const turns = minTurns + Math.floor(Math.random() * (maxTurns - minTurns + 1));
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
