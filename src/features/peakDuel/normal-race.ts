import { CmdPeakDuelRaceSeasonStage } from '#app/generated/enums';
import type { CmdPeakDuelNormalInfoRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { rankText } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { gradeOf, settingOf } from './races';

/** Width of the points bar in pixels, which is also its maximum value. */
const barWidth = 413;

/** Shows the season, the player's grade, and his progress to the next one. */
export function showNormalRace(com: Component, info: CmdPeakDuelNormalInfoRspMsg): void {
  const { season, startTime, endTime, level, levelExp, levelUp, levelUpRecord, normalRank } = info;
  const grade = gradeOf(level);
  const { levelUpType = 1, expUpperLimit = 0, bigLevel = 1, smallLevelName = '' } = grade ?? {};
  com.tm('文本_赛季').text = `S${season}${FW.G_W('赛季')}`;
  const [start, end] = [startTime, endTime].map(time => TimeUtil.time2String5(time * 1000));
  com.tm('文本_开启时间').text = `${start}-${end}`;
  com.tm('文本_段位').text = FW.G_W(smallLevelName);
  const next = gradeOf(level + 1) ?? grade;
  com.tm('文本_下一段位').text = FW.G_W('下一段位：') + FW.G_W(next?.smallLevelName ?? '');
  com.tm('文本_晋级条件').text = FW.G_W(levelUpType === 1 ? '1局1胜后升段' : '3局2胜后升段');
  com.tm('文本_排名').text = rankText(normalRank);
  com.setSelectedIndex('段位', bigLevel - 1);
  com.setSelectedPage('升段赛', !!levelUp);
  com.setSelectedIndex('奖励', 1);
  com.tm('进度条.text').text = `${levelExp}/${expUpperLimit}`;
  com.tm('进度条.进度条_绿', ProgressBar).value = expUpperLimit && (levelExp / expUpperLimit) * barWidth;
  showBouts(com.tm('list_up_grade', List), levelUpType === 1 ? 1 : 3, levelUpRecord);
}

/** Shows the promotion matches. In `record`, 0 is a defeat and 1 a victory; missing ones are still to come. */
export function showBouts(list: List, count: number, record: readonly number[]): void {
  list.init(undefined, (at, bout: Component) => {
    bout.setSelectedIndex('状态', record[at] === undefined ? 0 : record[at] + 1);
    bout.setSelectedIndex('显示文字', 1);
  });
  list.update(Array.from({ length: count }, (_, at) => at));
}

/** Returns a text with the time until grade rewards, which are given after each half of a season. */
export function timeToSettlement({ endTime, currentStage }: CmdPeakDuelNormalInfoRspMsg): string {
  const left = endTime - TimeUtil.now() / 1000;
  const half = TimeUtil.S_DayTime * settingOf('seasonHalfInterval');
  const shown = left < half ? left : left - half;
  if (shown <= 0) return FW.G_W('赛季结算中');
  const part = currentStage === CmdPeakDuelRaceSeasonStage.FIRST_STAGE ? '上' : '下';
  return `${FW.G_W(`当前为${part}半赛季，`)}${TimeUtil.timeSec2HMSStrAct(shown)}${FW.G_W('后段位结算')}`;
}
