import index from 'virtual:design-index';
import { beforeAll, describe, expect, it } from 'vitest';
import { loadDesigns } from '#platform/ui/design-packages';
import '#platform/ui/kinds';
import { setStrict } from '#platform/ui/strict';
import type { Example, OpenedExample } from '../design/example';
import { drawPng } from './headless/canvas';
import { openExample, statesOf } from './headless/open-example';

const examples = import.meta.glob<{ default: Example | OpenedExample }>('../ui/**/*.example.ts');
const addresses = Object.entries(index.d).flatMap(([name, { u }]) =>
  Object.keys(u).map(component => `ui://${name}/${component}`),
);

beforeAll(async () => {
  setStrict(true);
  await Promise.all(Object.keys(index.d).map(loadDesigns));
});

// The first screen brings the whole application with it.
describe('every design can be opened in the states of its example, and drawn', { timeout: 20_000 }, () => {
  it.each(addresses)('%s', async address => {
    const example = (await examples[`${address.replace('ui://', '../ui/')}.example.ts`]?.())?.default;
    for (const state of statesOf(example)) {
      const { component, close } = await openExample(address, example, state);
      expect(await drawPng(component.view, 72, 128)).toBeTruthy();
      await close();
    }
  });
});
