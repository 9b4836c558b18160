/*
 * Asks for the log each time the panel is entered and lists its victories, with the stage's name
 * and the time that has passed since.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdStarsLog } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { stageOf } from '../star-team';

/** Log of the player's victories over guardians. */
export class StarRank extends GamePanelProxy {
  override getUIClass = () => PanelStarRank;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_日志';
}

class PanelStarRank extends GamePanel<StarRank> {
  override readonly tables = ['starsChallengeRef', 'stageRef_53'] as const;

  override init(): void {
    // A virtual list reuses its rows, so `showVictory` has to set both labels each time.
    this.com.tm('list', List).initVirtualList(this, this.showVictory);
  }

  override enter(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStars.requestLog();
    // The panel can be gone by the time the answer comes, and then nothing may be drawn.
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('日志', answer.logList.length > 0);
    this.com.tm('list', List).update(answer.logList);
  }

  private showVictory(_index: number, row: Component, { refId, time }: CmdStarsLog): void {
    const name = FW.G_W(stageOf(refId).stageName);
    row.tm('lb_name').text = StringUtil.format(FW.G_W('击败第{0}重·{1}'), refId, name);
    // `time` is in seconds, and the row shows an age: a victory at 1000, seen at 4600, is 3600
    // seconds old.
    row.tm('lb_time').text = TimeUtil.timeSec2HMSStr3V2(TimeUtil.nowSec() - time);
  }
}
