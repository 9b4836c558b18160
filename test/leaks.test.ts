import { isDeepStrictEqual } from 'node:util';
import { beforeAll, expect, it, vi } from 'vitest';
import { finishDrawings } from '#platform/look/drawings/drawing-turns';
import { frames } from '#platform/time/time';
import '#platform/ui/kinds';
import { type Example, isScreenExample, type OpenedExample } from '../design/example';
import { countLeftovers } from './headless/leftovers';
import { openExample } from './headless/open-example';

const files = import.meta.glob<Example | OpenedExample>('../ui/**/*.example.ts', { import: 'default' });
const examples = await Promise.all(Object.values(files).map(load => load()));
const screens = examples.filter(isScreenExample).map(example => [example.screen.__cname, example] as const);

beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it.each(screens)('%s leaves nothing behind when it closes', async (_name, example) => {
  const round = async () => {
    const { close } = await openExample('', example, 'typical');
    await close();
    // What was on its way when the screen closed comes to its end.
    await finishDrawings();
    for (let frame = 0; frame < 60; frame++) frames.turn(16);
    return countLeftovers();
  };
  let before: unknown;
  let after: unknown = await round();
  // What is made only once stays, and some of it comes late. A leak goes on.
  for (let rounds = 0; rounds < 6 && !isDeepStrictEqual(after, before); rounds++) {
    before = after;
    after = await round();
  }
  expect(after).toEqual(before);
});
