/*
 * Lists four fixed friend settings as rows of key and value.
 */
import type { Tables } from '#app/ref/ref-rows';

export default {
  friendConfigRef: [
    { key: 'friendMax', value: 50 },
    { key: 'friendApply', value: 30 },
    { key: 'blckCount', value: 50 },
    { key: 'giftPoints', value: 10 },
  ],
} satisfies Tables;
