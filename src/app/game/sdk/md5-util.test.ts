/*
 * Compares the digest of a non-ASCII text with a known value, so a change of encoding would show.
 */
import { expect, it } from 'vitest';
import { MD5Util } from './md5-util';

it('returns the MD5 digest of a text in UTF-8', () => {
  expect(MD5Util.md5('桃园结义')).toBe('c9d33c62faba733f690abd95f8099613');
});
