import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { faces } from './large-hero-faces';

it('knows where the face lies in every large drawing', () => {
  const drawn = readdirSync('art/hero').map(file => file.replace('.svg', ''));
  expect(Object.keys(faces).toSorted()).toEqual(drawn.toSorted());
});
