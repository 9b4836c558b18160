/*
 * Shows the player's preliminary rounds. `enter` starts a timer for the countdown, requests the
 * rounds and passes them to `show`, which stores them in `duels` with the latest first. Both lists
 * and the countdown read that field: the upper list shows the three battles of `duels[0]`, the
 * lower one has a row for each round.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdSportsBattlePlayer } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { rankText } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type PlacedHero, showContestant, teamOf } from './contestants';

/** The player's preliminaries: the battles of the last round, and a list of all rounds. */
export class CampArenaRaceInfo extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaRaceInfo;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_赛程安排';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * The index links everything in a battle: row 1 is 2v2, uses team 2 and reads report 1.
 */
const fights = ['第一场 1v1', '第二场 2v2', '第三场 3v3'];
const rounds = 9;

class LayerCampArenaRaceInfo extends GameLayer<CampArenaRaceInfo> {
  override readonly tables = [
    'sportsTypeRef',
    'sportsConfigRef',
    'sportsFormationRef',
    'jiuZhouAiRef',
  ] as const;
  override readonly closesForOthers = true;

  /** The latest one comes first. */
  private duels: readonly CmdSportsBattlePlayer[] = [];
  /** Milliseconds between two rounds. */
  private interval = 0;

  override init(): void {
    this.com.tm('list1', List).initVirtualList(this, this.showFight);
    this.com.tm('list2', List).initVirtualList(this, this.showRound);
    // The setting is in minutes: 10 becomes 600,000 milliseconds.
    this.interval = 60_000 * DI.Ref.setting('sportsConfigRef', 'battleInterval');
  }

  override async enter(): Promise<void> {
    this.toolSet.addTimer(1000, this.showCountdown, this);
    // The first tick comes only after a second. Until the answer arrives `duels` is empty, so this
    // call hides the label.
    this.showCountdown();
    const isKnown = await DI.ModelMgr.ModelCampArena.requestRaceInfo();
    if (isKnown && this.isValid) this.show();
  }

  private show(): void {
    const { com } = this;
    const { ModelCampArena } = DI.ModelMgr;
    // `toReversed` makes a copy, so the model's own list keeps its order.
    this.duels = ModelCampArena.getTlCmdSportsBattlePlayer().toReversed();
    // Each round counts as three battles. After 4 rounds with 7 wins the record is 7 to 5.
    const wins = this.duels.reduce((sum, duel) => sum + ownWins(duel), 0);
    const rank = ModelCampArena.getMyRank();
    com.tm('文本_标题').text = roundTitle(this.duels.length);
    com.tm('文本_战绩').text = StringUtil.format(
      FW.G_W('{0}胜{1}负'),
      wins,
      fights.length * this.duels.length - wins,
    );
    com.tm('文本_积分').text = String(ModelCampArena.getMyScore());
    com.tm('文本_排行').text = rankText(rank);
    // With no rounds the list must stay empty, because `showFight` takes the first duel apart.
    com.tm('list1', List).update(this.duels.length ? fights : []);
    com.tm('list2', List).update(this.duels);
    this.showCountdown();
  }

  /** Counts down to the next round, if there is one. */
  private showCountdown(): void {
    const label = this.com.tm('文本_倒计时', Label);
    const { startTime } = DI.ModelMgr.ModelCampArena.getRaceTimeData('groupStart');
    const played = this.duels.length;
    // Rounds start at fixed intervals. With 10 minutes between them and 3 played, the next one
    // begins 30 minutes after the stage did.
    const left = startTime + played * this.interval - TimeUtil.now();
    // Hidden before the first result, after the ninth round, and while a result is overdue.
    label.visible = played > 0 && played < rounds && left > 0;
    if (label.visible) label.setVar('time', TimeUtil.timeMillisecond2HMSStr(left)).flushVars();
  }

  private showFight(at: number, row: Component, title: string): void {
    const [{ atk, def, tlCmdSportsBattleReport: reports }] = this.duels;
    row.tm('文本_标题').text = FW.G_W(title);
    [atk, def].forEach((player, side) => {
      // A missing player means that the other one had no opponent in this round.
      row.tm(`文本_名称${side + 1}`).text = player?.nickname ?? FW.G_W('轮空');
      const list = row.tm(`list${side + 1}`, List);
      list.init(undefined, (_index, cell: Component, { hero }: PlacedHero) => {
        const view = cell.tm('com_hero', ViewHeroItem);
        view.updateByVo(hero);
        view.showTips = true;
      });
      list.update(teamOf(player, at + 1));
    });
    // Only a report that says `false` selects page 2. A battle without a report, as in a round
    // with no opponent, selects page 1.
    row.setSelectedIndex('结果', reports[at]?.win === false ? 2 : 1);
  }

  private showRound(index: number, row: Component, duel: CmdSportsBattlePlayer): void {
    const { atk, def, winTimes, tlCmdSportsBattleReport: reports } = duel;
    const lost = fights.length - winTimes;
    // Rows run backwards: with 5 rounds played, index 0 is round 5 and index 4 is round 1.
    row.tm('文本_轮次').text = roundTitle(this.duels.length - index);
    row.setSelectedPage('轮空', def ? '否' : '是');
    [atk, def].forEach((player, side) => {
      showContestant(row.tm(`组件_玩家${side + 1}`), player);
      row.tm(`文本_名字${side + 1}`).text = player?.nickname ?? '';
    });
    row.tm('文本_时间').text = reports.length ? TimeUtil.time2String2(reports[0].time) : '';
    row.tm('文本_比分').text = `${winTimes}:${lost}`;
    // Three battles can't end in a tie, so the right side has won whenever the left has not.
    row.setSelectedPage('胜负', winTimes > lost ? '左' : '右');
    row.tm('按钮_回放').visible = reports.length > 0;
    row.tm('按钮_回放').setClick(() => DI.CtrlMgr.CtrlCampArena!.openRecordList(duel));
  }
}

const roundTitle = (round: number): string => StringUtil.format(FW.G_W('预赛第{0}轮'), round);

function ownWins({ atk, winTimes }: CmdSportsBattlePlayer): number {
  // `winTimes` counts the wins of `atk`. If the player was `def`, a value of 1 means that he won
  // 2.
  return atk?.playerId === DI.CacheMgr.getCmdPlayer()?.playerId ? winTimes : fights.length - winTimes;
}
