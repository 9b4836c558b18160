/*
 * Checks the choices of minimum level and power with worked cases, including levels below the
 * contest's opening and powers under one million.
 */
import { expect, it } from 'vitest';
import { levelChoices, powerChoices } from './create-team';

const million = 1_000_000;

it.each([
  [96, 95, [-1, 96, 101, 106, 111]],
  [100, 95, [-1, 95, 100, 105, 110, 115]],
  [46, 44, [-1, 46, 51, 56, 61]],
])(
  'a player of level %i can choose these minimum levels in a contest from level %i on: %j',
  (level, lowest, choices) => {
    expect(levelChoices(level, lowest)).toEqual(choices);
  },
);

// The first two cases agree because a power below one million counts as one million.
it.each([
  [400_000, [1, 2, 3, 4]],
  [million, [1, 2, 3, 4]],
  [2_500_000, [1, 2, 3, 4, 5]],
  [9_000_000, [6, 7, 8, 9, 10, 11, 12]],
])('with a power of %i, these minimum powers in millions: %j', (power, millions) => {
  expect(powerChoices(power)).toEqual([-1, ...millions.map(each => each * million)]);
});
