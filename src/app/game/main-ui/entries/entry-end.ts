import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdDisplayVO, CmdJiuZhouIcon } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { readExtend } from './entry-extend';

type PerFunction<Value> = Readonly<Partial<Record<eCARD_FUNCTION_TYPE, Value>>>;

/** The weekend's carp are caught until half an hour before the event ends. */
const fishingPause = 30 * 60;
/** The ladder's state while a season runs. */
const ladderRuns = 20;

const fromRecord = ({ endTime }: CmdDisplayVO): number => endTime;
const banquet = (): number => DI.ModelMgr.ModelAct.getActEndTime();

/** When the countdown of a function ends, as its display record or the activities tell. All ends are in seconds. */
const ends: PerFunction<(record: CmdDisplayVO) => number | undefined> = {
  [eCARD_FUNCTION_TYPE.SUPER_GIFT]: endOfPacks,
  [eCARD_FUNCTION_TYPE.Silk_Boss]: fromRecord,
  [eCARD_FUNCTION_TYPE.ACT_SUPER_GOD]: fromRecord,
  [eCARD_FUNCTION_TYPE.Weekend]: fromRecord,
  [eCARD_FUNCTION_TYPE.Guildwar]: fromRecord,
  [eCARD_FUNCTION_TYPE.BossServer]: fromRecord,
  [eCARD_FUNCTION_TYPE.WeekendFish]: ({ endTime }) => endTime && endTime - fishingPause,
  [eCARD_FUNCTION_TYPE.Banquet]: banquet,
  [eCARD_FUNCTION_TYPE.Banquet2]: banquet,
  [eCARD_FUNCTION_TYPE.Banquet3]: banquet,
  [eCARD_FUNCTION_TYPE.Banquet4]: banquet,
  [eCARD_FUNCTION_TYPE.Banquet5]: banquet,
  [eCARD_FUNCTION_TYPE.qianKunPocket]: () =>
    DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.universeTreasure),
  [eCARD_FUNCTION_TYPE.jiuzhouzhulu]: endOfPhase,
  [eCARD_FUNCTION_TYPE.jiuzhouzhulucs]: endOfPhase,
  [eCARD_FUNCTION_TYPE.threeVThree]: endOfWeekend,
};

/** Functions whose model has to ask the server first. */
const askedEnds: PerFunction<() => Promise<number | undefined>> = {
  async [eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI]() {
    const { ModelSky } = DI.ModelMgr;
    await answerTo(tell => ModelSky.cmdServerGroupFunctionReqMsg(tell));
    return ModelSky.ladder.status === ladderRuns ? ModelSky.ladder.endTime : undefined;
  },
  [eCARD_FUNCTION_TYPE.qiqinqizong]: async () =>
    inSeconds(await answerTo(tell => DI.ModelMgr.ModelQQQZ.getQiQinQiZongInfo(tell))),
  [eCARD_FUNCTION_TYPE.shenmowushuang]: async () =>
    (await DI.ModelMgr.ModelAct.cmdRechargeGodDemonInfo())?.endTime,
  [eCARD_FUNCTION_TYPE.tongquexunfang]: async () =>
    (await answerTo(tell => DI.ModelMgr.ModelTongQueXunFang.getTongQueInfo(tell)))?.endTime,
  [eCARD_FUNCTION_TYPE.lieyanqilin]: async () =>
    inSeconds(await answerTo(tell => DI.ModelMgr.ModelQilinAppear.CmdKyLinZhenLingInfoReqMsgCallBack(tell))),
  [eCARD_FUNCTION_TYPE.gongchengluedi]: async () =>
    (await answerTo(tell => DI.ModelMgr.ModelCaptureCity.cmdServerGroupFunctionReqMsg(tell)))?.endTime,
};

/** The end of a function's countdown in seconds; nothing or 0 when it has none. */
export function endOf(record: CmdDisplayVO): number | undefined {
  return ends[record.actFunctionOpenRefId as eCARD_FUNCTION_TYPE]?.(record);
}

/** The same for functions that have to ask the server; nothing at all for the others. */
export function askForEnd({ actFunctionOpenRefId }: CmdDisplayVO): Promise<number | undefined> | undefined {
  return askedEnds[actFunctionOpenRefId as eCARD_FUNCTION_TYPE]?.();
}

/** The phase of the tournament that it is in now. */
export function phaseOf({ extend }: CmdDisplayVO): CmdJiuZhouIcon | undefined {
  const phases = readExtend(extend, 'CmdJiuZhouAllIconStatus')?.status ?? [];
  const now = TimeUtil.now();
  return phases
    .toSorted((a, b) => a.status - b.status)
    .find(({ beginTime, endTime }) => beginTime <= now && now <= endTime);
}

/** Packs are sold one beside the other. The first that ends counts, as long as there is one. */
function endOfPacks({ extend }: CmdDisplayVO): number | undefined {
  const ends = (readExtend(extend, 'CmdDisplayExtendTehuilibao')?.items ?? []).map(({ endTime }) => endTime);
  const left = ends.filter(end => end > TimeUtil.nowSec());
  return ends.length ? Math.min(...(left.length ? left : ends)) : undefined;
}

/** Outside its phases the tournament is over. */
function endOfPhase(record: CmdDisplayVO): number | undefined {
  if (!record.extend) return undefined;
  return inSeconds(phaseOf(record)) ?? TimeUtil.nowSec();
}

/** Teams of three fight from Friday to the end of Sunday. */
function endOfWeekend(): number | undefined {
  const now = TimeUtil.now();
  const weekday = TimeUtil.time2Date(now).weekday || 7;
  return weekday < 5 ? undefined : TimeUtil.getWeekDay(now, 7) / 1000 + TimeUtil.S_DayTime - 1;
}

function inSeconds(timed: { endTime: number | bigint } | undefined): number | undefined {
  return timed && Number(timed.endTime) / 1000;
}

/** For models that call back with what the server has told them. */
function answerTo(ask: (tell: (answer?: Ending) => void) => unknown): Promise<Ending | undefined> {
  return new Promise(resolve => {
    ask(resolve);
  });
}

interface Ending {
  endTime: number;
}
