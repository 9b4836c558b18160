import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';

/** The roads between cities. Each runs one way. */
export class Roads {
  private readonly ends = new Map<number, number[]>();

  addEdge(from: number, to: number): void {
    const ends = this.ends.get(from);
    if (ends) ends.push(to);
    else this.ends.set(from, [to]);
  }

  /** The cities on the shortest way from one to another, without the first one; nothing when none leads there. */
  getRoute(start: number, target: number): number[] | undefined {
    return this.bfs(start, target)?.slice(1);
  }

  /**
   * The same with the first one. Armies pass through open cities of their own camp, whatever the last one is. Of ways
   * with the same length the one whose roads were added first is taken.
   */
  bfs(start: number, target: number): number[] | undefined {
    const now = TimeUtil.now() / 1000;
    const before = new Map<number, number | undefined>([[start, undefined]]);
    // Cities that are found on the way follow.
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
