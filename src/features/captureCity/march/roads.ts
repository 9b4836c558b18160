import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';

/** Roads between cities. Each of them is one-way. */
export class Roads {
  private readonly ends = new Map<number, number[]>();

  addEdge(from: number, to: number): void {
    const ends = this.ends.get(from);
    if (ends) ends.push(to);
    else this.ends.set(from, [to]);
  }

  /** Returns the cities on the shortest path, without the first one. `undefined` if there is no path. */
  getRoute(start: number, target: number): number[] | undefined {
    return this.bfs(start, target)?.slice(1);
  }

  /**
   * Returns the shortest path including its first city. Armies can only pass through open cities of their own camp, but
   * the last city can be any. Of paths with the same length, the one whose roads were added first is returned.
   */
  bfs(start: number, target: number): number[] | undefined {
    const now = TimeUtil.now() / 1000;
    const before = new Map<number, number | undefined>([[start, undefined]]);
    // The loop also visits the cities that it adds to the map.
    for (const city of before.keys()) {
      if (city === target) return pathTo(target, before);
      for (const next of this.ends.get(city) ?? []) {
        if (!before.has(next) && (next === target || isOpen(next, now))) before.set(next, city);
      }
    }
    return undefined;
  }
}

/** Whether the player's armies can pass through a city. */
function isOpen(refId: number, now: number): boolean {
  const { ModelCaptureCity } = DI.ModelMgr;
  const city = ModelCaptureCity.getCityInfoById(refId);
  if (city?.camp !== ModelCaptureCity.camp) return false;
  return city.status === CmdCityStatus.Normal || now > city.statusEndTime;
}

function pathTo(target: number, before: ReadonlyMap<number, number | undefined>): number[] {
  const path: number[] = [];
  for (let city: number | undefined = target; city !== undefined; city = before.get(city)) path.unshift(city);
  return path;
}
