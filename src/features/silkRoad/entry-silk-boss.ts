/*
 * Main screen entry that opens the silk road contest on the hunt and lasts until `endTime`.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { enterContest } from '#app/game/contest/enter-contest';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  Silk_Boss: {
    open: () => enterContest(eCARD_FUNCTION_TYPE.silkroad, true),
    end: ({ endTime }) => endTime,
  },
} satisfies Entries;
