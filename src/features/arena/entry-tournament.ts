/*
 * Supplies the tournament's entry in the main UI, shared by both tournament keys: what a tap
 * opens, when the countdown ends and which text it shows. Both `end` and `text` work out the phase
 * anew from the record and the current time, so the entry follows the clock without stored state.
 */
import { DI } from '#app/controller/di';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { Entries, Entry } from '#app/game/main-ui/entries/entry';
import type { CmdDisplayVO, CmdJiuZhouIcon } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

/** Text after the countdown, by phase. */
const countdownTexts: Readonly<Record<number, string | undefined>> = { 1: '开启', 2: '结束' };

/** Current phase of the tournament. */
function phaseOf({ extend }: CmdDisplayVO): CmdJiuZhouIcon | undefined {
  const phases = readExtend(extend, 'CmdJiuZhouAllIconStatus')?.status ?? [];
  const now = TimeUtil.now();
  // Both ends of a phase are inclusive, so at a shared boundary two phases match and the lower
  // `status` wins.
  return phases
    .toSorted((a, b) => a.status - b.status)
    .find(({ beginTime, endTime }) => beginTime <= now && now <= endTime);
}

const tournament: Entry = {
  open: () => DI.CtrlMgr.getCCtrlArena(arena => arena.openGoodPlayer(1)),
  // Outside its phases the tournament is over.
  end(record) {
    if (!record.extend) return undefined;
    const phase = phaseOf(record);
    // Without a current phase the end is now, which leaves no seconds to count down.
    return phase ? Number(phase.endTime) / 1000 : TimeUtil.nowSec();
  },
  text(secondsLeft, record) {
    // Only phases 1 and 2 have a word; any other status, or no phase, reads as ended.
    const word = record && countdownTexts[phaseOf(record)?.status ?? 0];
    if (!word) return FW.G_W('已结束');
    return (secondsLeft > 0 ? TimeUtil.timeSec2HMSStrAct2(secondsLeft) : '') + FW.G_W(word);
  },
};

export default {
  jiuzhouzhulu: tournament,
  jiuzhouzhulucs: tournament,
} satisfies Entries;
