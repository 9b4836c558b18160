/*
 * Draws the knockout tree of one group from the battles that the model holds. The buttons only
 * change which group is selected and then call `show`, which redraws the whole tree from
 * `isSupreme`, `showsLast` and `group`. The first drawing in `init` uses what the model already
 * has, and `enter` requests the battles and draws again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { CmdSportsBattle, CmdSportsBattlePlayer, CmdSportsPlayer } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { UIObject } from '#platform/ui/ui-object';
import { type Pairing, pairingsOf, winnerOf, winningSide } from './bracket';
import { openTeams, showContestant } from './contestants';
import { ContestKind } from './schedule';

/** Bracket of the final. It shows one group of eight players at a time. */
export class CampArenaBattleInfo extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaBattleInfo;
  override getUrl = () => 'ui://阵营竞技/组件_区域决赛';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Groups 1 to 8 can be paged through. The winners' group has the next number and its own button.
 */
const groups = 8;
/** Group of the winners of all other groups. */
const finalGroup = 9;

/** Rounds from the bottom of the tree to its top: the slots of their players, and the lines that lead up from them. */
const rounds = [
  { slots: 8, slot: '组件_玩家', head: '', line: '组件_线1_' },
  { slots: 4, slot: '组件_玩家2_', head: '.com_head', line: '组件_线2_' },
  { slots: 2, slot: '组件_玩家3_', head: '.com_head', line: '组件_线3_' },
];
const champion = '组件_玩家_冠军';

class LayerCampArenaBattleInfo extends GameLayer<CampArenaBattleInfo> {
  override readonly tables = ['sportsTypeRef'] as const;
  override readonly closesForOthers = true;

  private isSupreme = false;
  /** Whether the last eight are shown instead of a group of the best 64. */
  private showsLast = false;
  /**
   * Stays between 1 and 8, and is kept while the last eight are shown, so going back returns to
   * the same group.
   */
  private group = 1;

  override init(): void {
    const { com } = this;
    const { ModelCampArena } = DI.ModelMgr;
    this.isSupreme = ModelCampArena.getCurRaceType() !== ContestKind.king;
    // A contest of the other kind has a single bracket, so it starts in this view even when
    // nothing is drawn yet.
    this.showsLast = this.isSupreme || this.isLastDrawn;
    com.setSelectedPage('类型', this.isSupreme ? '至尊' : '王者');
    com.tm('按钮_64强').setClick(() => this.turn(false));
    com.tm('按钮_8强').setClick(() => {
      if (this.showsLast || this.isLastDrawn) this.turn(true);
      else DI.showTipFW('8强未开始');
    });
    com.tm('按钮_左').setClick(() => this.turnTo(this.group - 1));
    com.tm('按钮_右').setClick(() => this.turnTo(this.group + 1));
    com.tm('按钮_我的位置').setClick(this.findSelf, this);
    com.tm('按钮_布阵').setClick(() => DI.CtrlMgr.CtrlCampArena!.openSelectHero());
    com.tm('按钮_竞猜记录').setClick(() => DI.CtrlMgr.CtrlCampArena!.openGuess());
    this.show();
  }

  override async enter(): Promise<void> {
    showBadge(this, this.com.tm('按钮_竞猜记录'), RedDotType.RDCampArenaGuess);
    const isKnown = await DI.ModelMgr.ModelCampArena.requestBattleInfo();
    // The layer may have been closed during the request, and its components must not be touched
    // then.
    if (isKnown && this.isValid) this.show();
  }

  private get drawn(): readonly CmdSportsBattle[] {
    return DI.ModelMgr.ModelCampArena.getTlCmdSportsBattle();
  }

  private get isLastDrawn(): boolean {
    // Counts entries instead of looking for the number: eight groups and the winners' group make
    // nine.
    return this.drawn.length >= finalGroup;
  }

  // ---- Selected group

  private turn(showsLast: boolean): void {
    this.showsLast = showsLast;
    this.show();
  }

  private turnTo(group: number): void {
    // At either end the arrow does nothing. The groups don't wrap around.
    if (group < 1 || group > groups) return;
    this.group = group;
    this.show();
  }

  private findSelf(): void {
    const own = DI.CacheMgr.getCmdPlayer()?.playerId;
    const isThere = ({ tlCmdSportsPlayer: players }: CmdSportsBattle) =>
      players.some(({ playerId }) => playerId === own);
    // A finalist is in two groups, for example 3 and 9. Only groups of the current view count, so
    // the search doesn't find him in the other one.
    const shown = this.drawn.filter(
      ({ group }) => this.isSupreme || this.showsLast === (group === finalGroup),
    );
    const group = shown.find(isThere)?.group;
    if (!group) DI.showTipFW(this.showsLast ? '您未进入8强' : '您未进入64强');
    else if (!this.showsLast) this.turnTo(group);
  }

  // ---- Tree

  private show(): void {
    const { com, showsLast, group } = this;
    com.tm('按钮_64强').setSelectedPage('选中', !showsLast);
    com.tm('按钮_8强').setSelectedPage('选中', showsLast);
    com.tm('按钮_左').visible = com.tm('按钮_右').visible = !showsLast;
    com.tm('文本_组').text = showsLast ? FW.G_W('8强') : StringUtil.format(FW.G_W('{0}组'), group);
    // The only bracket of a supreme contest is stored as group 1, not 9.
    const shown = showsLast ? (this.isSupreme ? 1 : finalGroup) : group;
    const battle = this.drawn.find(each => each.group === shown);

    let before: readonly Pairing[] = [];
    for (const [at, { slots, slot, head, line }] of rounds.entries()) {
      const pairings = pairingsOf(battle, at + 1);
      for (let place = 0; place < slots; place++) {
        // Two neighbouring slots share a match: places 4 and 5 both give match 2, as side 0
        // (`atk`) and side 1 (`def`).
        const pairing = pairings.at(place >> 1);
        const side = place % 2;
        const winning = winningSide(pairing);
        const name = `${slot}${place + 1}`;
        // Greyed only if the other side has won. An undecided match has no winning side, so
        // neither player is greyed and no line is lit.
        this.showPlayer(com.tm(name + head), side ? pairing?.def : pairing?.atk, winning === 1 - side);
        com.tm(`${line}${place + 1}`).visible = winning === side;
        // A slot above the bottom row is filled by the winner of the match with the same index one
        // round earlier, so its button replays that match. Slot index 3 of the second round
        // replays match 3 of the first.
        if (at) this.showReplay(com.tm(`${name}.按钮_回放`), before.at(place));
      }
      before = pairings;
    }
    // After the loop `before` holds the top round, whose single match decides the champion.
    const [last] = before;
    this.showPlayer(com.tm(`${champion}.com_head`), winnerOf(last), false);
    this.showReplay(com.tm(`${champion}.按钮_回放`), last);
  }

  private showPlayer(head: UIObject, player: CmdSportsPlayer | null | undefined, hasLost: boolean): void {
    showContestant(head, player, openTeams);
    head.grayed = !!player && hasLost;
  }

  private showReplay(button: UIObject, pairing: Pairing | undefined): void {
    button.visible = !!pairing?.tlCmdSportsBattleReport?.length;
    // The cast holds because the button is hidden unless the match has reports.
    button.setClick(() => DI.CtrlMgr.CtrlCampArena!.openRecordList(pairing as CmdSportsBattlePlayer));
  }
}
