/*
 * Yields one bonus row for each number from 2 to 6, rising from 800 to 2400.
 */
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';

const attack = 3;

export default {
  campRestraintRef: numbers(2, 6).map(number => ({
    number,
    effect: [{ type: attack, addValue: 400 * number }],
  })),
} satisfies Tables;
