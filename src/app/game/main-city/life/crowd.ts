import type { Component } from '#platform/ui/component';
import { Passer, type Person } from './passer';

/** How far a person reaches out to both sides, his cart taken in. */
const reach = 80;

/** The people on a road. Those who are nearer pass before the others. */
export class Crowd {
  private readonly passers: readonly Passer[];

  constructor(
    private readonly road: Component,
    people: readonly Person[],
    size: number,
  ) {
    this.passers = people.map(person => new Passer(road, person, size));
    for (const object of road.children.toSorted((a, b) => a.y - b.y)) road.addChild(object);
  }

  /**
   * @param elapsed - milliseconds
   * @param viewWidth - how much of the road is seen at once
   */
  update(elapsed: number, viewWidth: number): void {
    const left = -(this.road.parent?.x ?? 0);
    for (const passer of this.passers) {
      const isSeen = passer.x > left - reach && passer.x < left + viewWidth + reach;
      passer.update(elapsed, isSeen);
    }
  }
}
