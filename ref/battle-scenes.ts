import type { Tables } from '#app/ref/ref-rows';

export default {
  scenceRef: [
    // Where nothing else is said.
    { id: 1001, url: ['field/plain'] },
    // The silk road, and the ladder with all that is fought before a crowd.
    { id: 1010, url: ['field/desert'] },
    { id: 1011, url: ['field/stage'] },
    { id: 1012, url: ['field/arena'] },
    { id: 1013, url: ['field/lair'] },
    { id: 1014, url: ['field/tower'] },
    { id: 1015, url: ['field/mine'] },
    { id: 1016, url: ['field/palace'] },
    { id: 1017, url: ['field/camp-night'] },
    { id: 1018, url: ['field/city-wall'] },
  ],
} satisfies Tables;
