import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdDisplayVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { phaseOf } from './entry-end';
import { readExtend } from './entry-extend';

const over = '已结束';

/** Behind the time that is left, by the phase of the tournament. */
const phaseWords: Readonly<Record<number, string | undefined>> = { 1: '开启', 2: '结束', 3: over };
/** The same for the war of the guilds, by the keys of its phases. */
const warWords: Readonly<Record<string, string | undefined>> = { start: '结束', match: '开始' };

/**
 * What stands below the button of a function.
 *
 * @param secondsLeft - nothing when its time has no end
 */
export function entryText(
  functionId: eCARD_FUNCTION_TYPE,
  secondsLeft: number | undefined,
  record: CmdDisplayVO | undefined,
): string {
  if (functionId === eCARD_FUNCTION_TYPE.baoshikuangchang) {
    return FW.G_W(readExtend(record?.extend, 'CmdDisplayExtendMine')?.status ?? '');
  }
  if (secondsLeft === undefined) return '';
  switch (functionId) {
    case eCARD_FUNCTION_TYPE.jiuzhouzhulu:
    case eCARD_FUNCTION_TYPE.jiuzhouzhulucs:
      return withWord(secondsLeft, phaseWords[(record && phaseOf(record)?.status) ?? 0] ?? over);
    case eCARD_FUNCTION_TYPE.Guildwar:
      return withWord(secondsLeft, record?.extend ? wordOfWar(record) : '');
    case eCARD_FUNCTION_TYPE.WeekendFish:
    case eCARD_FUNCTION_TYPE.CrossRechargeRank:
      return untilLastDay(secondsLeft);
    default:
      return TimeUtil.timeSec2HMSStrAct2(secondsLeft);
  }
}

function withWord(secondsLeft: number, word: string): string {
  const time = word === over || secondsLeft <= 0 ? '' : TimeUtil.timeSec2HMSStrAct2(secondsLeft);
  return time + FW.G_W(word);
}

function wordOfWar({ extend }: CmdDisplayVO): string {
  const status = readExtend(extend, 'CmdDisplayExtendGuildwar')?.status;
  const phase = DI.Ref.RefMgrguildwarStatusRef.getRef('refId', status);
  return warWords[phase?.key ?? ''] ?? over;
}

/** On the last day the rewards are given out. */
function untilLastDay(secondsLeft: number): string {
  const left = secondsLeft - TimeUtil.S_DayTime;
  return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W(over);
}
