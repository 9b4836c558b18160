/*
 * Lists a player's battles against the boss, one row per team, and replays the one that is picked.
 * The battles come in as the window's parameters, so the rows need no request; only `watch`
 * fetches a full report, by the battle's id.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { CmdBossServerBattle, CmdMonsterInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Battles of a player's best attack on the boss. */
export class BossServerReport extends GamePanelProxy<readonly CmdBossServerBattle[]> {
  override getUIClass = () => PanelBossServerReport;
  override getUrl = () => 'ui://全服Boss/组件_全服boss_战报';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Rows are matched to teams by position, so the battles have to arrive in the order of the teams.
 * A further row would get an empty name.
 */
const teamNames = ['第一队', '第二队', '第三队'];

class PanelBossServerReport extends GamePanel<BossServerReport> {
  override readonly closesForOthers = true;

  override init(battles: readonly CmdBossServerBattle[]): void {
    const list = this.com.tm('list', List);
    list.init(this, this.showBattle);
    list.update(battles);
  }

  private showBattle(index: number, row: Component, battle: CmdBossServerBattle): void {
    const { leftBattleInfo, time, maxRound, battleId } = battle;
    row.tm('lb_team').text = FW.G_W(teamNames[index] ?? '');
    // `time` is in seconds, while the formatter gets milliseconds.
    row.tm('lb_time').text = TimeUtil.time2String2(time * 1000);
    row.tm('lb_round', Label).setVar('num', maxRound).flushVars();
    row.tm('lb_hurt').text = BigNum.shortNumNew(leftBattleInfo.power);
    const heroes = row.tm('list_hero', List);
    heroes.init(undefined, (_at, cell: Component, { monsterRefId, level, star }: CmdMonsterInfo) => {
      cell.tm('com_hero', ViewHeroItem).updateByRefId(monsterRefId, star, level);
    });
    heroes.update(leftBattleInfo.monsterInfo);
    row.tm('btn_see').setClick(() => this.watch(battleId));
  }

  private async watch(battleId: string): Promise<void> {
    const report = await this.askOnce(() => DI.ModelMgr.ModelChallenge.reqBattleReport(battleId));
    // `justWatch` marks a replay, which passes on no rewards. Without a report, the window stays
    // as it is.
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, justWatch: true });
  }
}
