/*
 * Checks colours against fixed results for dark letters, light letters, gradients and item cells.
 */
import { expect, it } from 'vitest';
import { legibleColour, legibleOnCell } from './legible-colour';

const darkLetters = '#38281A';

it.each([
  { colour: '#18bc1c', letters: darkLetters, shown: '#108113' },
  { colour: '#fff', letters: darkLetters, shown: '#6f6f6f' },
  { colour: '#8A5A14', letters: darkLetters, shown: '#8A5A14' },
  { colour: '#18bc1c', letters: '#F8EDD3', shown: '#18bc1c' },
  { colour: '#18bc1c', letters: ['#FFF6D6', '#F3CC74'], shown: '#18bc1c' },
])('shows $colour as $shown next to letters in $letters', ({ colour, letters, shown }) => {
  expect(legibleColour(colour, letters)).toBe(shown);
});

it('lightens the colour of a missing amount on a cell, which may be red itself', () => {
  // Channel 4e is 78, and 45 % of the way to 255 gives 158, which is 9e; white is bright enough to
  // stay.
  expect(['#ff4e4e', '#ffffff'].map(legibleOnCell)).toEqual(['#ff9e9e', '#ffffff']);
});
