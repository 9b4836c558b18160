/*
 * Smoke test that opens each component of every design package in each state of its example and
 * draws it small. The packages load before the tests are declared, because `it.each` needs the
 * finished list of addresses.
 */
import { packages } from 'virtual:designs';
import { beforeAll, describe, expect, it } from 'vitest';
import { loadDesigns } from '#platform/ui/design-packages';
import { findPackage } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { setStrict } from '#platform/ui/strict';
import type { Example, OpenedExample } from '../design/example';
import { drawPng } from './headless/canvas';
import { openExample, statesOf } from './headless/open-example';

/**
 * Maps paths to functions that import an example on demand, so each test loads just its own.
 */
const examples = import.meta.glob<{ default: Example | OpenedExample }>('../ui/**/*.example.ts');
await Promise.all(Object.keys(packages).map(loadDesigns));
const addresses = Object.keys(packages).flatMap(name =>
  Object.keys(findPackage(name)!).map(component => `ui://${name}/${component}`),
);

beforeAll(() => setStrict(true));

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
