/*
 * Lists the battles of one pairing, with both teams, their power, the winner and a replay button.
 * Rows follow the reports in order, and the row's position also decides which team of each player
 * is shown. Starting a replay closes this list and the windows of the preliminaries and the final.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdCrossServerBattleType } from '#app/generated/enums';
import type { CmdSportsBattlePlayer, CmdSportsBattleReport } from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { places } from './arena-teams';
import { teamOf } from './contestants';

/** Battles between two players, with their replays. */
export class CampArenaRecordList extends GameLayerProxy<CmdSportsBattlePlayer> {
  override getUIClass = () => LayerCampArenaRecordList;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_录像列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/** Opacity of positions without a hero. */
const emptyAlpha = 0.2;

/** Names of each side's parts in the design. */
const sides = [
  { number: 1, slot: 'item' },
  { number: 2, slot: 'item2_' },
];

class LayerCampArenaRecordList extends GameLayer<CampArenaRecordList> {
  override readonly tables = ['sportsFormationRef'] as const;
  override readonly closesForOthers = true;

  override init({ atk, def, tlCmdSportsBattleReport }: CmdSportsBattlePlayer): void {
    const { com } = this;
    // A pairing may lack a player; the free side is then labelled as a bye.
    com.tm('文本_玩家1').text = atk?.nickname ?? FW.G_W('轮空');
    com.tm('文本_玩家2').text = def?.nickname ?? FW.G_W('轮空');
    const list = com.tm('list', List);
    list.init(this, (at, row: Component, report: CmdSportsBattleReport) => {
      for (const [side, player] of [atk, def].entries()) {
        const { number, slot } = sides[side];
        // Row 0 shows the teams of one hero, row 1 those of two, so the reports have to come in
        // that order.
        const team = teamOf(player, at + 1);
        row.tm(`文本_队伍${number}`).text = StringUtil.format(FW.G_W('【队伍{0}】'), at + 1);
        row.tm(`文本_战力${number}`).text = String(totalPower(team.map(({ hero }) => hero)));
        // Goes through all places and not just the team's heroes, so that empty ones are drawn
        // faded.
        for (const place of places) {
          const hero = team.find(({ location }) => location === place)?.hero;
          const head = row.tm(slot + place, ViewHeroItem);
          head.updateByVo(hero);
          head.alpha = hero ? 1 : emptyAlpha;
        }
      }
      this.showReport(row, report);
    });
    list.update(tlCmdSportsBattleReport);
  }

  private showReport(row: Component, { time, win, reportId }: CmdSportsBattleReport): void {
    row.tm('文本_时间').text = TimeUtil.time2String2(time);
    // win is told from the attacker's point of view, and he stands on the left.
    row.setSelectedPage('胜方', win ? '左' : '右');
    // A player without a team loses without a battle, so there is no replay.
    row.tm('按钮_回放').visible = !!reportId;
    row.tm('按钮_回放').setClick(() => {
      const kind: number = CmdCrossServerBattleType.sports;
      void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(reportId, kind);
      // Closes at once, without waiting for the report to arrive.
      this.unload();
      const arena = DI.CtrlMgr.CtrlCampArena!;
      arena.closeRaceInfo();
      arena.closeBattleInfo();
    });
  }
}
