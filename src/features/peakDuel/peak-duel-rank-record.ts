/*
 * Requests the player's statistics once and fills the panel from the answer. The panel stays
 * hidden from init until load has set all texts, so that no half-filled page appears. If there is
 * no answer, it closes instead.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdPeakDuelStatsInfo } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { gradeOf } from './races';

/** The player's best results, this season and overall. */
export class PeakDuelRankRecord extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelRankRecord;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_段位记录';
}

class PanelPeakDuelRankRecord extends GamePanel<PeakDuelRankRecord> {
  override readonly tables = ['peakDuelLevelRef'] as const;

  override init(): void {
    this.com.visible = false;
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelPeakDuel.requestPeakDuelBattleInfo();
    // The panel may have been closed during the request.
    if (!this.isValid) return;
    if (!answer) return this.unload();
    const { com } = this;
    const { totalStats, seasonStats } = answer;
    const highest = gradeOf(totalStats.highLevel);
    com.tm('icon_grade').icon = ResourceMgr.handlePath(highest?.icon ?? '');
    com.tm('lb_grade').text = `${FW.G_W('历史最高')} ${FW.G_W(highest?.smallLevelName ?? '')}`;
    // The season's statistics may be an empty list. Then show returns early and leaves the
    // season's labels as they are.
    this.show('season', seasonStats[0]);
    this.show('total', totalStats);
    com.visible = true;
  }

  private show(prefix: string, stats: CmdPeakDuelStatsInfo | undefined): void {
    if (!stats) return;
    // Rates are fractions, so 0.456 becomes 46%.
    const percents = (rate: number) => `${Math.round(rate * 100)}%`;
    const texts = {
      normal: String(stats.normalWinNum),
      normalRate: percents(stats.normalWinRate),
      streak: String(stats.winStreakNum),
      peak: String(stats.peakWinNum),
      peakRate: percents(stats.peakWinRate),
      damage: BigNum.shortNum(stats.highDamage),
    };
    // The keys of texts are the second half of the labels' names: 'season' and 'normalRate' give
    // 'season_normalRate'.
    for (const [name, text] of Object.entries(texts)) this.com.tm2(`${prefix}_${name}`).text = text;
  }
}
