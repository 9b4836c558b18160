/*
 * Lists the past seasons, newest first, each with the champion of one supreme contest. The chosen
 * map holds which contest a row shows; a tap on a camp changes it and refreshes the rows, which
 * read it again. The history is requested on every enter.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdSportsHistoryInfo } from '#app/generated/messages';
import { totalPower } from '#app/utils/attributes/total-power';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { camps, supremeOf, watchCamps } from './camp-strip';
import { openTeams, showContestant } from './contestants';

/** Champions of all seasons, by camp. */
export class CampArenaWinnerList extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaWinnerList;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_至尊圣殿_至尊列传';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCampArenaWinnerList extends GameLayer<CampArenaWinnerList> {
  override readonly tables = ['jiuZhouAiRef'] as const;
  override readonly closesForOthers = true;

  /** Id of the contest that is shown, by season. */
  private readonly chosen = new Map<number, number>();

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showSeason);
  }

  override async enter(): Promise<void> {
    const isKnown = await DI.ModelMgr.ModelCampArena.requestHistoryInfo();
    if (!isKnown || !this.isValid) return;
    const seasons = DI.ModelMgr.ModelCampArena.getTlCmdSportsHistoryInfo()
      .filter(({ tlCmdSportsHistory: champions }) => champions.length)
      .toSorted((one, other) => other.id - one.id);
    // Starts each season with its first contest. This must precede update, because showSeason
    // counts on finding an entry for its season.
    for (const { id, tlCmdSportsHistory: champions } of seasons) this.chosen.set(id, champions[0].sportsId);
    this.com.tm('list', List).update(seasons);
  }

  private showSeason(_index: number, row: Component, season: CmdSportsHistoryInfo): void {
    const { id, tlCmdSportsHistory: champions } = season;
    const sportsId = this.chosen.get(id)!;
    // The first player of the contest's list counts as its champion. If the list is empty, the
    // name stays blank and the power is that of no heroes.
    const champion = champions.find(each => each.sportsId === sportsId)?.tlCmdSportsPlayer.at(0);
    const strip = row.tm('组件_武将阵容', Component);
    // The strip's page goes by camp, so the number of camps is taken off the supreme contest's id.
    strip.setSelectedIndex('阵型', sportsId - camps.length);
    watchCamps(strip, camp => this.choose(season, supremeOf(camp)));
    row.tm('文本_赛季').text = `S${id}`;
    row.tm('文本_玩家名称').text = champion?.nickname ?? '';
    row
      .tm('文本_战力', Label)
      .setVar('value', BigNum.shortNum(totalPower(champion?.tlMonster ?? [])))
      .flushVars();
    showContestant(row.tm('com_head'), champion);
    row.tm('按钮_详情').setClick(() => champion && openTeams(champion));
  }

  /**
   * Switches the season's row to another contest. If the season has none with that id, a tip
   * appears and the former choice stays.
   */
  private choose({ id, tlCmdSportsHistory: champions }: CmdSportsHistoryInfo, sportsId: number): void {
    if (champions.some(champion => champion.sportsId === sportsId)) {
      this.chosen.set(id, sportsId);
      this.com.tm('list', List).refreshVirtualList();
    } else {
      DI.showTipFW('暂无数据');
    }
  }
}
