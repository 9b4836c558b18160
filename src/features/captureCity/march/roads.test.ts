import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdCityStatus } from '#app/generated/enums';
import type { CmdCity } from '#app/generated/messages';
import { serverClock } from '#app/utils/server-clock';
import { Random } from '#sandbox/core/random';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';
import { Roads } from './roads';

const own = 1;
const now = 2_000_000_000;
const { Normal, Battle } = CmdCityStatus;

const city = (refId: number, state: Partial<CmdCity> = {}): CmdCity => {
  return {
    refId,
    camp: own,
    status: Normal,
    statusEndTime: 0,
    wall: 1,
    wallValue: 0,
    playerNumber: 0,
    ...state,
  };
};

beforeAll(() => {
  createServices();
  clock.now = now * 1000;
  serverClock.set(clock.now);
  DI.ModelMgr.ModelCaptureCity.camp = own;
});

function knowCities(cities: readonly CmdCity[]): void {
  DI.ModelMgr.ModelCaptureCity.cityInfo = cities;
}

/** Tries all paths of `steps` steps, in the order in which their roads were added. */
function tryWays(
  roads: ReadonlyMap<number, readonly number[]>,
  isOpen: (city: number) => boolean,
  way: readonly number[],
  target: number,
  steps: number,
): number[] | undefined {
  const last = way.at(-1)!;
  if (!steps) return last === target ? [...way] : undefined;
  for (const next of roads.get(last) ?? []) {
    if (way.includes(next) || (steps > 1 && !isOpen(next))) continue;
    const found = tryWays(roads, isOpen, [...way, next], target, steps - 1);
    if (found) return found;
  }
  return undefined;
}

it('finds the shortest open path on a thousand random maps, over the roads that were added first', () => {
  const random = new Random(7);
  let ways = 0;
  for (let map = 0; map < 1000; map++) {
    const size = 4 + random.below(6);
    const places = Array.from({ length: size }, (_place, at) => at + 1);
    const states = places.map(refId =>
      city(refId, {
        camp: random.below(4) ? own : 2,
        status: random.below(4) ? Normal : Battle,
        statusEndTime: now + random.below(3) - 1,
      }),
    );
    // Some cities are missing in the cache.
    knowCities(states.slice(random.below(2)));
    const roads = new Roads();
    const ends = new Map<number, number[]>();
    for (let road = 0; road < size * 2; road++) {
      const [from, to] = [random.pick(places), random.pick(places)];
      roads.addEdge(from, to);
      ends.set(from, [...(ends.get(from) ?? []), to]);
    }
    const isOpen = (refId: number) => {
      const state = DI.ModelMgr.ModelCaptureCity.getCityInfoById(refId);
      return state?.camp === own && (state.status === Normal || state.statusEndTime < now);
    };
    const [start, target] = [random.pick(places), random.pick(places)];
    const expected = places.map(steps => tryWays(ends, isOpen, [start], target, steps - 1)).find(way => way);
    expect(roads.bfs(start, target)).toEqual(expected);
    expect(roads.getRoute(start, target)).toEqual(expected?.slice(1));
    if (expected && expected.length > 2) ways++;
  }
  expect(ways).toBeGreaterThan(100);
});

it('roads are one-way, and a siege closes its city until the moment after its end', () => {
  const roads = new Roads();
  roads.addEdge(1, 2);
  roads.addEdge(2, 3);
  const besieged = (statusEndTime: number) => [city(1), city(2, { status: Battle, statusEndTime }), city(3)];
  knowCities(besieged(now));
  expect([roads.getRoute(1, 3), roads.getRoute(1, 2), roads.getRoute(1, 1)]).toEqual([undefined, [2], []]);
  knowCities(besieged(now - 1));
  expect([roads.getRoute(1, 3), roads.getRoute(3, 1)]).toEqual([[2, 3], undefined]);
});
