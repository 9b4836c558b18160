import { DI } from '#app/controller/di';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';
import type { CmdDisplayVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';

/** End of the first pack to expire, in seconds. Expired packs count only when no other is left. */
function endOfPacks({ extend }: CmdDisplayVO): number | undefined {
  const ends = (readExtend(extend, 'CmdDisplayExtendTehuilibao')?.items ?? []).map(({ endTime }) => endTime);
  const left = ends.filter(end => end > TimeUtil.nowSec());
  return ends.length ? Math.min(...(left.length ? left : ends)) : undefined;
}

export default {
  SUPER_GIFT: {
    open: openIfVisible('SUPER_GIFT', () => DI.CtrlMgr.getCtrlActivity(({ superGift }) => superGift.load())),
    end: endOfPacks,
  },
} satisfies Entries;
