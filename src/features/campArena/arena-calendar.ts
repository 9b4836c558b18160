import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { CmdSportsTime } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { type ContestKind, momentOf, monthOf, StageState } from './schedule';

type ArenaContest = RefRow<'sportsTypeRef'>;

const stageKeys = ['sign', 'groupStart', 'finalStart'] as const;
type StageKey = (typeof stageKeys)[number];

/** Date and state of a contest's stage. */
interface RaceTime {
  timeStr: string;
  state: StageState;
  /** In milliseconds. 0 while there is no contest. */
  startTime: number;
}

const campCount = 6;

/** Current contest of the month, and its stages. */
export abstract class ArenaCalendar extends ContestModel {
  override readonly serverGroupType = ServerGroupType.sports;

  protected sportId = 0;
  protected times: readonly CmdSportsTime[] = [];

  /** Id of the current contest in `sportsTypeRef`. 0 for none. */
  getCurTypeId(): number {
    return this.sportId;
  }

  getIsOpenToday(): boolean {
    return this.sportId !== 0;
  }

  getNextTypeId(): number {
    return (this.sportId % this.contests.length) + 1;
  }

  getLastTypeId(): number {
    return this.sportId > 1 ? this.sportId - 1 : this.contests.at(-1)!.id;
  }

  /** Returns a contest. Default: the current one, or else the next one. */
  getRefType(id = this.sportId || this.getNextTypeId()): ArenaContest {
    return DI.Ref.RefMgrsportsTypeRef.getRef('id', id)!;
  }

  getRefTypeLast(): ArenaContest {
    return this.getRefType(this.getLastTypeId());
  }

  getCurRaceType(id?: number): ContestKind {
    return this.getRefType(id).type;
  }

  /** Camp whose heroes take part in a contest. 0 for none. */
  getCmapType(id = this.sportId): number {
    return id > campCount ? id - campCount : id;
  }

  // ---- Stages

  getCmdSportsTime(key: StageKey): CmdSportsTime | undefined {
    return this.times[stageKeys.indexOf(key)];
  }

  /** The dates come from the table, the state from the server. */
  getRaceTimeDataByKey(contest: ArenaContest, key: StageKey): RaceTime {
    const now = TimeUtil.now();
    const month = monthOf(now, !this.sportId);
    const parts = contest[key].flatMap(point => {
      const date = TimeUtil.time2Date(momentOf(month, contest.startDate, point));
      return [date.month, date.day, ...point.time.split(':')];
    });
    const timeStr = StringUtil.format(FW.G_W('{0}月{1}日{2}点{3}——{4}月{5}日{6}点{7}'), ...parts);
    const times = this.sportId ? this.getCmdSportsTime(key) : undefined;
    if (!times) return { timeStr, state: StageState.coming, startTime: 0 };
    const { startTime, endTime } = times;
    const { coming, running, over } = StageState;
    return { timeStr, startTime, state: now > endTime ? over : now >= startTime ? running : coming };
  }

  getRaceTimeData(key: StageKey, id?: number): RaceTime {
    return this.getRaceTimeDataByKey(this.getRefType(id), key);
  }

  private get contests(): readonly ArenaContest[] {
    return DI.Ref.RefMgrsportsTypeRef.getRefAll();
  }
}
