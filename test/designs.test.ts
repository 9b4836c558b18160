import index from 'virtual:design-index';
import { beforeAll, describe, expect, it } from 'vitest';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { setStrict } from '#platform/ui/strict';
import type { Example } from '../design/example';
import { drawPng } from './headless/canvas';

const examples = import.meta.glob<{ default: Example }>('../ui/**/*.example.ts');
const addresses = Object.entries(index.d).flatMap(([name, { u }]) =>
  Object.keys(u).map(component => `ui://${name}/${component}`),
);

beforeAll(async () => {
  setStrict(true);
  await Promise.all(Object.keys(index.d).map(loadDesigns));
});

describe('every design can be made, filled as its examples do, and drawn', () => {
  it.each(addresses)('%s', async address => {
    const example = await examples[`${address.replace('ui://', '../ui/')}.example.ts`]?.();
    for (const fill of Object.values(example?.default ?? { bare: () => {} })) {
      const component = createObject(address)!;
      fill(component);
      expect(await drawPng(component.view, 72, 128)).toBeTruthy();
      component.destroy();
    }
  });
});
