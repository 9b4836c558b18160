/*
 * Checks the text and the end flag of `Typing` frame by frame, for a short text with two tags.
 */
import { expect, it } from 'vitest';
import { Typing } from './typing';

it('a tag appears together with the letter before it', () => {
  const typing = new Typing('a[b]c[/b]');
  const frames = Array.from({ length: 7 }, () => [typing.nextFrame(), typing.isDone]);
  expect(frames).toEqual([
    ['', false],
    [undefined, false],
    ['a[b]', false],
    [undefined, false],
    ['a[b]c[/b]', false],
    [undefined, false],
    [undefined, true],
  ]);
});
