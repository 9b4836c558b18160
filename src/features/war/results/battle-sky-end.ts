/*
 * Shows how a ladder battle has moved both players. `BattleSkyEnd` opens the layer, whose
 * `showSides` reads the two rank changes from the battle report and passes one to each panel,
 * where it is added to the rank held before the battle. Closing the result raises an event on
 * which the ladder's main screen reloads.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { DuelLayer } from '#app/game/battle/results/duel-layer';
import { type DuelResult, ResultProxy } from '#app/game/battle/results/result-layer';
import { showDuelist } from '#app/game/battle/results/show-duelist';
import type { CmdServerPlayerInfo } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';

/** Result of a ladder battle, with both players' new ranks. */
export class BattleSkyEnd extends ResultProxy<DuelResult> {
  override getUIClass = () => LayerBattleSkyEnd;
  override getUrl = () => 'ui://天梯排位/组件_天梯_战斗结算';
}

/** Rank from which an unranked player starts: one below the last. */
const unrankedRank = 1001;

class LayerBattleSkyEnd extends DuelLayer {
  override exit(): void {
    super.exit();
    // After the season has ended there is nothing to reload, so no event is sent.
    if (DI.ModelMgr.ModelSky.ladderOpen) DI.DIEvent.dispatchEvent(DIEventType.SKY_BATTLE_END);
  }

  protected override openContest(): Promise<unknown> {
    // Does nothing more if the ladder's main screen is still loaded.
    return DI.CtrlMgr.getCtrlWar(war => war.openSkyRank());
  }

  protected override showSides({ report, arenaInfo }: BattleEnterParam): void {
    const { message } = report.cmdGameExtend ?? {};
    // Without this part of the report both changes count as 0, and the panels show the old ranks.
    const changes = message && DI.Net.protoMgr.decodeDataByName('CmdBattleExtendLadder', message);
    const { left, right } = (arenaInfo ?? {}) as Partial<Record<'left' | 'right', CmdServerPlayerInfo>>;
    this.showFighter('com_player0', left, changes ? changes.leftPlayerChangePoint : 0);
    this.showFighter('com_player1', right, changes ? changes.rightPlayerChangePoint : 0);
  }

  /** @param change - difference between the new and the old rank; negative for a rise */
  private showFighter(panel: string, fighter: CmdServerPlayerInfo | undefined, change: number): void {
    if (!fighter?.basicInfo) return;
    // An unranked player who beats number 800 has a change of -201: 1001 - 201 = 800. The loser
    // gets 800 + 201 = 1001.
    const place = (fighter.index === -1 ? unrankedRank : fighter.index) + change;
    const standing = place === -1 ? FW.G_W('未上榜') : String(place);
    showDuelist(this.com.tm2(panel, Component), fighter.basicInfo, {
      standing,
      change,
      viewType: CardView.ladder,
    });
    this.com.tm2(panel).setSelectedPage('计', '名次');
  }
}
