import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { MD5Util } from './md5-util';

it('makes the same digests as everybody', () => {
  const texts = ['', '桃园结义', ...[55, 56, 63, 64, 200].map(length => 'x'.repeat(length))];
  const digests = texts.map(text => createHash('md5').update(text).digest('hex'));
  expect(texts.map(MD5Util.md5)).toEqual(digests);
});
