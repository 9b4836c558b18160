import type { Tables } from '#app/ref/ref-rows';

export default {
  scenceRef: [
    // Where nothing else is said.
    { id: 1001, url: ['field/plain'] },
    // The silk road, and the ladder.
    { id: 1010, url: ['field/desert'] },
    { id: 1011, url: ['field/tomb'] },
  ],
} satisfies Tables;
