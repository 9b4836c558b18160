/*
 * Describes the guild war's entry in the main UI: what it opens, its red dot, and the countdown
 * with a word for the current phase. The phase comes from the record's extension, whose status
 * leads to a row and its key to a word.
 */
import { DI } from '#app/controller/di';
import { readExtend } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';
import type { CmdDisplayVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { asMember } from './jumps';

/** Word after the countdown, by the key of the phase. */
const words: Readonly<Record<string, string | undefined>> = { start: '结束', match: '开始' };

function statusText({ extend }: CmdDisplayVO): string | undefined {
  const status = readExtend(extend, 'CmdDisplayExtendGuildwar')?.status;
  return words[DI.Ref.RefMgrguildwarStatusRef.getRef('refId', status)?.key ?? ''];
}

export default {
  Guildwar: {
    tables: ['guildwarStatusRef'],
    open: asMember(guild => guild.openWarMain()),
    badges: ['RDGuildWarAll'],
    end: ({ endTime }) => endTime,
    // In the phase `start` the text is the time and 结束. A phase without a word reads 已结束, and a
    // record without an extension shows the bare time.
    text(secondsLeft, record) {
      const time = secondsLeft > 0 ? TimeUtil.timeSec2HMSStrAct2(secondsLeft) : '';
      if (!record?.extend) return time;
      const word = statusText(record);
      return word ? time + FW.G_W(word) : FW.G_W('已结束');
    },
  },
} satisfies Entries;
