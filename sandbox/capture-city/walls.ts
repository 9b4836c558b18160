import { findRow } from '#sandbox/core/tables';
import { type City, warSetting } from './season';

/** Adds stones to a city's wall. At the highest level, the progress stops when it is full. */
export function build(city: City, stones: number): void {
  city.wallValue += stones * warSetting('wallValue');
  for (;;) {
    const needed = findRow('cityWallRef', city.wall)!.value;
    if (city.wallValue < needed) return;
    if (!findRow('cityWallRef', city.wall + 1)) {
      city.wallValue = needed;
      return;
    }
    city.wallValue -= needed;
    city.wall++;
  }
}
