import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  HUODONGZHONGXIN: { badges: ['RDActivityCenterAll'] },
} satisfies Entries;
