import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';

export default {
  // Every hero as he joins.
  collectRef: heroes.map(({ refId, initialStar }) => ({ monsterRefId: refId, star: initialStar, level: 1 })),
} satisfies Tables;
