import type { Component } from '#platform/ui/component';
import { Pedestrian, type Person } from './pedestrian';

/** Maximum distance in pixels from a person's position to his edges, cart included. */
const reach = 80;

/** People on a road. Nearer ones are drawn in front. */
export class Crowd {
  private readonly passers: readonly Pedestrian[];
  private guests: readonly Pedestrian[] = [];

  constructor(
    private readonly road: Component,
    people: readonly Person[],
    size: number,
  ) {
    this.passers = people.map(person => new Pedestrian(road, person, size));
    this.sort();
  }

  /** Replaces the guests who walk among the people. */
  setGuests(guests: readonly Person[], size: number): void {
    for (const guest of this.guests) guest.leave();
    this.guests = guests.map(guest => new Pedestrian(this.road, guest, size));
    this.sort();
  }

  private sort(): void {
    const { road } = this;
    for (const object of road.children.toSorted((a, b) => a.y - b.y)) road.addChild(object);
  }

  /**
   * @param elapsed - milliseconds
   * @param viewWidth - width of the visible part in pixels
   */
  update(elapsed: number, viewWidth: number): void {
    const left = -(this.road.parent?.x ?? 0);
    for (const passer of [...this.passers, ...this.guests]) {
      const isSeen = passer.x > left - reach && passer.x < left + viewWidth + reach;
      passer.update(elapsed, isSeen);
    }
  }
}
